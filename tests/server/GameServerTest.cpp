/*
 * Talks to a GameServer in the JSON text that a client would send, and checks the answers and what
 * stays in the world. Request builds a text, Send passes it through Answer and takes the first
 * message, and Ask turns that into the value type of the method. The world is a real file in a
 * temporary folder, so tests can copy it, damage it, start a new server on it or change it through
 * a second connection.
 */
#include "server/GameServer.h"

#include <gmock/gmock.h>
#include <gtest/gtest.h>

#include <QTemporaryDir>
#include <fstream>

#include "engine/Log.h"
#include "engine/Subscription.h"
#include "features/profile/LevelLocationsDatabase.h"
#include "server/Holdings.h"
#include "settings/Assets.h"
#include "tests/server/ScriptedServer.h"

using net::ErrorCode;
using testing::ElementsAre;
using testing::HasSubstr;
using testing::Not;

namespace {

// Adds the quotes and escapes, so that a progress which is JSON itself can travel as a string
// inside JSON.
std::string Quoted(const std::string& text) { return engine::json::Write(text); }

class GameServerTest : public testing::Test {
 protected:
  struct Reply {
    std::string Key;
    ErrorCode Status;
    std::string Reason;
    engine::json::Value Value;
  };

  // The params go in as they are, so a case can send the wrong type or leave a field out. With the
  // appId 1, the device "phone" is "1/phone" in the world.
  static std::string Request(const std::string& agent, const std::string& method, const std::string& params,
                             const std::string& device = "phone") {
    return R"({"id":"1","method":")" + method + R"(","lang":"en","params":)" + params + R"(,"agent":")" +
           agent + R"(","auth":{"type":"mobileApp","deviceId":)" + Quoted(device) + R"(,"appId":1}})";
  }
  static Reply Read(const std::string& text) {
    const auto reply = engine::json::Value::Parse(text);
    const auto* result = reply.Find("result");
    // The reply repeats the agent and method it belongs to, which tells an answer from other
    // messages.
    const auto echo = engine::json::Read<net::Echo>(*result->Find("request"));
    const auto* value = result->Find("response")->Find("value");
    const auto status = engine::json::Read<net::BaseValue>(*value);
    return {echo.agent + "_" + echo.method, status.status, status.msg, *value};
  }
  // One turn may bring several messages. The first is the answer to the call; others, such as
  // repeated successes, are dropped here.
  Reply Send(const std::string& text) { return Read(_server->Answer({{1, text}}).at(0).Text); }
  template <class TParams, class TValue>
  TValue Ask(const session::Method<TParams, TValue>& method, const std::string& params = "{}",
             const std::string& device = "phone") {
    return engine::json::Read<TValue>(
        Send(Request(std::string(method.Agent), std::string(method.Name), params, device)).Value);
  }

  // Expects success, so tests that wait for a refusal make the call themselves.
  void Save(const std::string& progress, const std::string& device = "phone") {
    const auto reply =
        Ask(session::calls::SaveUsersProgress, R"({"dataObject":)" + Quoted(progress) + "}", device);
    EXPECT_EQ(reply.status, ErrorCode::Success) << reply.msg;
  }
  // Puts the origin before the text: "remote " for what another device uploaded, "own " otherwise.
  // A device without any progress gives just "own ".
  std::string Load(const std::string& device = "phone") {
    const auto reply = Ask(session::calls::RetrieveProgress, "{}", device);
    return (reply.isRemoteSave ? "remote " : "own ") + reply.userProgress;
  }

  const QTemporaryDir _folder;
  const std::filesystem::path _world = _folder.filePath("world.db").toStdString();
  engine::ManualClock _clock;
  // Declared last, so it goes before the clock and the folder it uses. Being optional, it can be
  // replaced by a new server in the middle of a test; emplace destroys the old one first.
  std::optional<server::GameServer> _server{std::in_place, _world, _clock};
};

