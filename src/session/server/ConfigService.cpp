/*
 * Parses each successful configuration answer once and hands the same lists to the strategies in
 * their given order.
 */
#include "session/server/ConfigService.h"

namespace session {

void ConfigService::Initialize() {
  _subscriptions += _bus.Subscribe<net::SignalOnGetConfig>(this, &ConfigService::OnGetConfig);
}

void ConfigService::OnGetConfig(const net::SignalOnGetConfig& signal) {
  if (!signal.Value.status.IsSuccess()) return;
  const auto config = engine::json::Read<ConfigListValue>(signal.Value.config);
  for (IConfigStrategy* strategy : _strategies) {
    // The interface is polymorphic, so typeid of the object names the concrete strategy.
    engine::Guard(typeid(*strategy), [&] { strategy->ProcessConfig(config); });
  }
}

}  // namespace session
