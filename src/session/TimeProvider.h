#pragma once

#include "core/ITimeProvider.h"
#include "engine/FrameLoop.h"
#include "engine/Hooks.h"
#include "engine/SignalBus.h"
#include "engine/Timers.h"
#include "net/NetSignals.h"

namespace session {

class TimeProvider : public core::ITimeProvider, public engine::IInitializable, public engine::IDisposable {
 public:
  TimeProvider(engine::SignalBus& bus, engine::Timers& timers, engine::FrameLoop& loop)
      : _bus(bus), _timers(timers), _loop(loop) {}

  void Initialize() override;
  void Dispose() override { _subscriptions.Clear(); }

  float Time() const override { return static_cast<float>(_loop.Time()); }
  float DeltaTime() const override { return static_cast<float>(_loop.DeltaTime()); }
  engine::Property<std::int64_t>& NetworkTimeMM() override { return _networkTimeMM; }
  engine::Property<std::int64_t>& NetworkTimeS() override { return _networkTimeS; }

 private:
  void OnServerTime(const net::SignalServerTime& signal);
  void AddSecond();

  engine::SignalBus& _bus;
  engine::Timers& _timers;
  engine::FrameLoop& _loop;
  engine::Property<std::int64_t> _networkTimeMM;
  engine::Property<std::int64_t> _networkTimeS;
  engine::Subscriptions _subscriptions;
};

}  // namespace session
