/*
 * Parses the config text of a successful reply once and hands the same value to each strategy in
 * turn; a failed reply reaches none of them.
 */
#include "net/ConfigService.h"

namespace net {

void ConfigService::Initialize() {
  _subscriptions += _bus.Subscribe<SignalOnGetConfig>(this, &ConfigService::OnGetConfig);
}

void ConfigService::OnGetConfig(const SignalOnGetConfig& signal) {
  if (!signal.Value.status.IsSuccess()) return;
  const auto config = engine::json::Read<ConfigListValue>(signal.Value.config);
  for (IConfigStrategy* strategy : _strategies) {
    engine::Guard(typeid(*strategy), [&] { strategy->ProcessConfig(config); });
  }
}

}  // namespace net
