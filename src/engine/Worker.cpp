#include "engine/Worker.h"

#include <QAbstractEventDispatcher>
#include <QCoreApplication>
#include <QEventLoop>

namespace engine {

Worker::Worker() {
  std::promise<QAbstractEventDispatcher*> started;
  _thread = std::thread([this, &started] { RunLoop(started); });
  _dispatcher = started.get_future().get();
}

Worker::~Worker() {
  {
    std::lock_guard lock(_mutex);
    _isEnding = true;
    _dispatcher->wakeUp();  // still locked: a thread that knows of its end takes the dispatcher with it
  }
  _thread.join();
}

void Worker::Post(std::function<void()> action, const std::type_info& owner) {
  std::lock_guard lock(_mutex);
  _inbox.push_back({std::move(action), &owner});
  _dispatcher->wakeUp();
}

void Worker::RunLoop(std::promise<QAbstractEventDispatcher*>& started) {
  QEventLoop loop;
  started.set_value(QAbstractEventDispatcher::instance());
  while (true) {
    std::vector<Action> actions;
    bool isEnding;
    {
      std::lock_guard lock(_mutex);
      std::swap(actions, _inbox);
      isEnding = _isEnding;
    }
    for (Action& action : actions) Guard(*action.Owner, action.Run);
    // Qt leaves deleteLater() to an outer event loop, which this thread doesn't have.
    QCoreApplication::sendPostedEvents(nullptr, QEvent::DeferredDelete);
    if (isEnding && actions.empty()) return;
    // A wake-up that came since the inbox was read makes this return at once.
    if (!isEnding) loop.processEvents(QEventLoop::WaitForMoreEvents);
  }
}

}  // namespace engine