TEST_F(GameServerTest, KeepsWhatItHasAnsweredWhenItIsKilled) {
  const std::string progress =
      "{\"name\":\"Kätzchen 🐈 \\u0000 \uFFFF\",\"price\":12.50}" + std::string(1, '\0');
  // The text must come back byte for byte: 12.50 may not become 12.5, the escaped zero must stay
  // an escape, and the real zero byte at the end may not cut it off.
  Save(progress);
  // What lies on the disk now is what a killed server leaves behind.
  const std::filesystem::path left = _folder.filePath("left.db").toStdString();
  // The server is still running. SQLite may hold the latest commits in the "-wal" file alone, so
  // both files are needed.
  std::filesystem::copy_file(_world, left);
  std::filesystem::copy_file(_world.string() + "-wal", left.string() + "-wal");

  _server.emplace(left, _clock);
  EXPECT_EQ(Load(), "own " + progress);
}

TEST_F(GameServerTest, OffersTheProgressThatAnotherDeviceUploaded) {
  EXPECT_EQ(Load(), "own ");
  Save("phone's first");
  EXPECT_EQ(Load("tablet"), "own ") << "a stranger";

  // As after a log-in on the tablet.
  server::Database(_world).Run("UPDATE devices SET player = ?",
                               Ask(session::calls::GetUserIdByDeviceId).userId);
  EXPECT_EQ(Load("phone"), "own phone's first");
  EXPECT_EQ(Load("tablet"), "remote phone's first");
  // The tablet has just loaded the phone's progress, so it may put its own in its place. From then
  // on the phone is the one that sees a remote save.
  Save("tablet's", "tablet");
  EXPECT_EQ(Load("tablet"), "own tablet's");
  EXPECT_EQ(Load("phone"), "remote tablet's");
  Save("phone's second");
  EXPECT_EQ(Load("phone"), "own phone's second");
}

// Its copy would take the place of what was played there.
TEST_F(GameServerTest, RefusesTheProgressOfADeviceThatDoesNotKnowWhatAnotherHasUploaded) {
  const std::string player = Ask(session::calls::GetUserIdByDeviceId).userId;
  // Now both devices belong to one player, though the tablet hasn't yet loaded anything.
  _server->World().GiveDevice("1/tablet", player);
  const auto save = [this](const std::string& progress, const std::string& device) {
    return Ask(session::calls::SaveUsersProgress, R"({"dataObject":)" + Quoted(progress) + "}", device)
        .status;
  };
  Save("phone's first");
  EXPECT_EQ(save("tablet's first", "tablet"), ErrorCode::PlayedOnAnotherDevice);
  EXPECT_EQ(Load("tablet"), "remote phone's first");
  Save("phone's second");
  // What the tablet loaded is outdated by the phone's second save, so it is refused again until it
  // loads anew.
  EXPECT_EQ(save("tablet's second", "tablet"), ErrorCode::PlayedOnAnotherDevice);
  // Loading doesn't make the progress the tablet's own: a second load still calls it remote. That
  // changes when the tablet saves.
  Load("tablet");
  EXPECT_EQ(Load("tablet"), "remote phone's second") << "it may have been killed before it took that";
  Save("tablet's third", "tablet");
  // The last upload was the tablet's own, so it needs no load in between.
  Save("tablet's fourth", "tablet");
  EXPECT_EQ(save("phone's third", "phone"), ErrorCode::PlayedOnAnotherDevice);
  EXPECT_EQ(Load("phone"), "remote tablet's fourth");
}

// Has the kind under which the server keeps its successes, but the older shape: two replies with
// no word of which device they belong to.
struct SharedSuccesses {
  static constexpr const char* Kind = "successes";
  std::vector<std::string> Replies{"{}", "{}"};
  JSON_FIELDS(Replies)
};

