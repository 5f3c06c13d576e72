#include "session/TimeProvider.h"

#include "core/TimeSignals.h"

namespace session {

void TimeProvider::Initialize() {
  _subscriptions += _bus.Subscribe<net::SignalServerTime>(this, &TimeProvider::OnServerTime);
  _subscriptions += _timers.Every(1, [this] { AddSecond(); });
}

void TimeProvider::OnServerTime(const net::SignalServerTime& signal) {
  if (!signal.Value.status.IsSuccess()) {
    _bus.Fire(core::SignalServerTimeSuccess{false});
    return;
  }
  if (signal.Value.Time > 0) {
    _networkTimeMM.Set(signal.Value.Time);
    _networkTimeS.Set(signal.Value.Time / 1000);
  }
  _bus.Fire(core::SignalServerTimeSuccess{true});
  _bus.Fire(core::SignalTimeUpdated{});
}

void TimeProvider::AddSecond() {
  _networkTimeMM.Set(_networkTimeMM.Value() + 1000);
  _networkTimeS.Set(_networkTimeS.Value() + 1);
}

}  // namespace session
