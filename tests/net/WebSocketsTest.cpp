/*
 * Drives net::WebSockets with a fake server and a hand-run frame loop, and compares what reaches
 * the signal bus, the server and the log. Replies and the ends of requests come to subscribers
 * with a later RunFrame, so a test sends, runs a frame and then looks. The fixture notes
 * connection changes and server times in one list, which keeps their order across signal types.
 * The last two tests pass a null server and talk to real local sockets.
 */
#include "net/WebSockets.h"

#include <gmock/gmock.h>
#include <gtest/gtest.h>

#include "engine/FrameLoop.h"
#include "engine/RecordingDevice.h"
#include "engine/WebSocketServer.h"
#include "engine/Worker.h"
#include "features/account/AccountSignals.h"
#include "net/NetSignals.h"
#include "session/server/ResponseResolver.h"
#include "tests/engine/TestNetwork.h"
#include "tests/net/FakeGameServer.h"

using testing::ElementsAre;
using testing::HasSubstr;
using testing::Not;

namespace {

// The subscriptions are declared last and so destroyed first, before the strings that their
// handlers write to. _sockets comes after the members handed to its constructor.
class WebSocketsTest : public testing::Test {
 protected:
  WebSocketsTest() {
    session::DeclareReplySignals(_bus);
    _bus.Declare<net::SignalConnectionOpened, net::SignalRequestEnded, net::SignalWebsocketsError>();
    _subscriptions +=
        _bus.Subscribe<net::SignalConnectionOpened>([this](const net::SignalConnectionOpened& signal) {
          _heard.push_back(signal.IsOpen ? "open" : "closed");
        });
    _subscriptions += _bus.Subscribe<net::SignalServerTime>([this](const net::SignalServerTime& signal) {
      _heard.push_back("time " + std::to_string(signal.Value.Time));
    });
    _subscriptions +=
        engine::Log::Listen([this](const engine::LogEntry& entry) { _log += entry.Text + "\n"; });
  }

  // Drops the "open" that connecting reports, so a test's first Heard() shows what it caused
  // itself.
  void Open() {
    _sockets.Initialize();
    _sockets.Connect();
    _heard.clear();
  }
  std::vector<std::string> Heard() { return std::exchange(_heard, {}); }

