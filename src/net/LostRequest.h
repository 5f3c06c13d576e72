#pragma once

#include "core/Random.h"
#include "engine/SignalBus.h"
#include "net/IWebSockets.h"
#include "net/NetSignals.h"

namespace net {

// Calls back when no answer comes to the request that is sent next.
template <class TCallback>
engine::Subscription WhenNextIsLost(engine::SignalBus& bus, const IWebSockets& webSockets,
                                    TCallback callback) {
  return bus.Subscribe<SignalRequestEnded>(
      [id = webSockets.NextRequestId(), callback = std::move(callback)](const SignalRequestEnded& signal) {
        if (signal.Id == id && signal.IsLost) callback();
      });
}

// In how many seconds to ask again for something that the server has refused, or that got lost. At random,
// since all clients may have asked in the same second, and would all be refused again.
inline double AskAgainAfter(core::Random& random) { return random.Range(60, 120); }

}  // namespace net
