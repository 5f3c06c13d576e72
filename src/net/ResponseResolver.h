#pragma once

#include "engine/Json.h"
#include "engine/SignalBus.h"

namespace net {

// Fires what the catalogue says for each reply.
class ResponseResolver {
 public:
  using Handler = void (*)(engine::SignalBus& bus, const engine::json::Value& value);

  explicit ResponseResolver(engine::SignalBus& bus);

  // `value` is the reply's own part, without its envelope. Throws what can't be read.
  void Resolve(const std::string& key, const engine::json::Value& value);

 private:
  engine::SignalBus& _bus;
  std::unordered_map<std::string, Handler> _handlers;
};

// All signals that replies are told by, whoever's they are.
void DeclareReplySignals(engine::SignalBus& bus);

}  // namespace net
