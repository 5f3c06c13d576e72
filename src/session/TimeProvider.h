/*
 * Serves the frame times of the loop and a server time kept in two properties, milliseconds and
 * seconds, which ticks and server answers move together. Initialize must run first, as it starts
 * the ticks and listens for answers; Dispose clears both subscriptions.
 */
#pragma once

#include "core/ITimeProvider.h"
#include "engine/FrameLoop.h"
#include "engine/Hooks.h"
#include "engine/SignalBus.h"
#include "engine/Timers.h"
#include "net/IWebSockets.h"
#include "net/NetSignals.h"

namespace session {

class TimeProvider : public core::ITimeProvider, public engine::IInitializable, public engine::IDisposable {
 public:
  TimeProvider(engine::SignalBus& bus, engine::Timers& timers, engine::FrameLoop& loop,
               net::IWebSockets& webSockets)
      : _bus(bus), _timers(timers), _loop(loop), _webSockets(webSockets) {}

  void Initialize() override;
  void Dispose() override { _subscriptions.Clear(); }

  float Time() const override { return static_cast<float>(_loop.Time()); }
  float DeltaTime() const override { return static_cast<float>(_loop.DeltaTime()); }
  engine::Property<std::int64_t>& NetworkTimeMM() override { return _networkTimeMM; }
  engine::Property<std::int64_t>& NetworkTimeS() override { return _networkTimeS; }

 private:
  void OnServerTime(const net::SignalServerTime& signal);
  void AddSecond();
  // By how much the device's clock is ahead of the counted time.
  std::int64_t Lead() const { return _loop.Clock().UnixMilliseconds() - _networkTimeMM.Value(); }

  engine::SignalBus& _bus;
  engine::Timers& _timers;
  engine::FrameLoop& _loop;
  net::IWebSockets& _webSockets;
  // The baseline for later Lead() values: with 200 here, a Lead() of 5200 is still let pass, and
  // 5201 makes AddSecond ask the server.
  std::int64_t _lead = 0;  // when the time was last asked for or told
  engine::Property<std::int64_t> _networkTimeMM;
  engine::Property<std::int64_t> _networkTimeS;
  engine::Subscriptions _subscriptions;
};

}  // namespace session
