/*
 * Lets a WebSocket server and a client talk over the loopback address, and puts a bare TCP socket
 * in the place of one of them where that end has to be silent or rude. The server lives on a
 * worker thread and is made, used and deleted there through _thread.Run, while the tests call the
 * client from their own thread. The callbacks of each end write into a journal of its own. As
 * lines may come from other threads, a test waits for the one it needs before it compares.
 */
#include <gtest/gtest.h>

#include <QTcpServer>
#include <QTcpSocket>
#include <condition_variable>
#include <future>

#include "engine/Log.h"
#include "engine/Subscription.h"
#include "engine/WebSocketClient.h"
#include "engine/WebSocketServer.h"
#include "tests/engine/TestNetwork.h"

namespace {

using engine::WebSocketServerOptions;

// What the callbacks of both ends told, in order, with a way to wait for a line.
class Journal {
 public:
  void Add(std::string line) {
    std::lock_guard lock(_mutex);
    _lines.push_back(std::move(line));
    _changed.notify_all();
  }
  // A line that came before the call counts too, since lines stay until Take. That is why tests
  // empty the journal before they wait for something that may already stand in it. The two minutes
  // only limit a test that fails.
  bool WaitFor(const std::string& line) {
    std::unique_lock lock(_mutex);
    return _changed.wait_for(lock, std::chrono::minutes(2),
                             [&] { return std::find(_lines.begin(), _lines.end(), line) != _lines.end(); });
  }
  std::vector<std::string> Take() {
    std::lock_guard lock(_mutex);
    // Reading and emptying happen under one lock, so a line that comes meanwhile is kept for the
    // next Take.
    return std::exchange(_lines, {});
  }

 private:
  std::mutex _mutex;
  std::condition_variable _changed;
  std::vector<std::string> _lines;
};

using Lines = std::vector<std::string>;

class WebSocketTest : public testing::Test {
 protected:
  // The worker is the last field and would go first, so the server has to be deleted here, while
  // its thread still runs and the journal that its callbacks write to still exists.
  ~WebSocketTest() override { StopServer(); }

  int StartServer(const WebSocketServerOptions& options = {}) {
    // Run waits for the action and hands back its result, so the action may use options by
    // reference although it runs on the other thread.
    return _thread.Run([&] {
      _server = std::make_unique<engine::WebSocketServer>(
          options, engine::WebSocketServerCallbacks{[this](int) { _atServer.Add("opened"); },
                                                    [this](int connection, const std::string& text) {
                                                      _atServer.Add(text);
                                                      if (text == "bye") {
                                                        // The braces have to reach the client as they are: a
                                                        // reason is text, not a pattern to be filled in.
                                                        _server->Close(connection, 4001, "{0} left");
                                                      } else {
                                                        _server->Send(connection, "echo " + text);
                                                      }
                                                    },
                                                    [this](int) { _atServer.Add("closed"); }});
      return _server->Port();
    });
  }
  void StopServer() {
    _thread.Run([this] { _server.reset(); });
  }

  engine::WebSocketClient MakeClient(const std::string& url, std::filesystem::path authorities = {},
                                     double pingPeriod = 10) {
    return {{url, std::move(authorities), pingPeriod},
            {[this] { _atClient.Add("opened"); },
             [this](const std::string& text) { _atClient.Add("error: " + text); },
             [this](int, int code, const std::string& reason) {
               _atClient.Add("closed " + std::to_string(code) + reason);
             },
             [this](int, const std::string& text) {
               _atClient.Add(text);
               // The client catches this and tells it through its error callback as "error: not
               // for me". The connection stays open, and the next text still arrives.
               if (text == "echo throw") throw std::runtime_error("not for me");
             }}};
  }
  // Opens the client's connection to a peer that only knows how to say yes.
  QTcpSocket* ShakeHands(QTcpServer& peer, engine::WebSocketClient& client) {
    // Connect waits for the answer to its handshake, and that answer is written by this thread in
    // Welcome, so the waiting has to happen on another one.
    auto isOpen = std::async([&] { return client.Connect(30); });
    QTcpSocket* socket = Welcome(peer);
    EXPECT_TRUE(isOpen.get());
    return socket;
  }
  static std::string Url(int port) { return "ws://127.0.0.1:" + std::to_string(port); }

