#pragma once

#include "core/IDataService.h"
#include "core/ITimeProvider.h"
#include "core/ITimeService.h"
#include "core/LifecycleSignals.h"
#include "engine/Hooks.h"
#include "engine/SignalBus.h"

namespace session {

class TimeService : public core::ITimeService, public engine::IInitializable {
 public:
  TimeService(engine::SignalBus& bus, core::IDataService& data, core::ITimeProvider& time)
      : _bus(bus), _data(data), _time(time) {}

  void Initialize() override {
    _subscriptions +=
        _bus.Subscribe<core::SignalApplicationPause>([this](const core::SignalApplicationPause& signal) {
          if (signal.IsPause) SaveTime();
        });
    _subscriptions += _bus.Subscribe<core::SignalApplicationRestart>(this, &TimeService::SaveTime);
  }
  void SaveTime() override;
  std::int64_t LoadTime() const override;

 private:
  engine::SignalBus& _bus;
  core::IDataService& _data;
  core::ITimeProvider& _time;
  engine::Subscriptions _subscriptions;
};

}  // namespace session
