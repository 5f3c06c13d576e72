// The frames that requests and replies travel in. Both sides of the connection use them.
#pragma once

#include "engine/Json.h"

namespace net {

struct Auth {
  std::string type = "mobileApp";
  std::string deviceId;
  int appId = 0;

  JSON_FIELDS(type, deviceId, appId)
};

struct Request {
  std::string id;  // a UUID, new for each request
  std::string method;
  std::string lang = "en";  // whatever language the game shows
  engine::json::Value params;
  std::string agent;
  net::Auth auth;

  // By which a reply finds its handler: "vorn_lobby_upgradeCard".
  std::string Key() const { return agent + "_" + method; }

  void Describe(engine::json::Fields& f) {
    f("id", id);
    f("method", method);
    f("lang", lang);
    if (f.IsReading() || !params.IsNull()) f("params", params);
    f("agent", agent);
    f("auth", auth);
  }
};

// What a reply repeats of its request.
struct Echo {
  std::string id;
  std::string method;
  std::string agent;

  JSON_FIELDS(id, method, agent)
};

// The text of a reply: {"result":{"request":{...},"response":{"type":"","value":{...}}}}
template <class TValue>
std::string WriteReply(const Echo& request, const TValue& value) {
  return R"({"result":{"request":)" + engine::json::Write(request) + R"(,"response":{"type":"","value":)" +
         engine::json::Write(value) + "}}}";
}

}  // namespace net