  Journal _atClient, _atServer;
  std::unique_ptr<engine::WebSocketServer> _server;
  engine::Worker _thread;
};

TEST_F(WebSocketTest, CarriesTextsBothWaysAndOpensAgainAfterAClose) {
  auto client = MakeClient(Url(StartServer()));
  client.Send("lost, since nothing is open");
  for (int round = 0; round < 2; ++round) {
    const int opening = client.Opening();
    ASSERT_TRUE(client.Connect(30));
    EXPECT_TRUE(client.IsAlive());
    // The number tells one connection from the next. It changes here with each new one, but stays
    // the same when a Connect goes on with a handshake that is still running.
    EXPECT_NE(client.Opening(), opening);
    client.Send("throw");
    client.Send("Kätzchen 🐈");
    EXPECT_TRUE(_atClient.WaitFor("echo Kätzchen 🐈"));
    client.Close();
    client.Close();
    EXPECT_FALSE(client.IsOpen());
    // Nothing is waited for here: "closed" has to be told before Close returns, and only once
    // though Close was called twice. 1005 stands for a close without a status code. The server
    // learns of it on its own thread, so its journal needs the wait.
    EXPECT_EQ(_atClient.Take(),
              (Lines{"opened", "echo throw", "error: not for me", "echo Kätzchen 🐈", "closed 1005"}));
    EXPECT_TRUE(_atServer.WaitFor("closed"));
    EXPECT_EQ(_atServer.Take(), (Lines{"opened", "throw", "Kätzchen 🐈", "closed"}));
  }
}

TEST_F(WebSocketTest, SendsEverythingBeforeItCloses) {
  auto client = MakeClient(Url(StartServer()));
  ASSERT_TRUE(client.Connect(30));
  // A million bytes stand before the last words. Close has to send all that was handed to Send
  // before it says goodbye.
  for (int i = 0; i < 10; ++i) client.Send(std::string(100'000, 'x'));
  client.Send("last words");
  client.Close();
  EXPECT_TRUE(_atServer.WaitFor("last words"));
}

TEST_F(WebSocketTest, TellsAServersFarewellFromALostConnection) {
  const int port = StartServer();
  auto client = MakeClient(Url(port));
  ASSERT_TRUE(client.Connect(30));
  client.Send("bye");
  EXPECT_TRUE(_atClient.WaitFor("closed 4001{0} left"));

  ASSERT_TRUE(client.Connect(30));
  _atClient.Take();
  // One character more than the server takes, which it answers with 1009, the code for a message
  // that is too big.
  client.Send(std::string(engine::WebSocketServer::LongestMessage + 1, 'x'));
  EXPECT_TRUE(_atClient.WaitFor("closed 1009Received message is too big."));

  ASSERT_TRUE(client.Connect(30));
  _atClient.Take();
  // A server that is deleted still says goodbye, with 1001 for going away. Without a goodbye the
  // client would tell 1006, as in the next test.
  StopServer();
  EXPECT_TRUE(_atClient.WaitFor("closed 1001"));
}

TEST_F(WebSocketTest, NoticesAServerThatIsGoneOrSilent) {
  QTcpServer peer;  // answers the handshake and nothing else
  ASSERT_TRUE(peer.listen(QHostAddress::LocalHost));
  auto client = MakeClient(Url(peer.serverPort()), {}, 0.2);
  // The first peer breaks the connection. The second keeps it open but answers no ping, so the
  // client has to give up by itself, which the period of 0.2 seconds makes quick. Either way the
  // end is told exactly once.
  for (const bool isGone : {true, false}) {
    QTcpSocket* socket = ShakeHands(peer, client);
    if (isGone) socket->abort();
    EXPECT_TRUE(_atClient.WaitFor("closed 1006"));
    EXPECT_FALSE(client.IsAlive());
    const Lines lines = _atClient.Take();
    EXPECT_EQ(std::count(lines.begin(), lines.end(), "closed 1006"), 1);
  }
}

TEST_F(WebSocketTest, LetsTheHandshakeRunOnForTheNextConnect) {
  QTcpServer peer;
  ASSERT_TRUE(peer.listen(QHostAddress::LocalHost));
  auto client = MakeClient(Url(peer.serverPort()));
  // This thread sits in Connect and can't answer as the peer, so the 10 milliseconds run out. That
  // ends the waiting and not the handshake: the Connect in ShakeHands takes it up, and Opening
  // keeps its number.
  EXPECT_FALSE(client.Connect(0.01));
  EXPECT_EQ(_atClient.Take(),
            (Lines{"error: no answer from 127.0.0.1:" + std::to_string(peer.serverPort()), "closed 1006"}));
  EXPECT_TRUE(client.IsOpening());
  const int opening = client.Opening();
  ShakeHands(peer, client);
  EXPECT_FALSE(client.IsOpening());
  EXPECT_EQ(client.Opening(), opening);
  EXPECT_EQ(_atClient.Take(), Lines{"opened"});
}

TEST_F(WebSocketTest, AHandshakeThatIsClosedIsOverAtAnyMoment) {
  auto client = MakeClient(Url(StartServer()));
  // A Connect that succeeds makes the next limit 10 microseconds shorter, and one that fails makes
  // it longer by as much, so the limit swings about the time that a handshake takes. In 300 rounds
  // it can't grow beyond 3 milliseconds.
  double limit = 0;
  for (int moment = 0; moment < 300; ++moment) {
    // Most often near its end, where the other thread may just say that it is through.
    limit = std::max(0.0, limit + (client.Connect(limit) ? -1e-5 : 1e-5));
    client.Close();
    ASSERT_FALSE(client.IsOpening()) << "after " << limit << " s";
  }
}

TEST_F(WebSocketTest, TheServerLetsNoWebPageIn) {
  const int port = StartServer();
  // Browsers send an Origin header with a WebSocket handshake, and "null" for a page that has no
  // origin to name. Visit sends none unless it is told to, as a program would.
  EXPECT_TRUE(Visit(port)->readAll().startsWith("HTTP/1.1 101"));
  EXPECT_TRUE(Visit(port, "Origin: https://cats.example\r\n")->readAll().startsWith("HTTP/1.1 403"));
  EXPECT_TRUE(Visit(port, "Origin: null\r\n")->readAll().startsWith("HTTP/1.1 403"));
}

TEST_F(WebSocketTest, TheServerDropsTheSilentAndHasRoomForOthersAgain) {
  const int port = StartServer({.MostConnections = 3, .PingPeriod = 0.5});
  auto client = MakeClient(Url(port));
  ASSERT_TRUE(client.Connect(30));
  // The client, a stranger that never says hello and a sleeper that never answers a ping fill the
  // three places, so the next visitor is turned away. Then the server drops the two silent ones,
  // while the client answers its pings and stays.
  const auto stranger = Visit(port, std::nullopt);
  const auto sleeper = Visit(port);
  EXPECT_TRUE(Visit(port, std::nullopt)->waitForDisconnected(30'000)) << "all places are taken";
  EXPECT_TRUE(stranger->waitForDisconnected(30'000));
  // The sleeper may have gone while the test waited for the stranger, and waitForDisconnected
  // returns false for a socket that isn't connected any more.
  EXPECT_TRUE(sleeper->state() == QTcpSocket::UnconnectedState || sleeper->waitForDisconnected(30'000));
  EXPECT_TRUE(client.IsOpen());
  EXPECT_TRUE(Visit(port)->readAll().startsWith("HTTP/1.1 101"));
}

TEST_F(WebSocketTest, ABusyServerTurnsNobodyAway) {
  const int port = StartServer();
  // The visits run on the server's own thread, which can't accept anybody meanwhile, so up to 300
  // connections have to queue at the listening port. They send no handshake, since waiting for the
  // answer would block the thread that has to give it.
  _thread.Run([&] {
    for (int i = 0; i < 300 && !HasFailure(); ++i) Visit(port, std::nullopt);
  });
}

TEST_F(WebSocketTest, NeitherEndTakesMoreThanItCanHold) {
  const int port = StartServer();
  // Nobody reads from this socket after the handshake, so the messages pile up at the server,
  // which has to close the connection rather than hold them all.
  const auto deaf = Visit(port);
  for (int i = 0; i < 20; ++i) {
    // Connections are numbered from 1 as they come: the deaf one is 1 and the client further down
    // is 2.
    _thread.Run([this] { _server->Send(1, std::string(engine::WebSocketServer::LongestMessage, 'x')); });
  }
  EXPECT_TRUE(_atServer.WaitFor("closed"));

  auto client = MakeClient(Url(port));
  ASSERT_TRUE(client.Connect(30));
  _thread.Run([this] { _server->Send(2, std::string(engine::WebSocketClient::LongestMessage + 1, 'x')); });
  EXPECT_TRUE(_atClient.WaitFor("closed 1009Received message is too big."));
}

// It would be held until all of it is there.
TEST_F(WebSocketTest, NeitherEndWaitsForAFrameThatIsTooLong) {
  // The length of 8 has to be given, since the bytes begin with a zero, where a plain C string
  // would end. Each end gets only the head of a frame that announces this size, and must hang up
  // on reading it. The visitor adds four bytes for the mask, which WebSocket asks of clients and
  // not of servers.
  const QByteArray gigabyte("\0\0\0\0\x40\0\0\0", 8);
  const auto visitor = Visit(StartServer());
  visitor->write("\x81\xff" + gigabyte + QByteArray(4, '\0'));
  EXPECT_TRUE(visitor->waitForDisconnected(30'000));

  QTcpServer peer;
  ASSERT_TRUE(peer.listen(QHostAddress::LocalHost));
  auto client = MakeClient(Url(peer.serverPort()));
  QTcpSocket* socket = ShakeHands(peer, client);
  socket->write("\x81\x7f" + gigabyte);
  socket->flush();
  EXPECT_TRUE(_atClient.WaitFor("closed 1009Maximum framesize exceeded."));
}

TEST_F(WebSocketTest, SaysWhatKeptItFromOpening) {
  const auto& certificate = TestCertificate::Get();
  const int port = StartServer({"127.0.0.1", 0, certificate.Certificate(), certificate.Key()});
  const std::string secure = "wss://localhost:" + std::to_string(port);
  // The certificate is signed by itself, so it is trusted only by a client that gets it as its
  // authority. The first case below uses the same address without it.
  EXPECT_TRUE(MakeClient(secure, certificate.Certificate()).Connect(30));

  // The system picks a free port for the server, and after the block nobody listens there any
  // more.
  int closedPort;
  {
    QTcpServer server;
    server.listen(QHostAddress::LocalHost);
    closedPort = server.serverPort();
  }
  const struct {
    std::string Url, Error;
  } cases[] = {
      {secure, "the certificate doesn't fit"},
      {Url(port), "connection failed"},  // plain text to a server that wants TLS
      {Url(closedPort), "connection refused"},
      {"wss://" + UnknownHost(), "unknown host xxx"},
      {"ws://192.0.2.1", "must begin with wss://"},
  };
  for (const auto& [url, error] : cases) {
    // Clears what the attempts before have left. A failed one then tells two things, first the
    // reason in words and then "closed 1006".
    _atClient.Take();
    EXPECT_FALSE(MakeClient(url).Connect(30)) << url;
    const Lines lines = _atClient.Take();
    ASSERT_EQ(lines.size(), 2u) << url;
    EXPECT_NE(lines[0].find(error), std::string::npos) << lines[0];
    EXPECT_EQ(lines[1], "closed 1006");
  }
}

// Certificate tools keep a link on the newest one.
TEST_F(WebSocketTest, TheServerGoesOnWithARenewedCertificate) {
  // The last one only lends its folder and file names: links take the place of its two files, and
  // the server is given the paths of these links.
  const TestCertificate old, renewed, links;
  const auto link = [](const std::filesystem::path& name, const std::filesystem::path& file) {
    std::filesystem::remove(name);
    std::filesystem::create_symlink(file, name);
  };
  link(links.Certificate(), old.Certificate());
  link(links.Key(), old.Key());
  // Puts the server's log into the same journal, so that the test can wait for what the server
  // says about its certificate.
  const auto log = engine::Log::Listen([this](const engine::LogEntry& entry) { _atServer.Add(entry.Text); });
  const int port = StartServer({.Certificate = links.Certificate(), .Key = links.Key(), .PingPeriod = 1});
  const auto trusts = [&](const TestCertificate& certificate) {
    const auto connect = [&] {
      return MakeClient("wss://localhost:" + std::to_string(port), certificate.Certificate()).Connect(30);
    };
    return connect() || connect();  // on a busy machine a handshake may take longer than three pings
  };

  // The two links can't change at the same moment, so for a while the new certificate stands
  // beside the old key. They don't fit together, and the server has to go on with the old pair
  // until the key has followed.
  link(links.Certificate(), renewed.Certificate());
  EXPECT_TRUE(
      _atServer.WaitFor("[WebSocketServer] The certificate is still the old one: " + links.Key().string() +
                        " can't be used with " + links.Certificate().string()));
  EXPECT_TRUE(trusts(old));
  link(links.Key(), renewed.Key());
  EXPECT_TRUE(_atServer.WaitFor("[WebSocketServer] The certificate is a new one"));
  EXPECT_TRUE(trusts(renewed));
  EXPECT_FALSE(trusts(old));
}

}  // namespace
