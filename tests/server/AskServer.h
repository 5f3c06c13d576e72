#pragma once

#include "server/GameServer.h"
#include "session/server/Catalogue.h"

// What the server replies to a device's call.
template <class TParams, class TValue>
TValue AskServer(server::GameServer& server, const std::string& device,
                 const session::Method<TParams, TValue>& method, const TParams& params = {},
                 int edition = 1) {
  const net::Request request{.id = "1",
                             .method = std::string(method.Name),
                             .params = engine::json::Value::Parse(engine::json::Write(params)),
                             .agent = std::string(method.Agent),
                             .auth = {.deviceId = device, .appId = edition}};
  const std::string answer = server.Answer({{1, engine::json::Write(request)}}).at(0).Text;
  return engine::json::Read<TValue>(
      *engine::json::Value::Parse(answer).Find("result")->Find("response")->Find("value"));
}
