#pragma once

#include <limits>

#include "engine/Subscription.h"

namespace engine {

class FrameLoop;

// What waits and what repeats, on the frame loop's clock. Each scope has its own, which ends with it.
// All callbacks run on the main thread, at their place in the frame: timers first, then what runs by frames.
class Timers {
 public:
  explicit Timers(const FrameLoop& loop) : _loop(loop) {}
  Timers(const Timers&) = delete;

  template <class TCallback>
  Subscription After(double seconds, TCallback callback) {
    return Add(seconds, Once, std::move(callback), typeid(TCallback));
  }
  // First after one period. A frame that comes late gives one call, not one for each period missed; a period
  // of 0 gives one in every frame.
  template <class TCallback>
  Subscription Every(double period, TCallback callback) {
    return Add(period, period, std::move(callback), typeid(TCallback));
  }
  template <class TCallback>
  Subscription Every(double firstDelay, double period, TCallback callback) {
    return Add(firstDelay, period, std::move(callback), typeid(TCallback));
  }

  template <class TCallback>
  Subscription NextFrame(TCallback callback) {
    return AfterFrames(1, std::move(callback));
  }
  template <class TCallback>
  Subscription AfterFrames(int frames, TCallback callback) {
    return AddFrames(frames, std::move(callback), typeid(TCallback));
  }
  template <class TCallback>
  Subscription EveryFrame(TCallback callback) {
    return _everyFrame.Add(std::move(callback));
  }

  void RunTimers();
  void RunFrames();

  // On the loop's clock; infinity when nothing waits. What was ended early may still count.
  double NextDue() const;

 private:
  static constexpr double Once = -1;
  struct Timer {
    double Due;
    std::uint64_t Number;  // equal times run in the order they were set
    double Period;
    std::shared_ptr<CallSlot<>> Slot;
    bool operator>(const Timer& other) const {
      return Due != other.Due ? Due > other.Due : Number > other.Number;
    }
  };
  struct FrameTimer {
    std::uint64_t Due;
    std::shared_ptr<CallSlot<>> Slot;
  };

  void Push(Timer timer);
  Subscription Add(double delay, double period, std::function<void()> callback, const std::type_info& owner);
  Subscription AddFrames(int frames, std::function<void()> callback, const std::type_info& owner);

  const FrameLoop& _loop;
  std::vector<Timer> _timers;  // a heap, the next due in front
  std::vector<Timer> _later;   // due already, but set during this pass
  std::vector<FrameTimer> _frameTimers;
  CallList<> _everyFrame;
  std::uint64_t _number = 0;
};

}  // namespace engine