  engine::ManualClock _clock;
  engine::FrameLoop _loop{_clock};
  engine::Timers _timers{_loop};
  engine::SignalBus _bus;
  engine::RecordingDevice _device;
  FakeGameServer _server;
  session::ResponseResolver _resolver{_bus};
  net::ConnectionSettingsDatabase _settings{.AppId = 15};
  net::WebSockets _sockets{_bus, _loop, _timers, _resolver, _settings, _device, &_server};
  std::vector<std::string> _heard;
  std::string _log;
  engine::Subscriptions _subscriptions;
};

TEST_F(WebSocketsTest, TellsHowAConnectionCameOutBeforeTheCallReturns) {
  _sockets.Initialize();
  EXPECT_FALSE(_sockets.CheckConnection());
  // A refused attempt is told as "closed" too, though nothing was open, so whoever waits for an
  // outcome hears one either way.
  _server.TakesNobody = true;
  _sockets.Connect();
  EXPECT_THAT(Heard(), ElementsAre("closed"));
  _server.TakesNobody = false;
  _sockets.Connect();
  EXPECT_THAT(Heard(), ElementsAre("open"));
  EXPECT_TRUE(_sockets.CheckConnection());
  _sockets.Disconnect();
  EXPECT_THAT(Heard(), ElementsAre("closed"));

  _sockets.Connect();
  Heard();
  _server.Client.Drop();
  EXPECT_THAT(Heard(), ElementsAre("closed"));
}

TEST_F(WebSocketsTest, ANewSocketTakesOverWithoutAWordOfTheOld) {
  Open();
  const net::GameServerClient former = _server.Client;
  // Replacing an open socket closes it, as the count shows, but silently: a "closed" now would
  // look like news of the new one.
  _sockets.Initialize();
  EXPECT_EQ(_server.Closings, 1);
  EXPECT_THAT(Heard(), ElementsAre());

  _sockets.Connect();
  _sockets.ConnectToStage();
  EXPECT_THAT(Heard(), ElementsAre("open", "closed", "open"));
  EXPECT_EQ(_settings.LaunchType, net::ELaunchType::Develop);
}

TEST_F(WebSocketsTest, ARequestSaysWhoAsks) {
  _sockets.GetServerTime();
  EXPECT_THAT(_server.Received, ElementsAre());  // lost: there is no connection
  Open();
  // The user id is known once a frame has handled this answer: the card request before it says
  // null, the last one "77".
  _server.Answers["brimvale_wrapper_getUserIdByDeviceId"] = R"({"userId":"77"})";
  _sockets.GetUsersCards();
  _sockets.GetUserIdByDeviceId();
  _loop.RunFrame();
  // A reply with a failing status must not change who asks: the last request still says "77", not
  // "78".
  _server.Answers["brimvale_wrapper_getUserIdByDeviceId"] = R"({"userId":"78","status":6})";
  _sockets.GetUserIdByDeviceId();
  _loop.RunFrame();
  _sockets.GetUsersCards();

  const auto withoutId = [](std::string text) {
    const std::string start = R"({"id":")";
    EXPECT_TRUE(text.starts_with(start));
    return text.erase(start.size(), 36);
  };
  const std::string rest =
      R"("agent":"vorn","auth":{"type":"mobileApp","deviceId":"test-device","appId":15}})";
  const std::string start = R"({"id":"","method":"lobby_getUsersCards","lang":"en",)";
  ASSERT_EQ(_server.Received.size(), 4u);
  EXPECT_EQ(withoutId(_server.Received[0]), start + R"("params":{"userId":null},)" + rest);
  EXPECT_EQ(withoutId(_server.Received[3]), start + R"("params":{"userId":"77"},)" + rest);
  // The opening {"id":" has 7 characters and the id 36, which makes 43: this compares the ids and
  // nothing after them.
  EXPECT_NE(_server.Received[0].substr(0, 43), _server.Received[3].substr(0, 43));
}

TEST_F(WebSocketsTest, RepliesComeInOrderAndNeverBeforeTheNextFrame) {
  Open();
  _server.Answers["vorn_lobby_getServerTime"] = R"({"Time":1})";
  _sockets.GetServerTime();
  // No JSON, no content, an unknown method and a time that is no number: these four are passed
  // over and don't hold up the good reply after them.
  _server.Client.Push("no JSON");
  _server.Client.Push("{}");
  _server.Client.Push(FakeGameServer::Reply("vorn", "lobby_unheardOf", "{}"));
  _server.Client.Push(FakeGameServer::Reply("vorn", "lobby_getServerTime", R"({"Time":"soon"})"));
  _server.Client.Push(FakeGameServer::Reply("vorn", "lobby_getServerTime", R"({"Time":2})"));
  EXPECT_THAT(Heard(), ElementsAre());
  _loop.RunFrame();
  EXPECT_THAT(Heard(), ElementsAre("time 1", "time 2"));
}

