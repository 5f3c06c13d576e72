#pragma once

#include <functional>
#include <string>

namespace net {

// A game server in this process, without a socket: text in, answer out. All calls come from one thread.
class IGameServer {
 public:
  virtual ~IGameServer() = default;

  // A client has connected; the result is its number. By `push` the server sends it what isn't the immediate
  // answer to a request, from the same thread.
  virtual int Open(std::function<void(const std::string& text)> push) = 0;
  virtual void Close(int connection) = 0;
  // Empty when there is no answer, or none yet.
  virtual std::string Handle(int connection, const std::string& text) = 0;
};

}  // namespace net
