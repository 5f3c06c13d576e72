/*
 * Stands in for a network socket where the game server lives in the same process. The state is a
 * single number, _connection, so there is no phase between closed and open.
 */
#pragma once

#include "engine/IWebSocketClient.h"
#include "net/IGameServer.h"

namespace net {

// The connection to a game server in this process. Answers come before Send returns.
class MemorySocket : public engine::IWebSocketClient {
 public:
  MemorySocket(IGameServer& server, engine::WebSocketCallbacks callbacks)
      : _server(server), _callbacks(std::move(callbacks)) {}
  ~MemorySocket() override;

  // The limit has no effect, since the attempt is decided before Connect returns.
  bool Connect(double limit) override;
  void Close() override;
  void Send(const std::string& text) override;
  bool IsOpen() const override { return _connection != 0; }
  bool IsOpening() const override { return false; }
  bool IsReady() const override { return false; }
  bool IsAlive() const override { return IsOpen(); }
  int Opening() const override { return _opening; }

 private:
  void Tell(const std::string& text);
  void End(int code);

  IGameServer& _server;
  const engine::WebSocketCallbacks _callbacks;
  // 0 means closed, so the server can't use 0 for an open connection.
  int _connection = 0;
  int _opening = 0;
};

}  // namespace net