TEST_F(WebSocketsTest, EachRequestEndsOnce) {
  std::vector<std::string> ended;
  const auto ends = _bus.Subscribe<net::SignalRequestEnded>([&](const net::SignalRequestEnded& signal) {
    Heard();
    ended.push_back(signal.Id + (signal.IsLost ? " lost" : " " + signal.Status.ToString()));
  });
  const auto Ended = [&] {
    _loop.RunFrame();
    return std::exchange(ended, {});
  };
  // Even a request that can't be sent gets an id. Its end waits for the frame, so the caller holds
  // the id before he hears of it.
  std::string id = _sockets.GetServerTime();
  EXPECT_THAT(ended, ElementsAre());
  EXPECT_THAT(Ended(), ElementsAre(id + " lost")) << "there was no connection";

  Open();
  // A failing status is still an answer and ends the request with that status; a value that can't
  // be read counts as lost.
  for (const auto& [answer, end] : {std::pair(R"({"Time":1})", " 0"), std::pair(R"({"status":77})", " 77"),
                                    std::pair(R"({"Time":"soon"})", " lost")}) {
    _server.Answers["vorn_lobby_getServerTime"] = answer;
    const std::string next = _sockets.NextRequestId();
    EXPECT_EQ(next, _sockets.GetServerTime());
    EXPECT_THAT(Ended(), ElementsAre(next + end));
  }

  // The connection breaks: what has arrived by then counts.
  const std::string unanswered = _sockets.GetUsersCards();
  // Two requests are open when the line breaks. The one answered in time was sent second but ends
  // first, with its status; the other is lost. The one sent after reconnecting stays open.
  _server.Answers["vorn_lobby_getServerTime"] = R"({"Time":1})";
  const std::string answered = _sockets.GetServerTime();
  _server.Client.Drop();
  _sockets.Connect();
  const std::string later = _sockets.GetUsersCards();
  EXPECT_THAT(Ended(), ElementsAre(answered + " 0", unanswered + " lost"));

  _sockets.Initialize();
  EXPECT_THAT(Ended(), ElementsAre(later + " lost")) << "its socket was replaced";
  _sockets.Connect();
  id = _sockets.GetUsersCards();
  const auto Wait = [&](int seconds) {
    for (int i = 0; i < seconds * 4; ++i) {
      _clock.Advance(0.25);
      _loop.RunFrame();
      _timers.RunTimers();
    }
  };
  Wait(19);
  EXPECT_THAT(Ended(), ElementsAre());
  // 19 seconds brought no end and 21 do, so the limit for an answer lies in between.
  Wait(2);
  EXPECT_THAT(Ended(), ElementsAre(id + " lost"));
  _server.Client.Push(FakeGameServer::Reply("vorn", "lobby_getUsersCards", "{}", id));
  EXPECT_THAT(Ended(), ElementsAre()) << "too late";
}

TEST_F(WebSocketsTest, AReplyThatNamesNoIdAnswersTheOldestOpenCallOfItsKey) {
  Open();
  std::vector<std::string> ended;
  const auto ends = _bus.Subscribe<net::SignalRequestEnded>(
      [&](const net::SignalRequestEnded& signal) { ended.push_back(signal.Id); });
  _sockets.GetUsersCards();
  const std::string first = _sockets.GetServerTime();
  const std::string second = _sockets.GetServerTime();
  _server.Client.Push(FakeGameServer::Reply("vorn", "lobby_getServerTime", R"({"Time":1})", ""));
  // These have no id field at all: 2 ends the first call, 3 the second, and 4 finds none open. The
  // times are passed on regardless, and the older card request, of another key, stays open.
  for (const char* time : {"2", "3", "4"}) {
    _server.Client.Push(R"({"result":{"request":{"agent":"vorn","method":"lobby_getServerTime"},)"
                        R"("response":{"value":{"Time":)" +
                        std::string(time) + "}}}}");
  }
  _loop.RunFrame();
  EXPECT_THAT(Heard(), ElementsAre("time 1", "time 2", "time 3", "time 4"));
  EXPECT_THAT(ended, ElementsAre(first, second)) << "an empty id is nobody's answer";
}

