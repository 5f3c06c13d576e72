#pragma once

#include <functional>
#include <string>

namespace net {

// How a server reaches a client unasked. Called on the thread of IGameServer's calls.
struct GameServerClient {
  std::function<void(const std::string& text)> Push;
  std::function<void()> Drop;  // the connection is lost
};

// A game server in this process, without a socket: text in, answer out. All calls come from one thread.
class IGameServer {
 public:
  virtual ~IGameServer() = default;

  // A client connects. The result is its number, or 0 when the server takes nobody.
  virtual int Open(GameServerClient client) = 0;
  virtual void Close(int connection) = 0;
  // Empty when there is no answer, or none yet.
  virtual std::string Handle(int connection, const std::string& text) = 0;
};

}  // namespace net
