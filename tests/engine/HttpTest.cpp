/*
 * Runs the HTTP client and server against each other within one process, over the loopback
 * address. The server lives on a worker thread, while the client is tied to a frame loop that the
 * test thread turns by hand, so replies come in while Send runs frames. The server echoes method,
 * path, body and sender, which lets one comparison of strings cover the whole way there and back.
 * Malformed requests bypass the client and go through a plain socket.
 */
#include <gtest/gtest.h>

#include <QTcpServer>
#include <QTcpSocket>

#include "engine/FrameLoop.h"
#include "engine/HttpClient.h"
#include "engine/HttpServer.h"
#include "engine/WebSocketServer.h"
#include "tests/engine/TestNetwork.h"

namespace {

using engine::HttpAnswer;
using engine::HttpQuery;
using engine::HttpReply;
using engine::HttpRequest;

class HttpTest : public testing::Test {
 protected:
  HttpTest() {
    // The port is read right after this call, so the fixture relies on Run returning when the
    // server exists.
    _thread.Run([this] {
      // On all addresses: those of IPv4, over which the tests come, are among them.
      _server = std::make_unique<engine::HttpServer>("::", 0, [](const HttpQuery& query) -> HttpAnswer {
        if (query.Path == "/throw") throw std::runtime_error("out of order");
        // One byte above the limit: the client must give up with status 0 although the server did
        // answer.
        if (query.Path == "/endless") return {200, std::string(engine::LongestHttpReply + 1, 'x')};
        return {query.Path == "/missing" ? 404 : 200,
                query.Method + " " + query.Path + " " + query.Body + query.Sender};
      });
    });
    _url = "http://127.0.0.1:" + std::to_string(_server->Port());
  }
  ~HttpTest() override {
    // Left to the member destructors, the server would go on the test thread instead of the one
    // that made it.
    _thread.Run([this] { _server.reset(); });
  }

  HttpReply Send(const HttpRequest& request) {
    std::optional<HttpReply> answer;
    // Declared after answer and so destroyed before it, since the callback writes there.
    const auto subscription = _client.Send(request, [&](const HttpReply& reply) {
      EXPECT_EQ(std::this_thread::get_id(), _mainThread);
      answer = reply;
    });
    const auto end = std::chrono::steady_clock::now() + std::chrono::seconds(30);
    while (!answer && std::chrono::steady_clock::now() < end) {
      _loop.RunFrame();
      std::this_thread::sleep_for(std::chrono::milliseconds(1));
    }
    // -1 is neither an HTTP status nor the 0 of a failed request, so a callback that didn't come
    // stands out.
    return answer.value_or(HttpReply{-1, "", "nothing came back"});
  }

  // What the server says to bytes that no decent client sends.
  QByteArray SendRaw(const QByteArray& bytes) {
    // The write is queued until the connection stands. Waiting then fails once the server closes
    // or is silent for five seconds, and by then all that came is in the buffer.
    QTcpSocket socket;
    socket.connectToHost("127.0.0.1", static_cast<quint16>(_server->Port()));
    socket.write(bytes);
    while (socket.waitForReadyRead(5000)) continue;
    return socket.readAll();
  }

  const std::thread::id _mainThread = std::this_thread::get_id();
  // The loop is built from the clock and the client from the loop, so these three must keep their
  // order.
  engine::ManualClock _clock;
  engine::FrameLoop _loop{_clock};
  engine::HttpClient _client{_loop};
  engine::Worker _thread;
  std::unique_ptr<engine::HttpServer> _server;
  std::string _url;
};

TEST_F(HttpTest, GetsAndPosts) {
  // The body is empty, so the sender follows the second blank directly. It reads as plain IPv4
  // although the server listens on "::".
  EXPECT_EQ(Send({_url + "/status?app=11"}).Body, "GET /status?app=11 127.0.0.1");
  const std::string body(300'000, 'x');
  // No method is named anywhere: with a body, the request goes out as a POST.
  const HttpReply reply = Send({_url + "/log", {{"Content-Type", "application/json"}}, body});
  EXPECT_EQ(reply.Status, 200);
  EXPECT_EQ(reply.Body, "POST /log " + body + "127.0.0.1");
}

TEST_F(HttpTest, HandsOverTheStatusOfARequestThatTheServerTurnsDown) {
  EXPECT_EQ(Send({_url + "/missing"}).Status, 404);
  // An exception in the handler costs one reply and not the server.
  EXPECT_EQ(Send({_url + "/throw"}).Status, 500);
}

TEST_F(HttpTest, SaysWhyNoAnswerCame) {
  // The system completes connections to a listening socket by itself, but nothing here reads or
  // answers, so the request can end by its limit alone.
  QTcpServer silent;
  silent.listen(QHostAddress::LocalHost);
  const auto& certificate = TestCertificate::Get();
  std::unique_ptr<engine::WebSocketServer> secure;
  _thread.Run([&] {
    secure = std::make_unique<engine::WebSocketServer>(
        engine::WebSocketServerOptions{"127.0.0.1", 0, certificate.Certificate(), certificate.Key()},
        engine::WebSocketServerCallbacks{});
  });
  const struct {
    std::string Url, Error;
    double Limit = 10;
  } cases[] = {
      {"http://127.0.0.1:1", "connection refused by 127.0.0.1:1"},
      {"http://" + UnknownHost(), "unknown host xxx"},
      {"http://127.0.0.1:" + std::to_string(silent.serverPort()), "no answer from 127.0.0.1", 0.1},
      {"https://127.0.0.1:" + std::to_string(secure->Port()), "the certificate doesn't fit 127.0.0.1"},
      {_url + "/endless", "no answer from 127.0.0.1"},
      {"nonsense", "connection failed"},
  };
  for (const auto& [url, error, limit] : cases) {
    const HttpReply reply = Send({.Url = url, .Limit = limit});
    EXPECT_EQ(reply.Status, 0);
    // rfind from position 0 can match at the start alone, so this compares beginnings and leaves
    // room for details after them.
    EXPECT_EQ(reply.Error.rfind(error, 0), 0u) << reply.Error;
  }
  _thread.Run([&] { secure.reset(); });
}

TEST_F(HttpTest, TheServerTurnsBadRequestsDown) {
  // 4294967300 is 2^32 + 4 and would pass for a length of 4 if cut to 32 bits. The last head is
  // LongestHead plus 19 bytes and has no blank line at its end, so it must be refused before it is
  // complete.
  const struct {
    QByteArray Request, Status;
  } cases[] = {
      {"hello\r\n\r\n", "400"},
      {"DELETE / HTTP/1.1\r\n\r\n", "405"},
      {"POST / HTTP/1.1\r\nContent-Length: -5\r\n\r\n", "400"},
      {"POST / HTTP/1.1\r\nContent-Length: 4294967300\r\n\r\n", "413"},
      {"POST / HTTP/1.1\r\nTransfer-Encoding: chunked\r\n\r\n", "501"},
      {"GET / HTTP/1.1\r\nX: " + QByteArray(engine::HttpServer::LongestHead, 'x'), "431"},
  };
  for (const auto& [request, status] : cases) {
    // "HTTP/1.1 " has nine characters and the status three, hence 12.
    EXPECT_EQ(SendRaw(request).left(12), "HTTP/1.1 " + status) << request.left(60).toStdString();
  }
}

}  // namespace
