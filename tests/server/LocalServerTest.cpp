/*
 * Runs the game server as clients meet it, over real sockets and with its world in a folder on
 * disk, and checks the order of answers, pausing, saving, TLS, file permissions and the reasons
 * for a refused start. A small client sends from the test's thread, while its socket's callback
 * puts answers into a queue and notes news in a flag; one mutex guards both, and a condition
 * variable wakes whoever waits. Each fixture has a temporary folder of its own, in which a later
 * server finds what an earlier one has left. The call queue and the HTTP pages are tested without
 * a network.
 */
#include "server/LocalServer.h"

#include <gmock/gmock.h>
#include <gtest/gtest.h>

#include <QTemporaryDir>
#include <condition_variable>
#include <deque>

#include "engine/WebSocketClient.h"
#include "net/Envelopes.h"
#include "server/CallQueue.h"
#include "server/GameServer.h"
#include "server/HttpPages.h"
#include "server/Membership.h"
#include "session/server/Catalogue.h"
#include "tests/engine/TestNetwork.h"

namespace {

// A client that waits for each answer.
class Client {
 public:
  explicit Client(const std::string& address, std::filesystem::path authorities = {})
      : _socket({address, std::move(authorities)},
                {[] {}, [](const std::string&) {}, [](int, int, const auto&) {},
                 [this](int, const std::string& text) {
                   const auto answer = engine::json::Value::Parse(text);
                   std::lock_guard lock(_mutex);
                   // What the server tells unasked has no id.
                   if (EchoOf(answer).id.empty()) {
                     _hasNews = true;
                     return _arrived.notify_all();
                   }
                   _answers.push_back(answer);
                   _arrived.notify_all();
                 }}) {
    EXPECT_TRUE(_socket.Connect(30));
  }

  template <class TParams, class TValue>
  void Send(const session::Method<TParams, TValue>& method, const TParams& params = {}) {
    net::Request request;
    // All requests have the same id, so an answer is matched by its turn and by the method it
    // echoes. An id must be there, though, since a message without one passes for news.
    request.id = "1";
    request.agent = method.Agent;
    request.method = method.Name;
    // The envelope takes parameters of any method as a JSON value, so the typed ones are written
    // out and parsed again.
    request.params = engine::json::Value::Parse(engine::json::Write(params));
    request.auth.deviceId = Device;
    request.auth.appId = 1;
    _socket.Send(engine::json::Write(request));
  }
  // The value of the next answer, which must be to this method.
  template <class TParams, class TValue>
  TValue Answer(const session::Method<TParams, TValue>& method) {
    std::unique_lock lock(_mutex);
    // The condition is checked before the first wait too, so an answer that came earlier isn't
    // missed. After two minutes the test is marked as failed but goes on with an empty value.
    if (!_arrived.wait_for(lock, std::chrono::minutes(2), [this] { return !_answers.empty(); })) {
      ADD_FAILURE() << "no answer to " << method.Key();
      return {};
    }
    const engine::json::Value answer = std::move(_answers.front());
    _answers.pop_front();
    const net::Echo echo = EchoOf(answer);
    EXPECT_EQ(echo.agent + "_" + echo.method, method.Key());
    return engine::json::Read<TValue>(*answer.Find("result")->Find("response")->Find("value"));
  }
  // Doesn't wait: it tells just what has arrived by now.
  bool HasAnswer() {
    std::lock_guard lock(_mutex);
    return !_answers.empty();
  }
  // Nothing resets the flag, so news that came before this call counts as well. To prove silence,
  // a test has to ask before any news is due.
  bool HearsNewsWithin(std::chrono::seconds time) {
    std::unique_lock lock(_mutex);
    return _arrived.wait_for(lock, time, [this] { return _hasNews; });
  }
  void Close() { _socket.Close(); }

  // Each Send reads it anew, so a test may still change it after the client has connected.
  std::string Device = "phone";

 private:
  static net::Echo EchoOf(const engine::json::Value& answer) {
    return engine::json::Read<net::Echo>(*answer.Find("result")->Find("request"));
  }

  std::mutex _mutex;
  std::condition_variable _arrived;
  bool _hasNews = false;
  std::deque<engine::json::Value> _answers;
  // Stands last, so it is built after the mutex, the queue and the flag that its callback uses,
  // and destroyed before them.
  engine::WebSocketClient _socket;
};

class LocalServerTest : public testing::Test {
 protected:
  // Takes what follows the last colon, since the scheme in front has a colon too.
  static int Port(const server::LocalServer& server) {
    const std::string& address = server.Addresses().Game;
    return std::stoi(address.substr(address.rfind(':') + 1));
  }

