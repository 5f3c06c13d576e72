#pragma once

class QTcpServer;
class QTcpSocket;

namespace engine {

struct HttpQuery {
  std::string Method;  // GET or POST
  std::string Path;    // as sent, with what follows a question mark
  std::string Body;
  std::string Sender;  // its IP address
};

struct HttpAnswer {
  int Status = 200;
  std::string Body = {};
  std::string ContentType = "application/json";
};

// As much of HTTP as a few small addresses need: one request on a connection, then it is closed. Lives on the
// thread that makes it, a Worker as a rule, and calls back there.
class HttpServer {
 public:
  static constexpr int MostConnections = 100;
  static constexpr int LongestHead = 16 * 1024;
  static constexpr int LongestBody = 1024 * 1024;

  // Port 0: the system chooses one. Throws when the address is taken.
  HttpServer(const std::string& address, int port, std::function<HttpAnswer(const HttpQuery&)> answer);
  ~HttpServer();

  int Port() const;

 private:
  class Connection;

  const std::function<HttpAnswer(const HttpQuery&)> _answer;
  std::unique_ptr<QTcpServer> _server;
};

}  // namespace engine
