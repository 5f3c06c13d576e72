/*
 * Advances game time and runs each frame's work on the thread that made the loop. Other threads
 * hand actions in through the inbox, which the mutex guards; RunFrame empties it first and then
 * walks the scopes phase by phase. Scopes may join or leave during that walk.
 */
#include "engine/FrameLoop.h"

#include <QCoreApplication>

#include "engine/HandedOver.h"
#include "engine/Scope.h"

namespace engine {

void FrameLoop::Post(std::function<void()> action, const std::type_info& owner) {
  if (std::this_thread::get_id() == _mainThread) {
    Guard(owner, action);
  } else {
    Queue(std::move(action), owner);
  }
}

void FrameLoop::Queue(std::function<void()> action, const std::type_info& owner) {
  std::lock_guard lock(_inboxMutex);
  _inbox.push_back({std::move(action), &owner});
  if (std::this_thread::get_id() != _mainThread && qApp)
    QCoreApplication::postEvent(qApp, new QEvent(HandedOver));
}

void FrameLoop::Leave(Scope& scope) {
  // Emptied, not erased: the loop may be walking the list.
  std::replace(_scopes.begin(), _scopes.end(), &scope, static_cast<Scope*>(nullptr));
}

template <class TPhase>
void FrameLoop::EachScope(TPhase phase) {
  // By index, with the size read anew: a scope that joins during a phase may move the list's
  // storage, and is still reached in that phase.
  for (size_t i = 0; i < _scopes.size(); ++i) {
    if (_scopes[i]) phase(*_scopes[i]);
  }
}

void FrameLoop::RunFrame() {
  const double seconds = _clock.Seconds();
  _deltaTime = std::clamp(seconds - _lastSeconds, 0.0, LongestFrame);
  _lastSeconds = seconds;
  _time += _deltaTime;
  ++_frame;

  {
    std::lock_guard lock(_inboxMutex);
    // Swapped so that actions run without the lock: they may queue more, which then waits for the
    // next frame.
    std::swap(_inbox, _running);
  }
  for (Action& action : _running) Guard(*action.Owner, action.Run);
  _running.clear();

  _input.Call();
  EachScope([](Scope& scope) { scope._timers.RunTimers(); });
  EachScope([](Scope& scope) { scope._timers.RunFrames(); });
  EachScope([this](Scope& scope) { scope._tweens.Run(_deltaTime); });
  EachScope([](Scope& scope) { scope.Tick(); });
  // The remainder carries over: of two frames of 0.015 s, the first gives no step, the second
  // gives one and leaves 0.01 s.
  for (_fixedTime += _deltaTime; _fixedTime >= FixedStep; _fixedTime -= FixedStep) {
    EachScope([](Scope& scope) { scope.FixedTick(); });
  }
  EachScope([](Scope& scope) { scope.LateTick(); });
  _cleanUp.Call();
  std::erase(_scopes, nullptr);
}

double FrameLoop::Rest() const {
  double due = std::numeric_limits<double>::infinity();
  for (const Scope* scope : _scopes) {
    if (!scope) continue;
    if (scope->_tweens.IsPlaying()) return 0;
    due = std::min(due, scope->_timers.NextDue());
  }
  // Counted from the last frame's time; infinity when there are no scopes.
  return std::max(due - _time, 0.0);
}

}  // namespace engine
