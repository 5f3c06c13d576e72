/*
 * Saves the time when the application is paused or restarted, and loads it again on request.
 * Nothing is saved by signal until Initialize has subscribed.
 */
#pragma once

#include "core/IDataService.h"
#include "core/ITimeProvider.h"
#include "core/ITimeService.h"
#include "core/LifecycleSignals.h"
#include "engine/Hooks.h"
#include "engine/SignalBus.h"

namespace core {

class TimeService : public ITimeService, public engine::IInitializable {
 public:
  TimeService(engine::SignalBus& bus, IDataService& data, ITimeProvider& time)
      : _bus(bus), _data(data), _time(time) {}

  void Initialize() override {
    // The signal also comes with IsPause false, which must not overwrite the saved time.
    _subscriptions += _bus.Subscribe<SignalApplicationPause>([this](const SignalApplicationPause& signal) {
      if (signal.IsPause) SaveTime();
    });
    _subscriptions += _bus.Subscribe<SignalApplicationRestart>(this, &TimeService::SaveTime);
  }
  void SaveTime() override;
  std::int64_t LoadTime() const override;

 private:
  engine::SignalBus& _bus;
  IDataService& _data;
  ITimeProvider& _time;
  // Both handlers use this object, so the subscriptions must not outlive it.
  engine::Subscriptions _subscriptions;
};

}  // namespace core
