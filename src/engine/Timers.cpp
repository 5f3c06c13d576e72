#include "engine/Timers.h"

namespace engine {

Subscription Timers::Add(double delay, double period, std::function<void()> callback,
                         const std::type_info& owner) {
  // Timers that were ended early leave here, so that a feature that restarts one often doesn't pile them up.
  if (_timers.size() == _timers.capacity()) {
    std::erase_if(_timers, [](const Timer& timer) { return !timer.Slot->IsActive(); });
    std::make_heap(_timers.begin(), _timers.end(), std::greater<>());
  }
  auto slot = std::make_shared<CallSlot<>>(std::move(callback), owner);
  _timers.push_back({_now + std::max(delay, 0.0), _number++, period, slot});
  std::push_heap(_timers.begin(), _timers.end(), std::greater<>());
  return Subscription(std::move(slot));
}

Subscription Timers::AddFrames(int frames, std::function<void()> callback, const std::type_info& owner) {
  auto slot = std::make_shared<CallSlot<>>(std::move(callback), owner);
  _frameTimers.push_back({_frame + static_cast<std::uint64_t>(std::max(frames, 1)), slot});
  return Subscription(std::move(slot));
}

void Timers::RunTimers(double now) {
  _now = now;
  // A timer set during this pass waits for the next frame, even when its delay is 0.
  const std::uint64_t end = _number;
  std::vector<Timer> later;
  while (!_timers.empty() && _timers.front().Due <= now) {
    std::pop_heap(_timers.begin(), _timers.end(), std::greater<>());
    Timer timer = std::move(_timers.back());
    _timers.pop_back();
    if (timer.Number >= end) {
      later.push_back(std::move(timer));
      continue;
    }
    timer.Slot->Call();
    if (timer.Period > 0 && timer.Slot->IsActive()) {
      timer.Due = timer.Due + timer.Period > now ? timer.Due + timer.Period : now + timer.Period;
      timer.Number = _number++;
      _timers.push_back(std::move(timer));
      std::push_heap(_timers.begin(), _timers.end(), std::greater<>());
    } else {
      timer.Slot->End();
    }
  }
  for (Timer& timer : later) {
    _timers.push_back(std::move(timer));
    std::push_heap(_timers.begin(), _timers.end(), std::greater<>());
  }
}

void Timers::RunFrames() {
  ++_frame;
  if (!_frameTimers.empty()) {
    for (size_t i = 0, count = _frameTimers.size(); i < count; ++i) {
      const auto slot = _frameTimers[i].Slot;
      if (_frameTimers[i].Due > _frame) continue;
      slot->Call();
      slot->End();
    }
    std::erase_if(_frameTimers, [](const FrameTimer& timer) { return !timer.Slot->IsActive(); });
  }
  _everyFrame.Call();
}

}  // namespace engine
