#pragma once

#include <future>
#include <thread>

#include "engine/Log.h"

class QAbstractEventDispatcher;

namespace engine {

// A thread with an event loop. Sockets, servers and database connections live where they are made, so make,
// use and delete them in actions posted here.
//
// It is no QThread that gets the actions as events: there, later ones would run in the middle of one that
// waits in an event loop.
//
// No action may wait for the main thread, which may be waiting for the worker.
class Worker {
 public:
  Worker();
  Worker(const Worker&) = delete;
  // What was posted before still runs.
  ~Worker();

  // From any thread; actions run in the order they come. What one throws is logged.
  template <class TAction>
  void Post(TAction action) {
    Post(std::move(action), typeid(TAction));
  }

  // Runs the action on the worker's thread and waits for its result, or for what it throws.
  template <class TAction>
  auto Run(TAction action) {
    auto task = std::make_shared<std::packaged_task<std::invoke_result_t<TAction>()>>(std::move(action));
    auto result = task->get_future();
    Post([task] { (*task)(); });
    return result.get();
  }

 private:
  struct Action {
    std::function<void()> Run;
    const std::type_info* Owner;
  };

  void Post(std::function<void()> action, const std::type_info& owner);
  void RunLoop(std::promise<QAbstractEventDispatcher*>& started);

  std::mutex _mutex;
  std::vector<Action> _inbox;
  bool _isEnding = false;
  QAbstractEventDispatcher* _dispatcher = nullptr;
  std::thread _thread;
};

}  // namespace engine
