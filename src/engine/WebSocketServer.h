#pragma once

#include <filesystem>

class QTimer;
class QWebSocket;
class QWebSocketServer;

namespace engine {

struct WebSocketServerOptions {
  std::string Address = "127.0.0.1";
  int Port = 0;  // 0: the system chooses one
  // PEM files. With them the server speaks wss://, without them ws://. They may be replaced while it runs.
  std::filesystem::path Certificate = {};
  std::filesystem::path Key = {};
  int MostConnections = 500;
  // Seconds. A client that is silent for two of them is disconnected.
  double PingPeriod = 10;
};

// Every connection has a number of its own.
struct WebSocketServerCallbacks {
  std::function<void(int connection)> Opened;
  std::function<void(int connection, const std::string& text)> Message;
  std::function<void(int connection)> Closed;
};

// Lives on the thread that makes it, a Worker as a rule, and calls back there. Web pages are refused: a
// browser lets any of them talk to this machine.
class WebSocketServer {
 public:
  // In bytes. A client that sends a longer message, or leaves more than this unread, is disconnected.
  static constexpr int LongestMessage = 2 * 1024 * 1024;
  static constexpr int MostUnread = 16 * 1024 * 1024;

  // Throws when the files are no good or the address is taken.
  WebSocketServer(const WebSocketServerOptions& options, WebSocketServerCallbacks callbacks);
  ~WebSocketServer();

  int Port() const;
  // Nothing happens when the connection has gone meanwhile.
  void Send(int connection, const std::string& text);
  void Close(int connection, int code = 1000, const std::string& reason = {});

 private:
  class Door;

  void Accept();
  void Ping();

  const WebSocketServerCallbacks _callbacks;
  std::unique_ptr<QWebSocketServer> _server;
  std::unique_ptr<Door> _door;
  std::unique_ptr<QTimer> _pings;
  std::map<int, QWebSocket*> _connections;  // owned by the server
  int _last = 0;
};

}  // namespace engine
