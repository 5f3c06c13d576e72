#pragma once

#include "engine/SignalBus.h"
#include "net/IResponseResolver.h"

namespace session {

// Fires what the catalogue says for each reply.
class ResponseResolver : public net::IResponseResolver {
 public:
  using Handler = void (*)(engine::SignalBus& bus, const std::string& requestId,
                           const engine::json::Value& value);

  explicit ResponseResolver(engine::SignalBus& bus);

  void Resolve(const std::string& key, const std::string& requestId,
               const engine::json::Value& value) override;

 private:
  engine::SignalBus& _bus;
  std::unordered_map<std::string, Handler> _handlers;
};

// All signals that replies are told by, whoever's they are.
void DeclareReplySignals(engine::SignalBus& bus);

}  // namespace session
