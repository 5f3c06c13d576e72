#pragma once

#include <mutex>
#include <thread>

#include "engine/Clock.h"
#include "engine/Subscription.h"

namespace engine {

class Scope;

// Runs the frames. In each, in this order: the inbox, pointer input, timers, what runs by frames, tweens,
// ticks, fixed ticks, late ticks, clean-up. In each of these, the project scope comes before the scenes'
// scopes.
class FrameLoop {
 public:
  explicit FrameLoop(IClock& clock) : _clock(clock), _lastSeconds(clock.Seconds()) {}
  FrameLoop(const FrameLoop&) = delete;

  static constexpr double FixedStep = 0.02;
  // After a standstill the game goes on where it was instead of running the lost time in one frame.
  static constexpr double LongestFrame = 1.0 / 3;

  void RunFrame();

  // Hands an action over to the main thread, which runs it at the start of its next frame, in arrival order.
  // From the main thread itself it runs at once.
  template <class TAction>
  void Post(TAction action) {
    Post(std::move(action), typeid(TAction));
  }
  // The same, but never before the next frame: for what must not happen inside the call that asked for it.
  template <class TAction>
  void PostToNextFrame(TAction action) {
    Queue(std::move(action), typeid(TAction));
  }

  double Time() const { return _time; }            // seconds of game time since the start
  double DeltaTime() const { return _deltaTime; }  // of this frame
  std::uint64_t Frame() const { return _frame; }
  const IClock& Clock() const { return _clock; }
  // Seconds until a timer is due or a tween goes on.
  double Rest() const;

  // The pointer router hangs in here; it runs before all timers.
  template <class TCallback>
  Subscription OnInput(TCallback callback) {
    return _input.Add(std::move(callback));
  }
  // After the late ticks of all scopes.
  template <class TCallback>
  Subscription OnCleanUp(TCallback callback) {
    return _cleanUp.Add(std::move(callback));
  }

 private:
  friend class Scope;
  struct Action {
    std::function<void()> Run;
    const std::type_info* Owner;
  };

  void Post(std::function<void()> action, const std::type_info& owner);
  void Queue(std::function<void()> action, const std::type_info& owner);
  void Join(Scope& scope) { _scopes.push_back(&scope); }
  void Leave(Scope& scope);
  template <class TPhase>
  void EachScope(TPhase phase);

  IClock& _clock;
  const std::thread::id _mainThread = std::this_thread::get_id();
  std::mutex _inboxMutex;
  std::vector<Action> _inbox;
  std::vector<Action> _running;
  CallList<> _input;
  CallList<> _cleanUp;
  std::vector<Scope*> _scopes;
  double _lastSeconds;
  double _time = 0;
  double _deltaTime = 0;
  double _fixedTime = 0;
  std::uint64_t _frame = 0;
};

}  // namespace engine
