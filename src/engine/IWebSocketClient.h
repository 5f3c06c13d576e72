#pragma once

#include <functional>
#include <string>

namespace engine {

// Close codes that no peer sends.
constexpr int ClosedByUs = 1005;
constexpr int ConnectionLost = 1006;

// What a socket tells. Connect and Close call back on their caller's thread before they return; everything
// else comes on the socket's own thread.
//
// Each opening has a number. What was handed over to the main thread may arrive after the socket was opened
// again or replaced, so compare the number there with that of the socket in use.
struct WebSocketCallbacks {
  std::function<void()> Opened;
  std::function<void(const std::string& text)> Error;
  std::function<void(int opening, int code, const std::string& reason)> Closed;
  // What it throws is told through Error, and the next message comes.
  std::function<void(int opening, const std::string& text)> Message;
};

class IWebSocketClient {
 public:
  virtual ~IWebSocketClient() = default;

  // Waits for the outcome: Opened (also when it is open already), or Error and then Closed. After `limit`
  // seconds the outcome is false, but the handshake runs on, and the next Connect takes over what it has
  // reached by then.
  virtual bool Connect(double limit) = 0;
  // Sends what is waiting first. Closed is called before it returns, unless the socket wasn't open.
  virtual void Close() = 0;
  // Does nothing while the socket isn't open.
  virtual void Send(const std::string& text) = 0;

  virtual bool IsOpen() const = 0;
  // A handshake is under way, or through, and waits for the next Connect.
  virtual bool IsOpening() const = 0;
  // It is through: the next Connect opens at once.
  virtual bool IsReady() const = 0;
  // Open, and the last ping was answered. Answers at once.
  virtual bool IsAlive() const = 0;
  // Unique among all sockets of the process.
  virtual int Opening() const = 0;
};

}  // namespace engine
