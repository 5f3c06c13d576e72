#pragma once

#include "core/ITimeProvider.h"
#include "ecs/System.h"
#include "engine/Log.h"

namespace core {

// Runs a step at a fixed interval of frame time. A long frame runs several; what is left over counts for the
// next one.
class AIntervalExecuteSystem : public ecs::System {
 public:
  explicit AIntervalExecuteSystem(ITimeProvider& time) : _time(time) {}

  void Update() final {
    if (_interval <= 0) return UpdateWithoutInterval();
    _accumulator += _time.DeltaTime();
    // The step may change the interval.
    while (_interval > 0 && _accumulator >= _interval) {
      _accumulator -= _interval;
      UpdateInterval();
    }
  }

 protected:
  void SetInterval(float seconds) { _interval = seconds; }
  virtual void UpdateInterval() = 0;

 private:
  // The interval comes from settings, which may be wrong.
  void UpdateWithoutInterval() {
    if (!std::exchange(_isReported, true)) {
      engine::Log::Error("[" + engine::TypeName(typeid(*this)) + "] An interval of " +
                         std::to_string(_interval) + " seconds means every frame");
    }
    UpdateInterval();
  }

  ITimeProvider& _time;
  float _interval = 0;
  float _accumulator = 0;
  bool _isReported = false;
};

}  // namespace core
