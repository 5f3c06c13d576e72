/*
 * Callbacks wait for a time in a heap, or for a frame in a plain list, until the two passes run
 * them. Each entry shares its slot with the Subscription handed out, so one that has ended may
 * stay in place until a later sweep. Timer numbers order equal times and mark what was set during
 * a pass.
 */
#include "engine/Timers.h"

#include "engine/FrameLoop.h"

namespace engine {

void Timers::Push(Timer timer) {
  _timers.push_back(std::move(timer));
  std::push_heap(_timers.begin(), _timers.end(), std::greater<>());
}

Subscription Timers::Add(double delay, double period, std::function<void()> callback,
                         const std::type_info& owner) {
  // Timers that were ended early leave here, so that a feature that restarts one often doesn't pile them up.
  if (_timers.size() == _timers.capacity()) {
    std::erase_if(_timers, [](const Timer& timer) { return !timer.Slot->IsActive(); });
    // Erasing moves the rest together, which can break the heap order.
    std::make_heap(_timers.begin(), _timers.end(), std::greater<>());
  }
  auto slot = std::make_shared<CallSlot<>>(std::move(callback), owner);
  Push({_loop.Time() + std::max(delay, 0.0), _number++, period, slot});
  return Subscription(std::move(slot));
}

Subscription Timers::AddFrames(int frames, std::function<void()> callback, const std::type_info& owner) {
  auto slot = std::make_shared<CallSlot<>>(std::move(callback), owner);
  _frameTimers.push_back({_loop.Frame() + static_cast<std::uint64_t>(std::max(frames, 1)), slot});
  return Subscription(std::move(slot));
}

void Timers::RunTimers() {
  const double now = _loop.Time();
  // A timer set during this pass waits for the next frame, even when its delay is 0.
  const std::uint64_t end = _number;
  while (!_timers.empty() && _timers.front().Due <= now) {
    std::pop_heap(_timers.begin(), _timers.end(), std::greater<>());
    Timer timer = std::move(_timers.back());
    _timers.pop_back();
    if (timer.Number >= end) {
      _later.push_back(std::move(timer));
      continue;
    }
    timer.Slot->Call();
    if (timer.Period >= 0 && timer.Slot->IsActive()) {
      timer.Due += timer.Period;
      // With a period of 1, a timer due at 5 and run at 5.4 is next due at 6; run at 7.3, at 8.3.
      if (timer.Due <= now) timer.Due = now + timer.Period;
      // The new number is at least end, so a period of 0, due again at once, goes to _later
      // instead of looping here for ever.
      timer.Number = _number++;
      Push(std::move(timer));
    } else {
      timer.Slot->End();
    }
  }
  for (Timer& timer : _later) Push(std::move(timer));
  _later.clear();
}

double Timers::NextDue() const {
  if (!_frameTimers.empty()) return _loop.Time();
  return _timers.empty() ? std::numeric_limits<double>::infinity() : _timers.front().Due;
}

void Timers::RunFrames() {
  for (size_t i = 0, count = _frameTimers.size(); i < count; ++i) {
    if (_frameTimers[i].Due > _loop.Frame()) continue;
    // A copy, since the callback may add a frame timer and so move the list.
    const auto slot = _frameTimers[i].Slot;
    slot->Call();
    slot->End();
  }
  std::erase_if(_frameTimers, [](const FrameTimer& timer) { return !timer.Slot->IsActive(); });
  _everyFrame.Call();
}

}  // namespace engine
