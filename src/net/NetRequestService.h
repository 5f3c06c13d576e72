#pragma once

#include "engine/IDevice.h"
#include "engine/IHttpClient.h"
#include "net/ConnectionSettingsDatabase.h"
#include "net/IGameServer.h"

namespace net {

// What the status address answers.
struct ServerStatusValue {
  bool isTechnicalWorks = false;

  JSON_FIELDS(isTechnicalWorks)
};

// Plain requests beside the connection to the game server.
class NetRequestService {
 public:
  NetRequestService(engine::IHttpClient& http, engine::IDevice& device,
                    const ConnectionSettingsDatabase& settings, IGameServer* server)
      : _http(http), _device(device), _settings(settings), _server(server) {}

  // Whether the device has any network, or needs none because the game server runs on it.
  bool IsOnline() const;

  // `done` is called in a later frame, unless the subscription has ended. A reply of status 0 is no answer.
  engine::Subscription GetRequest(const std::string& url, std::function<void(const engine::HttpReply&)> done);

  // Whether the game server is being worked on. No answer, or one that can't be read, counts as no.
  engine::Subscription GetServerStatus(std::function<void(bool isTechnicalWorks)> done);

 private:
  engine::IHttpClient& _http;
  engine::IDevice& _device;
  const ConnectionSettingsDatabase& _settings;
  IGameServer* _server;
};

}  // namespace net