  const QTemporaryDir _folder;
  // Neither of the two levels exists yet, so the server has to create them itself.
  const std::filesystem::path _data = _folder.filePath("new/world").toStdString();
};

// The methods that a start or the game scene waits for may not fail.
TEST_F(LocalServerTest, AnswersEveryMethodInOrder) {
  const server::LocalServer server({_data});
  Client client(server.Addresses().Game);
  std::set<std::string> refused;
// The catalogue's list is included twice, first to send each call and then to read each answer. So
// all calls are under way before the first answer is taken, and the check in Answer proves that
// they come back in order. The list has to undefine CALL at its end, or the second definition
// would clash with the first.
#define CALL(operation, ...) client.Send(session::calls::operation);
#include "net/Catalogue.inc"
// A refusal is fine for methods that nobody waits for, as long as it comes with a message. The
// names are collected and compared with the needed ones below.
#define CALL(operation, ...)                                                                           \
  if (const net::AValue reply = client.Answer(session::calls::operation); !reply.status.IsSuccess()) { \
    EXPECT_FALSE(reply.msg.empty());                                                                   \
    refused.insert(#operation);                                                                        \
  }
#include "net/Catalogue.inc"

  for (const char* needed : {"ClientVersion",
                             "GetUserIdByDeviceId",
                             "GetServerTime",
                             "RetrieveProgress",
                             "GetApplicationSettings",
                             "GetConfigs",
                             "GetUserInfo",
                             "GetAdsData",
                             "GetAvailableMemberships",
                             "GetHardPrice",
                             "GetAdventureMapStats",
                             "GetOffersAndBonuses",
                             "GetMyBalancesWithRounding",
                             "GetTournamentInfo",
                             "GetMyPull",
                             "SetPotentialReferrer",
                             "GetBingoData",
                             "GetUsersCards",
                             "GetLootboxesInfo",
                             "GetUsualLootboxTime",
                             "GetAllAchievement",
                             "GetFreeSpeedBoostTime",
                             "GetAdSpeedBoostTime",
                             "NewsDate",
                             "GetSoftLeaderboardStats",
                             "GetSpinRewards",
                             "GetCurrentTasks",
                             "GetTournamentLeaderboardStats",
                             "PollHistory",
                             "GetReferrals",
                             "SendAnalytics"}) {
    EXPECT_FALSE(refused.contains(needed)) << needed;
  }
}

TEST_F(LocalServerTest, KeepsWhatAClientSentRightBeforeItLeft) {
  {
    const server::LocalServer server({_data});
    Client client(server.Addresses().Game);
    // This call needs a slow hash, so the twenty saves sent after it are likely to be still
    // waiting when the client leaves.
    client.Send(session::calls::CreateRequestToConfirmEmail, {{}, "anna@example.com", ""});
    net::SaveProgressParams progress;
    for (int i = 1; i <= 20; ++i) {
      progress.dataObject = "save " + std::to_string(i);
      client.Send(session::calls::SaveUsersProgress, progress);
    }
    client.Close();
  }
  // The block above has ended the first server, which must be gone before another can open the
  // same folder. The last of the twenty saves has to be the one that was kept.
  const server::LocalServer server({_data});
  Client client(server.Addresses().Game);
  client.Send(session::calls::RetrieveProgress);
  EXPECT_EQ(client.Answer(session::calls::RetrieveProgress).userProgress, "save 20");
}

TEST_F(LocalServerTest, RestsWhileItsGameIsPausedAndTellsThenWhatHasHappened) {
  using namespace std::chrono_literals;
  server::LocalServer server({_data});
  Client client(server.Addresses().Game);
  // A client names its device just in its requests, so the server needs one before it can tell
  // whose news belongs to this connection.
  client.Send(session::calls::GetServerTime);
  client.Answer(session::calls::GetServerTime);
  server.SetPaused(true);
  Client(server.Addresses().Game).Close();  // by then the server knows
  {
    engine::SystemClock clock;
    server::GameServer world(_data / "world.db", clock);
    // The second field is the end in milliseconds, so this membership ran out long ago and there
    // is something to tell as soon as the server looks. It is written past the running server,
    // which rests meanwhile and may not notice it yet.
    world.World().Save(world.World().Find("1/phone"), server::Membership{4, 1});
  }
  EXPECT_FALSE(client.HearsNewsWithin(2s));
  server.SetPaused(false);
  EXPECT_TRUE(client.HearsNewsWithin(60s)) << "the membership is over";
}

TEST_F(LocalServerTest, AHashHoldsUpOnlyWhoAskedForIt) {
  const server::LocalServer server({.Data = _data, .Outside = {.PasswordRounds = 5'000'000}});  // a second
  Client anna(server.Addresses().Game), ben(server.Addresses().Game);
  ben.Device = "tablet";
  anna.Send(session::calls::CreateRequestToConfirmEmail, {{}, "anna@example.com", ""});
  // Anna's second call has to wait behind her first, while Ben gets three answers in the meantime:
  // the order is kept for each client, not among them.
  anna.Send(session::calls::GetServerTime);
  for (int i = 0; i < 3; ++i) {
    ben.Send(session::calls::GetServerTime);
    ben.Answer(session::calls::GetServerTime);
  }
  // If her calls could overtake each other, the time would have arrived by now.
  EXPECT_FALSE(anna.HasAnswer());
  EXPECT_TRUE(anna.Answer(session::calls::CreateRequestToConfirmEmail).status.IsSuccess());
  anna.Answer(session::calls::GetServerTime);
}

TEST_F(LocalServerTest, AnswersWhatHasArrivedWhenItEnds) {
  // Held by a pointer so that the server can end in the middle of the test, while the client is
  // still connected.
  auto server = std::make_unique<server::LocalServer>(server::LocalServerOptions{_data});
  const auto client = Visit(Port(*server));
  const QByteArray call = R"({"id":"1","method":"lobby_getServerTime","agent":"vorn","params":{},)"
                          R"("auth":{"deviceId":"phone","appId":1}})";
  // A WebSocket frame made by hand: 0x81 marks a complete text message, and the next byte is the
  // mask bit 0x80 with the length, followed by four bytes of mask. This form holds lengths up to
  // 125; the call has 106 bytes, which gives 0xEA.
  const char size = static_cast<char>(0x80 | call.size());
  constexpr int Calls = 100;
  client->write(("\x81" + QByteArray(1, size) + QByteArray(4, '\0') + call).repeated(Calls));
  client->flush();
  // The end has to answer the calls that have come in before it closes the connection. The client
  // reads them afterwards, until the connection is closed or 30 seconds bring nothing.
  server.reset();
  QByteArray answers;
  while (client->waitForReadyRead(30'000)) answers += client->readAll();
  EXPECT_EQ(answers.count(R"("result")"), Calls);
  // SQLite removes this file when the last connection to the database is closed in good order,
  // after its content has moved into the database.
  EXPECT_FALSE(std::filesystem::exists(_data / "world.db-wal")) << "world.db holds everything";
}

TEST_F(LocalServerTest, SpeaksTlsWithACertificate) {
  const auto& files = TestCertificate::Get();
  const server::LocalServer server(
      {.Data = _data, .Game = {.Certificate = files.Certificate(), .Key = files.Key()}});
  EXPECT_TRUE(server.Addresses().Game.starts_with("wss://"));
  Client client(server.Addresses().Game, files.Certificate());
  client.Send(session::calls::GetServerTime);
  EXPECT_GT(client.Answer(session::calls::GetServerTime).Time, 0);
}

TEST_F(LocalServerTest, KeepsTheWorldFromOtherUsers) {
  namespace fs = std::filesystem;
  const fs::path shared = _data / "shared";
  {
    const server::LocalServer server({_data});
    EXPECT_EQ(fs::status(_data).permissions(), fs::perms::owner_all);
    // What one that is killed leaves, put back in a folder that others use.
    fs::create_directory(shared);
    // Copied while the server still runs, because a proper end would take the two side files away.
    for (const char* name : {"world.db", "world.db-wal", "world.db-shm"}) {
      fs::copy(_data / name, shared);
      fs::permissions(shared / name, fs::perms(0755));
    }
  }
  fs::permissions(shared, fs::perms(0755));
  const server::LocalServer server({shared});
  // A folder that was there before keeps its permissions, unlike one that the server creates. The
  // files in it are closed to others instead: 0755 & 0077 is 0055 before the start and must be 0
  // after it.
  EXPECT_EQ(fs::status(shared).permissions(), fs::perms(0755));
  for (const auto& file : fs::directory_iterator(shared)) {
    EXPECT_EQ(file.status().permissions() & fs::perms(0077), fs::perms::none) << file.path();
  }
}

TEST(CallQueueTest, NobodyKeepsTheOthersWaiting) {
  server::CallQueue calls;
  // Fills the queue for connection 1 until it refuses. Connection 2 still gets its call in, so the
  // limit holds for each connection by itself.
  size_t taken = 0;
  while (calls.Add(1, std::to_string(taken))) ++taken;
  EXPECT_EQ(taken, server::CallQueue::MostWaiting);
  EXPECT_TRUE(calls.Add(2, "hello"));
  std::vector<server::Message> turn = calls.NextTurn();
  // The newcomer has his place in the very first turn, although all the others' calls were there
  // before his.
  EXPECT_EQ(turn.back().Text, "hello");

  size_t next = 0;
  // The texts are running numbers, so this shows that the calls of connection 1 stay in order over
  // all turns, and the count at the end that none is lost.
  for (; !turn.empty(); turn = calls.NextTurn()) {
    for (const server::Message& message : turn) {
      if (message.Connection != 1) continue;
      EXPECT_EQ(message.Text, std::to_string(next++));
    }
  }
  EXPECT_EQ(next, taken);
  EXPECT_TRUE(calls.IsEmpty());
}

TEST(CallQueueTest, LongCallsFillNeitherATurnNorTheMemory) {
  using Calls = server::CallQueue;
  const std::string call(engine::WebSocketServer::LongestMessage, 'x');
  Calls calls;
  // The second round fills up to the same count, which works only if calls that were taken out no
  // longer weigh on the limit.
  for (int round = 0; round < 2; ++round) {
    size_t count = 0;
    while (calls.Add(1, call)) ++count;
    // Only whole calls fit: with a limit of 10 bytes and calls of 4 it would be 2. Each is so long
    // that a turn takes no second one.
    EXPECT_EQ(count, Calls::MostBytesWaiting / call.size());
    for (; count > 0; --count) EXPECT_EQ(calls.NextTurn().size(), 1u);
    EXPECT_TRUE(calls.IsEmpty());
  }
}

TEST_F(LocalServerTest, SaysWhyItCantStart) {
  const server::LocalServer first({_data});
  // Gives the message that the constructor throws. A server that does start ends at once, and the
  // text returned then matches none of the expectations.
  const auto reason = [](const server::LocalServerOptions& options) {
    try {
      const server::LocalServer second(options);
    } catch (const std::runtime_error& error) {
      return std::string(error.what());
    }
    return std::string("it runs");
  };
  EXPECT_EQ(reason({_data}), "another game server is running with the world in " + _data.string());
  // A folder of its own gets this server past the check above, so that the port already in use is
  // what stops it.
  EXPECT_THAT(reason({.Data = _data / "other", .Game = {.Port = Port(first)}}),
              testing::HasSubstr("can't listen"));
  EXPECT_THAT(reason({.Data = _data / "other", .Game = {.Address = "cats.example"}}),
              testing::HasSubstr("it is no IP address"));
  // Two separate pairs, so the certificate of the one doesn't belong to the key of the other.
  const TestCertificate one, another;
  EXPECT_THAT(
      reason({.Data = _data / "other", .Game = {.Certificate = one.Certificate(), .Key = another.Key()}}),
      testing::HasSubstr("can't be used with"));
}

TEST(HttpPagesTest, AnswersWhatTheGameAsksBesideItsSocket) {
  const struct {
    std::string Method;
    std::string Path;
    int Status;
    std::string Start;
  } cases[] = {
      {"GET", "/status/15", 200, R"({"isTechnicalWorks":false})"},
      {"GET", "/ip", 200, R"({"ip":"10.0.0.1","country":")"},
      {"POST", "/inputs/token/tag/http", 200, ""},
      {"GET", "/pictures/app-icon.svg", 200, "<"},
      {"GET", "/pictures/missing.svg", 404, ""},
      {"GET", "/pictures/../settings/BuildSetting.json", 404, ""},
      {"GET", "/pictures/%2e%2e/settings/BuildSetting.json", 404, ""},
      {"GET", "/pictures//etc/passwd", 404, ""},
      {"GET", "/pictures/", 404, ""},
      {"GET", "/secrets", 404, ""},
      {"POST", "/status/15", 404, ""},
  };
  // A body needs just to begin as given, so what follows, such as the country, may differ. Paths
  // that lead out of the pictures must fail in each spelling, with %2e for a dot as well, and the
  // method counts along with the path.
  for (const auto& [method, path, status, start] : cases) {
    const engine::HttpAnswer answer = server::AnswerHttp({method, path, "{}", "10.0.0.1"});
    EXPECT_EQ(answer.Status, status) << path;
    EXPECT_TRUE(answer.Body.starts_with(start)) << path << ": " << answer.Body;
  }
}

}  // namespace
