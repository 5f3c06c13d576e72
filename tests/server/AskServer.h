/*
 * Lets a test call a server::GameServer directly, without a socket: a typed call is written as
 * request text, answered, and the reply read back into the method's value type.
 */
#pragma once

#include "server/GameServer.h"
#include "session/server/Catalogue.h"

// The parameters are written and parsed again to become the JSON value that a request holds.
template <class TParams, class TValue>
std::string WriteCall(const std::string& device, const session::Method<TParams, TValue>& method,
                      const TParams& params = {}, int edition = 1) {
  return engine::json::Write(net::Request{.id = "1",
                                          .method = std::string(method.Name),
                                          .params = engine::json::Value::Parse(engine::json::Write(params)),
                                          .agent = std::string(method.Agent),
                                          .auth = {.deviceId = device, .appId = edition}});
}

// The answer must contain result, response and value, one inside the other.
template <class TValue>
TValue ReadReply(const std::string& answer) {
  return engine::json::Read<TValue>(
      *engine::json::Value::Parse(answer).Find("result")->Find("response")->Find("value"));
}

// What the server replies to a device's call.
template <class TParams, class TValue>
TValue AskServer(server::GameServer& server, const std::string& device,
                 const session::Method<TParams, TValue>& method, const TParams& params = {},
                 int edition = 1) {
  // With no answer at all, at(0) throws.
  return ReadReply<TValue>(server.Answer({{1, WriteCall(device, method, params, edition)}}).at(0).Text);
}