TEST_F(GameServerTest, TellsEachDeviceItsOwnLastSuccessesAgain) {
  const std::string player = Ask(session::calls::GetUserIdByDeviceId).userId;
  _server->World().GiveDevice("1/tablet", player);
  server::HoldingsRecord rich;
  // Enough for all fourteen purchases of this test.
  rich.Hard = 1000;
  _server->World().Save(player, rich);
  const auto buy = [this](const std::string& device) {
    EXPECT_TRUE(Ask(session::calls::BuyCat, R"({"price":250000})", device).status.IsSuccess());
  };
  buy("phone");
  for (int i = 0; i < 12; ++i) buy("tablet");
  const auto repeated = [this](const std::string& device) {
    const auto& balances = session::calls::GetMyBalancesWithRounding;
    const std::string question =
        Request(std::string(balances.Agent), std::string(balances.Name), "{}", device);
    // The first message answers the question itself; the rest are successes told again.
    return _server->Answer({{1, question}}).size() - 1;
  };
  EXPECT_EQ(repeated("phone"), 1u);
  // The tablet bought twelve times, but no more than the last ten are kept for it.
  EXPECT_EQ(repeated("tablet"), 10u);

  // In an older world nobody knows whose they are.
  _server->World().Save(player, SharedSuccesses());
  buy("phone");
  // Two without an owner and the phone's new one make 3. The tablet gets just the two, as its own
  // ten were overwritten with the record.
  EXPECT_EQ(repeated("phone"), 3u);
  EXPECT_EQ(repeated("tablet"), 2u);
}

TEST_F(GameServerTest, HasARuleForEveryCall) {
  // Filled from the catalogue, so a call that is added there without a rule fails here.
  const struct {
    const char *Agent, *Method;
  } calls[] = {
#define CALL(operation, agent, method, ...) {agent, method},
#include "net/Catalogue.inc"
  };
  for (const auto& [agent, method] : calls) {
    if (method == session::calls::ResetPassword.Name) continue;  // no screen asks for it
    // Many calls refuse empty params, and that is fine. What counts is that a rule was found to
    // refuse them.
    EXPECT_THAT(Send(Request(agent, method, "{}")).Reason, Not(HasSubstr("no rule for"))) << method;
  }
}

TEST_F(GameServerTest, LeadsThePlayerFromLocationToLocationAsFarAsTheyGo) {
  const int last = settings::Load<profile::LevelLocationsDatabase>().GetLastLocation().Id;
  for (int location = 1; location <= last; ++location) {
    // Each successful level-up leads exactly one location on. At the last one it is refused and
    // the level stays.
    EXPECT_EQ(Ask(session::calls::GetAdventureMapStats).Level, location);
    EXPECT_EQ(Ask(session::calls::AdventureMapLevelUp).status,
              location < last ? ErrorCode::Success : ErrorCode::NotAllowed);
  }
  EXPECT_EQ(Ask(session::calls::GetAdventureMapStats).Level, last);
  EXPECT_EQ(Ask(session::calls::GetAdventureMapStats, "{}", "tablet").Level, 1);
}

TEST_F(GameServerTest, ADeviceHasTheSamePlayerInEveryWorld) {
  const std::string player = Ask(session::calls::GetUserIdByDeviceId).userId;
  EXPECT_NE(player, Ask(session::calls::GetUserIdByDeviceId, "{}", "tablet").userId);
  // This world knows nothing of the old one, so the player's id has to follow from the device's.
  _server.emplace(_folder.filePath("new.db").toStdString(), _clock);
  EXPECT_EQ(player, Ask(session::calls::GetUserIdByDeviceId).userId);
}

