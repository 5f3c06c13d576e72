#pragma once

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

}  // namespace net