TEST_F(WebSocketsTest, NoSecretReachesTheLog) {
  Open();
  _server.Answers["auth_auth_login"] = R"({"access_token":"hush-token","expires_in":"hush-number"})";
  _sockets.Login("mia@example.org", "hush-password");
  _sockets.ConfirmEmailByCode("hush-code", "hash");
  // Replies whose method can't be told: one lacks the agent, one the method, and the last breaks
  // off. Their text must stay out of the log as well.
  _server.Client.Push(R"({"result":{"request":{"method":"auth_login"}},"a":"hush-1"})");
  _server.Client.Push(R"({"result":{"request":{"agent":"auth"}},"a":"hush-2"})");
  _server.Client.Push(R"({"a":"hush-3)");
  _loop.RunFrame();
  // Shows that the call was logged; on an empty log the two checks below would prove nothing.
  EXPECT_THAT(_log, HasSubstr("auth_auth_login"));
  EXPECT_THAT(_log, Not(HasSubstr("hush")));
  EXPECT_THAT(_log, Not(HasSubstr(_device.Id()))) << "it opens the door, too";
}

TEST_F(WebSocketsTest, OnASlowLineTheNextAttemptGoesOnWithTheHandshake) {
  // Listens, but leaves the handshake unanswered until Welcome, so Connect has to return with it
  // under way.
  QTcpServer peer;
  ASSERT_TRUE(peer.listen(QHostAddress::LocalHost));
  _settings.MainDomains.prodDomain = "ws://127.0.0.1:" + std::to_string(peer.serverPort());
  net::WebSockets sockets(_bus, _loop, _timers, _resolver, _settings, _device, nullptr);
  sockets.Initialize();
  sockets.Connect();
  EXPECT_TRUE(sockets.IsConnecting());
  EXPECT_FALSE(sockets.IsReady());
  Welcome(peer);
  // The handshake gets on while this thread only sleeps. 3000 rounds of 10 milliseconds allow it
  // half a minute.
  for (int i = 0; i < 3000 && !sockets.IsReady(); ++i) {
    std::this_thread::sleep_for(std::chrono::milliseconds(10));
  }
  EXPECT_TRUE(sockets.IsReady());
  // The second attempt takes up the finished handshake instead of starting anew. The first Connect
  // was told as "closed", having no connection yet; this one brings "open" at once.
  sockets.Initialize();
  sockets.Connect();
  EXPECT_THAT(Heard(), ElementsAre("closed", "open"));
  EXPECT_FALSE(sockets.IsConnecting());
}

TEST_F(WebSocketsTest, ARealSocketHandsItsNewsToTheMainThread) {
  engine::Worker thread;
  std::unique_ptr<engine::WebSocketServer> server;
  // The server is made and destroyed on the worker's thread; Run hands back the port it listens
  // on.
  const int port = thread.Run([&] {
    server = std::make_unique<engine::WebSocketServer>(
        engine::WebSocketServerOptions(),
        engine::WebSocketServerCallbacks{
            [](int) {},
            [&](int connection, const std::string&) {
              // The close follows right behind the reply, yet the time must be told before
              // "closed". The braces in the reason must reach the log as they are, not as a
              // placeholder to fill.
              server->Send(connection, FakeGameServer::Reply("vorn", "lobby_getServerTime", R"({"Time":5})"));
              server->Close(connection, 4001, "{0} left");
            },
            [](int) {}});
    return server->Port();
  });
  _settings.MainDomains.prodDomain = "ws://127.0.0.1:" + std::to_string(port);
  net::WebSockets sockets(_bus, _loop, _timers, _resolver, _settings, _device, nullptr);
  sockets.Initialize();
  sockets.Connect();
  sockets.GetServerTime();
  const auto start = std::chrono::steady_clock::now();
  // Stops at the three expected signals or after 30 seconds, so that a missing one fails the test
  // instead of hanging it.
  while (_heard.size() < 3 && std::chrono::steady_clock::now() - start < std::chrono::seconds(30)) {
    _loop.RunFrame();
    std::this_thread::yield();
  }
  EXPECT_THAT(Heard(), ElementsAre("open", "time 5", "closed"));
  EXPECT_THAT(_log, HasSubstr("[WebSockets] Connection closed with code 4001.\n{0} left"));
  thread.Run([&] { server.reset(); });
}

}  // namespace