// By a bit here and there, in each of the file's parts, and by its second half.
TEST_F(GameServerTest, GoesOnWithWhatADamagedWorldStillHolds) {
  const std::string progress(3000, 'x');
  // Forty players with 3000 bytes each spread over many pages, so that one damaged spot can't hit
  // them all.
  for (int device = 0; device < 40; ++device) Save(progress, "phone" + std::to_string(device));
  // Closing the server first makes sure that the file is complete when it is read.
  _server.reset();
  std::ifstream stream(_world, std::ios::binary);
  const std::string sound(std::istreambuf_iterator<char>(stream), {});
  ASSERT_GT(sound.size(), 100'000U);

  const auto countAfter = [&](const std::string& world) {
    const std::filesystem::path file = _folder.filePath("damaged.db").toStdString();
    // A "-wal" left from the round before would be taken for a part of the new file.
    for (const char* ending : {"", "-wal", "-shm"}) std::filesystem::remove(file.string() + ending);
    std::ofstream(file, std::ios::binary) << world;
    _server.emplace(file, _clock);
    int kept = 0;
    // A progress that was lost loads as an empty one, so every other answer counts as kept.
    for (int device = 0; device < 40; ++device) kept += Load("phone" + std::to_string(device)) != "own ";
    // It isn't enough to read the remains: the world must also take and return something new.
    Save("new");
    EXPECT_EQ(Load(), "own new");
    _server.reset();
    return kept;
  };
  EXPECT_EQ(countAfter(sound), 40);
  EXPECT_GT(countAfter(sound.substr(0, sound.size() / 2)), 0);
  // The step is 3 bytes longer than a page of 4096, so each round hits the next page a little
  // further in: byte 0 of the first, byte 3 of the second, byte 6 of the third.
  for (size_t place = 0; place < sound.size(); place += 4099) {
    std::string damaged = sound;
    // Flips a single bit.
    damaged[place] ^= 4;
    const int kept = countAfter(damaged);
    // Place 0 lies in the header by which SQLite knows its files. There it is enough that the
    // server goes on; elsewhere 30 of the 40 must survive.
    EXPECT_GE(kept, place == 0 ? 0 : 30) << place;
  }
}

TEST_F(GameServerTest, RefusesWhatItCantAnswerAndGoesOn) {
  Save("precious");
  // The last case names this player while it signs in as the phone, which must not reach the
  // stranger's progress.
  const std::string stranger = Ask(session::calls::GetUserIdByDeviceId, "{}", "tablet").userId;
  const auto save = [](const std::string& params) {
    return Request("vorn", "lobby_saveUsersProgress", params);
  };
  // Goes from text that is no JSON, through missing or wrong sign-in fields, to calls that are
  // unknown or have bad params. The reason is a part of the message that must name the trouble.
  const struct {
    std::string Text;
    ErrorCode Status;
    std::string Reason;
  } cases[] = {
      {"", ErrorCode::NoJson, "no JSON"},
      {R"({"params":{"password":"hunter2)", ErrorCode::NoJson, "no JSON"},
      {"[]", ErrorCode::JsonInvalid, "instead of"},
      {"{}", ErrorCode::NoDeviceId, "deviceId"},
      {R"({"auth":{"deviceId":"phone"}})", ErrorCode::NoAppID, "appId"},
      {R"({"auth":{"deviceId":"phone","appId":"one"}})", ErrorCode::JsonInvalid, "auth.appId"},
      {Request("vorn", "lobby_getServerTime", "{}", std::string(201, 'x')), ErrorCode::JsonInvalid, "an id"},
      {Request("vorn", "lobby_shareScore", R"({"score":")" + std::string(301, '9') + "\"}"),
       ErrorCode::JsonInvalid, "no amount"},
      {Request("vorn", "lobby_dance", "{}"), ErrorCode::UnknownError, "vorn_lobby_dance"},
      {Request("vorn", "lobby_openDoor", "{}"), ErrorCode::UnknownError, "vorn_lobby_openDoor"},
      {Request("analytics", "analytics_send", R"({"value":")" + std::string(501, 'x') + "\"}"),
       ErrorCode::NotAllowed, "500 bytes"},
      {save("{}"), ErrorCode::NoSaveData, "dataObject"},
      {save(R"({"dataObject":5})"), ErrorCode::JsonInvalid, "dataObject"},
      {save(R"({"dataObject":"mine now","userId":")" + stranger + "\"}"),
       ErrorCode::AuthenticationAndProfileWebIdNotEqual, "userId"},
  };
  std::string log;
  const auto logging = engine::Log::Listen([&](const engine::LogEntry& entry) { log += entry.Text + "\n"; });
  for (const auto& [text, status, reason] : cases) {
    // Cleared for each case, so the reason must have been logged for this very call.
    log.clear();
    const Reply reply = Send(text);
    EXPECT_EQ(reply.Status, status) << text;
    EXPECT_THAT(reply.Reason, HasSubstr(reason)) << text;
    EXPECT_THAT(log, HasSubstr(reply.Reason));
    // Broken JSON is the tempting case, as quoting the text would help to find the error but also
    // show the password.
    EXPECT_THAT(log + reply.Reason, Not(HasSubstr("hunter2")));
  }
  log.clear();
  Send(Request("vorn", std::string(100'000, 'x'), "{}"));
  EXPECT_LT(log.size(), 1000u) << "some of these would fill the disk";
  EXPECT_EQ(Load(), "own precious");
}

TEST_F(GameServerTest, SaysNothingAboutSignInData) {
  server::Database database(":memory:");
  server::Players players(database);
  server::Call call(players, "phone", 0);
  server::Rules rules(players);
  // The rule does nothing. It must be there for the call to get as far as reading its params,
  // where the number fails as a password.
  rules.Add(session::calls::Login, [](server::Call&, const net::LoginParams&, account::LoginValue&) {});
  const auto request =
      engine::json::Read<net::Request>(Request("auth", "auth_login", R"({"password":4711})"));
  try {
    rules.Answer(call, request);
    ADD_FAILURE() << "a number is no password";
  } catch (const server::Refusal& refusal) {
    EXPECT_THAT(refusal.what(), Not(HasSubstr("4711")));
  }
}

// An older server may also have gone on with a newer world, after a failed update.
TEST_F(GameServerTest, GoesOnWithAnOlderWorldThatHasAllPlayersInOneRecord) {
  using namespace session::calls;
  const std::string player = Ask(GetUserIdByDeviceId).userId;
  Ask(TournamentRegistration);
  const int tournament = Ask(GetTournamentInfo).tournamentId;
  // The racer has 3 points in the new table. The old record below has 77, and the two must add up
  // to 80.
  server::Database(_world).Run("UPDATE racers SET score = 3");
  server::HoldingsRecord has;
  has.Hard = 5;
  _server->World().Save(player, has);
  EXPECT_TRUE(Ask(BuyCat, R"({"price":500000})").status.IsSuccess());
  const std::int64_t now = _clock.UnixMilliseconds();
  constexpr std::int64_t Day = 24 * 60 * 60 * 1000;
  // Writes a record in the old way, under an empty player for the whole world. The marks in
  // capitals give way to values known only at run time. WEEK counts weeks from a Monday: day 0 of
  // Unix time was a Thursday, so the first Monday came 4 days later.
  const auto keep = [&](const std::string& kind, std::string json) {
    for (const auto& [mark, text] :
         std::map<std::string, std::string>{{"PLAYER", Quoted(player)},
                                            {"WEEK", std::to_string((now - 4 * Day) / (7 * Day))},
                                            {"POLL", std::to_string(Ask(PollHistory).polls.at(0).id)},
                                            {"RACE", std::to_string(tournament)},
                                            {"NOW", std::to_string(now)}}) {
      json = QString::fromStdString(json).replace(mark.c_str(), text.c_str()).toStdString();
    }
    server::Database(_world).Run("INSERT INTO records VALUES (?, ?, ?)", "", kind, json);
  };
  // A 2 with sixty zeros fits no built-in integer, so the score must be carried over as text or as
  // a big number.
  keep("scores", R"({"ByPlayer":{PLAYER:"2)" + std::string(60, '0') + R"("}})");
  keep("spendings",
       R"({"Periods":[{"Period":WEEK,"IsPaidOut":false,"ByPlayer":{PLAYER:512.5,"other":10000}}]})");
  keep("votes", R"({"Polls":[{"Id":POLL,"ByPlayer":{PLAYER:1,"other":0}}]})");
  keep("pools", R"({"All":[{"TournamentId":RACE,"League":0,"Founder":"other","Start":NOW,)"
                R"("Scores":{PLAYER:77,"other":99999},"Finished":0}]})");

  // The second start finds a world that is already converted. If it added the old records again,
  // the race would show 157 instead of 80.
  for (int start = 0; start < 2; ++start) {
    _server.emplace(_world, _clock);
    EXPECT_EQ(Ask(GetSoftLeaderboardStats).MyPlace.Place, 1);
    const auto spent = Ask(GetTournamentLeaderboardStats);
    EXPECT_EQ(spent.MyPlace.Place, 2);
    // 512.5 from the old record and 5 for the cat bought above.
    EXPECT_EQ(spent.MyPlace.Score, "517.5");
    // 10000 and 517.5 make 10517.5, written here as 105175 with one decimal. Others may have spent
    // more, hence no exact sum.
    EXPECT_GE(*engine::Decimal::Parse(spent.OverallSpentSum), engine::Decimal(105175, 1));
    const auto poll = Ask(PollHistory).polls.at(0);
    EXPECT_TRUE(poll.isVoted);
    EXPECT_EQ(poll.selectedOption, 1);
    EXPECT_EQ(poll.answers.at(0).percent, "50");
    const auto race = Ask(GetMyPull);
    EXPECT_EQ(race.places.at(0).userId, "other");
    EXPECT_EQ(race.myPlace.score, 80);
  }
}

// As the whole world would be after an update in which a field has another type.
TEST_F(GameServerTest, KeepsTheFirstTextOfARecordThatItCantRead) {
  server::Database database(":memory:");
  server::Players players(database);
  // In both texts Hard is an object where a number is expected, so neither can be read as
  // holdings.
  for (const char* const text : {R"({"Hard":{"Amount":1000}})", R"({"Hard":{"Amount":6}})"}) {
    database.Run("REPLACE INTO records VALUES (?, ?, ?)", "mia", "holdings", text);
    // Saving puts readable holdings over the text, so by then the old one must have been set
    // aside.
    players.Save("mia", players.Load<server::HoldingsRecord>("mia"));
  }
  const auto kept = database.Run("SELECT json FROM records WHERE kind = ?", "holdings.unreadable");
  // One row for two unreadable texts: the second, with its 6, may not push out the first.
  ASSERT_EQ(kept.size(), 1u);
  EXPECT_THAT(server::Database::Text(kept[0], 0), HasSubstr("1000"));
}

// The disk may fill up at any call. Then nobody whose change went with it may hear of success.
TEST_F(GameServerTest, TakesBackAllSuccessesOfATurnThatCouldNotBeKept) {
  Save("old");
  const auto save = [](const std::string& device) {
    return Request("vorn", "lobby_saveUsersProgress", R"({"dataObject":"new"})", device);
  };
  const auto statuses = [&] {
    std::vector<bool> fine;
    // Three connections in one turn, with the device that will fail in the middle, so there is a
    // success before it and one after.
    for (const auto& answer : _server->Answer({{1, save("phone")}, {2, save("full")}, {3, save("tablet")}})) {
      fine.push_back(Read(answer.Text).Status.IsSuccess());
    }
    return fine;
  };
  // Makes SQLite itself fail when the middle device's record is written. The word passed in
  // decides how much is undone.
  const auto fail = [&](const std::string& how) {
    server::Database(_world).Run(
        ("CREATE TRIGGER full BEFORE INSERT ON records WHEN instr(new.json, x'66756c6c')"
         " BEGIN SELECT RAISE(" +
         how + ", 'the disk is full'); END")
            .c_str());
  };

  // ROLLBACK ends the whole transaction, so the phone's save is lost too, though it went well
  // before.
  fail("ROLLBACK");
  EXPECT_THAT(statuses(), ElementsAre(false, false, false));
  EXPECT_EQ(Load(), "own old");
  server::Database(_world).Run("DROP TRIGGER full");

  // FAIL stops one statement and leaves the transaction open, so the two others can still be kept.
  fail("FAIL");
  EXPECT_THAT(statuses(), ElementsAre(true, false, true)) << "one call's own trouble";
  EXPECT_EQ(Load(), "own new");
}

TEST_F(GameServerTest, GoesOnWhenTheFirstCallsOfADeviceCouldNotBeKept) {
  _server->Open(1);
  // The first trigger stays when the second is made, so the second round fails with both in place.
  for (const char* table : {"records", "devices"}) {
    server::Database(_world).Run((std::string("CREATE TRIGGER full_") + table + " BEFORE INSERT ON " + table +
                                  " BEGIN SELECT RAISE(ROLLBACK, 'the disk is full'); END")
                                     .c_str());
    EXPECT_FALSE(Ask(session::calls::SaveUsersProgress, R"({"dataObject":"cats"})").status.IsSuccess());
  }
  // Nothing is left to tell the connection about a device whose first calls were undone.
  EXPECT_THAT(_server->Watch(), ElementsAre());
}

TEST_F(GameServerTest, TellsWhatThePlayerHasWhenASaleCouldNotBeKept) {
  _server->Open(1);
  Save("cats");
  server::Database(_world).Run(
      "CREATE TRIGGER full BEFORE INSERT ON records"
      " BEGIN SELECT RAISE(ROLLBACK, 'the disk is full'); END");
  std::vector<std::string> told;
  for (const auto& message : _server->Book({"7", 1, "phone", "hangarcats.gems.1"})) {
    // The sale itself can't be written, so the device hears of no success, just its balances and
    // user info as they are.
    told.push_back(Read(message.Text).Key);
  }
  EXPECT_THAT(
      told, ElementsAre(session::calls::GetMyBalancesWithRounding.Key(), session::calls::GetUserInfo.Key()));
}

TEST_F(GameServerTest, DoesWhatATestTellsIt) {
  ScriptedServer server(":memory:", _clock);
  std::vector<std::string> heard;
  std::int64_t time = 0;
  const int connection = server.Open({[&](const std::string& text) {
                                        const Reply reply = Read(text);
                                        time = reply.Value.Get<std::int64_t>("Time");
                                        heard.push_back(reply.Key + " " + reply.Status.ToString());
                                      },
                                      [&] { heard.push_back("lost"); }});
  // Returns what arrived during this one call; older messages are cleared first.
  const auto ask = [&](const std::string& method) {
    heard.clear();
    server.Handle(connection, Request("vorn", method, R"({"dataObject":"cats"})"));
    return heard;
  };

  server.Refuse(session::calls::GetServerTime, ErrorCode::NotAllowed);
  // A refusal holds for one call: the next one succeeds again.
  EXPECT_THAT(ask("lobby_getServerTime"), ElementsAre("vorn_lobby_getServerTime 77"));
  EXPECT_THAT(ask("lobby_getServerTime"), ElementsAre("vorn_lobby_getServerTime 0"));
  server.SetTime(5000);
  _clock.Advance(2);
  ask("lobby_getServerTime");
  // The time that was set goes on with the clock: 5000 ms and 2 seconds make 7000.
  EXPECT_EQ(time, 7000);
  server.Lose(session::calls::GetServerTime);
  EXPECT_THAT(ask("lobby_getServerTime"), ElementsAre());
  server.Delay(session::calls::SaveUsersProgress);
  // The call has been received, but its answer waits for SendDelayed.
  EXPECT_THAT(ask("lobby_saveUsersProgress"), ElementsAre());
  server.SendDelayed();
  EXPECT_THAT(heard, ElementsAre("vorn_lobby_saveUsersProgress 0"));
  server.Push(session::calls::StreakReward, {});
  EXPECT_EQ(heard.back(), "vorn_lobby_streakReward 0");
  EXPECT_EQ(server.Received(session::calls::SaveUsersProgress).at(0).dataObject, "cats");
  server.HangUp();
  EXPECT_EQ(heard.back(), "lost");
  // After the hang-up the connection gets no more answers.
  EXPECT_THAT(ask("lobby_getServerTime"), ElementsAre());
}

}  // namespace
