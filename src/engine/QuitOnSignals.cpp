#include "engine/QuitOnSignals.h"

#include <fcntl.h>
#include <unistd.h>

#include <QCoreApplication>
#include <QSocketNotifier>
#include <csignal>

namespace engine {

namespace {

int signalPipe[2];  // a signal handler may do little more than write
volatile std::sig_atomic_t isToldToQuit = false;

}  // namespace

void QuitOnSignals() {
  if (pipe2(signalPipe, O_CLOEXEC) != 0) throw std::runtime_error("no pipe can be opened");
  auto* notifier = new QSocketNotifier(signalPipe[0], QSocketNotifier::Read, QCoreApplication::instance());
  QObject::connect(notifier, &QSocketNotifier::activated, &QCoreApplication::quit);
  for (const int signal : {SIGINT, SIGTERM, SIGHUP}) {
    struct sigaction action;
    sigaction(signal, nullptr, &action);
    if (signal == SIGHUP && action.sa_handler == SIG_IGN) continue;  // started by nohup
    action = {};
    action.sa_handler = [](int) {
      isToldToQuit = true;
      std::ignore = write(signalPipe[1], "", 1);
    };
    // The others may come twice by themselves: from a shell and its terminal, or to a process and its group.
    action.sa_flags = SA_RESTART | (signal == SIGINT ? static_cast<int>(SA_RESETHAND) : 0);
    sigaction(signal, &action, nullptr);
  }
}

bool IsToldToQuit() { return isToldToQuit; }

}  // namespace engine
