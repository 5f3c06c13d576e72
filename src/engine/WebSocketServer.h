#pragma once

#include <filesystem>

class QWebSocket;
class QWebSocketServer;

namespace engine {

struct WebSocketServerOptions {
  std::string Address = "127.0.0.1";
  int Port = 0;  // 0: the system chooses one
  // PEM files. With them the server speaks wss://, without them ws://.
  std::filesystem::path Certificate = {};
  std::filesystem::path Key = {};
};

// Every connection has a number of its own.
struct WebSocketServerCallbacks {
  std::function<void(int connection)> Opened;
  std::function<void(int connection, const std::string& text)> Message;
  std::function<void(int connection)> Closed;
};

// Lives on the thread that makes it, a Worker as a rule, and calls back there.
class WebSocketServer {
 public:
  static constexpr int LongestMessage = 2 * 1024 * 1024;  // bytes; the sender of a longer one is disconnected

  // Throws when the files are no good or the address is taken.
  WebSocketServer(const WebSocketServerOptions& options, WebSocketServerCallbacks callbacks);
  ~WebSocketServer();

  int Port() const;
  // Nothing happens when the connection has gone meanwhile.
  void Send(int connection, const std::string& text);
  void Close(int connection, int code = 1000, const std::string& reason = {});

 private:
  void Accept();

  const WebSocketServerCallbacks _callbacks;
  std::unique_ptr<QWebSocketServer> _server;
  std::map<int, QWebSocket*> _connections;  // owned by the server
  int _last = 0;
};

}  // namespace engine
