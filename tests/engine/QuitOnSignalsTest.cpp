#include "engine/QuitOnSignals.h"

#include <gtest/gtest.h>

#include <QCoreApplication>
#include <QTimer>
#include <csignal>

namespace {

constexpr int GoesOn = 7;

// In a process of its own, which goes on for some time unless the signal ends it.
[[noreturn]] void Receive(int signal, int times, int milliseconds = 30'000) {
  engine::QuitOnSignals();
  for (int i = 0; i < times; ++i) raise(signal);
  QTimer::singleShot(milliseconds, [] { QCoreApplication::exit(GoesOn); });
  std::_Exit(QCoreApplication::exec());
}

TEST(QuitOnSignalsTest, EndTheEventLoopAndNotTheProcess) {
  GTEST_FLAG_SET(death_test_style, "threadsafe");
  EXPECT_EXIT(Receive(SIGINT, 1), testing::ExitedWithCode(0), "");
  EXPECT_EXIT(Receive(SIGTERM, 2), testing::ExitedWithCode(0), "");

  const auto former = std::signal(SIGHUP, SIG_DFL);  // nohup may have started the tests, too
  EXPECT_EXIT(Receive(SIGHUP, 2), testing::ExitedWithCode(0), "");
  std::signal(SIGHUP, SIG_IGN);  // as nohup does
  EXPECT_EXIT(Receive(SIGHUP, 1, 100), testing::ExitedWithCode(GoesOn), "");
  std::signal(SIGHUP, former);
}

}  // namespace
