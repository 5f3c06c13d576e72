/*
 * Counts the server's time forward by a second per tick and sets it right when a server answer
 * carries a time. If the device's clock gains more than 5000 ms on the count, as after a
 * standstill, the server is asked again.
 */
#include "session/TimeProvider.h"

#include "core/TimeSignals.h"

namespace session {

void TimeProvider::Initialize() {
  _subscriptions += _bus.Subscribe<net::SignalServerTime>(this, &TimeProvider::OnServerTime);
  _subscriptions += _timers.Every(1, [this] { AddSecond(); });
  _lead = Lead();
}

void TimeProvider::OnServerTime(const net::SignalServerTime& signal) {
  if (!signal.Value.status.IsSuccess()) {
    _bus.Fire(core::SignalServerTimeSuccess{false, signal.Value.RequestId});
    return;
  }
  if (signal.Value.Time > 0) {
    _networkTimeMM.Set(signal.Value.Time);
    _networkTimeS.Set(signal.Value.Time / 1000);
    _lead = Lead();
  }
  _bus.Fire(core::SignalServerTimeSuccess{true, signal.Value.RequestId});
  _bus.Fire(core::SignalTimeUpdated{});
}

void TimeProvider::AddSecond() {
  _networkTimeMM.Set(_networkTimeMM.Value() + 1000);
  _networkTimeS.Set(_networkTimeS.Value() + 1);
  // After a standstill the seconds go on where they were, whether or not there was a pause.
  constexpr std::int64_t MostDelay = 5000;
  if (Lead() <= _lead + MostDelay) return;
  // Taken before the answer comes, so the next tick doesn't ask again for the same gap.
  _lead = Lead();
  _webSockets.GetServerTime();
}

}  // namespace session
