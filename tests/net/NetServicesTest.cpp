/*
 * Checks the services around the network one by one: the listener for first replies, the configs
 * from the server, the status request and the log sender. Each test builds its own objects, feeds
 * in a signal, a text or an HTTP reply, and looks at what was called, stored or sent. The HTTP
 * client they share replies within the call, so results can be checked straight away without a
 * frame loop.
 */
#include <gmock/gmock.h>
#include <gtest/gtest.h>

#include "engine/RecordingDevice.h"
#include "features/account/AccountSignals.h"
#include "net/LogglyService.h"
#include "net/MessageListener.h"
#include "net/NetRequestService.h"
#include "net/NetSettings.h"
#include "net/RemoteConfigs.h"
#include "session/server/DepositLimitConfigStrategy.h"
#include "session/server/GroupTournamentLeaguesConfigStrategy.h"
#include "settings/GameSettingsDatabase.h"
#include "tests/net/RecordingWebSockets.h"

using testing::ElementsAre;

namespace {

TEST(MessageListenerTest, TellsTheFirstReplyAfterEachInit) {
  engine::SignalBus bus;
  bus.Declare<account::SignalUserInfo, net::SignalRequestEnded>();
  RecordingWebSockets sockets;
  // The function tells the listener which request to send; the signal type tells it which reply to
  // wait for.
  net::MessageListener<account::SignalUserInfo> listener([](net::IWebSockets& s) { s.GetUserInfo(); }, bus,
                                                         sockets);
  std::vector<bool> told;
  const auto reply = [&](net::ErrorCode status) {
    account::SignalUserInfo signal;
    signal.Value.status = status;
    bus.Fire(signal);
  };

  listener.Init([&](bool isSuccess) { told.push_back(isSuccess); });
  // The second call replaces the first one's callback, so a single reply is told once, not twice.
  listener.Init([&](bool isSuccess) { told.push_back(isSuccess); });  // the start began anew meanwhile
  listener.SendRequest();
  EXPECT_EQ(sockets.Sent.size(), 1u);
  reply(net::ErrorCode::NoUser);
  // The refusal before has used up the callback, so this success isn't told until the listener is
  // initialised again.
  reply(net::ErrorCode::Success);
  EXPECT_THAT(told, ElementsAre(false));
  listener.Init([&](bool isSuccess) { told.push_back(isSuccess); });
  reply(net::ErrorCode::Success);
  EXPECT_THAT(told, ElementsAre(false, true));
}

TEST(RemoteConfigsServiceTest, ReplacesWhatTheServerSendsAndLeavesTheRest) {
  settings::GameSettingsDatabase game{{.MinimumNickSize = 3, .GameAdKey = 9}};
  net::ServerSettingDatabase server;
  net::RemoteConfig gameConfig(net::EConfigType::GameSettings, game);
  net::RemoteConfig serverConfig(net::EConfigType::Nuvel, server);
  net::RemoteConfigsService service({&gameConfig, &serverConfig});

  // No configs are included, so the frequency changes and the game settings keep their 3.
  service.Store({.ProgressSaveFrequency = 60});
  service.Apply();
  EXPECT_EQ(server.Setting.ProgressSaveFrequency, 60);
  EXPECT_EQ(game.GameSetting.MinimumNickSize, 3);

  const int id = static_cast<int>(net::EConfigType::GameSettings);
  // Two texts for the same config: the later one wins.
  service.Store({.Configs = {{id, R"({"setting":{"MinimumNickSize":4}})"},
                             {id, R"({"setting":{"MinimumNickSize":5}})"}}});
  service.Apply();
  EXPECT_EQ(game.GameSetting.MinimumNickSize, 5);
  // The setting is replaced as a whole, so a field the text leaves out falls from 9 to its
  // default.
  EXPECT_EQ(game.GameSetting.GameAdKey, 0);  // not in the text

  // The last text has a good 7 before a value of the wrong type. The 5 must stay, so a text is
  // taken completely or not at all.
  for (const char* broken : {"", "{", R"({"setting":{"MinimumNickSize":7,"GameAdKey":"x"}})"}) {
    service.Store({.Configs = {{id, broken}}});
    service.Apply();
    EXPECT_EQ(game.GameSetting.MinimumNickSize, 5) << broken;
  }
}

// Goes first in the list below, to show that one failing strategy doesn't keep the others from
// their lists.
struct BrokenStrategy : session::IConfigStrategy {
  void ProcessConfig(const session::ConfigListValue&) override { throw std::runtime_error("broken"); }
};

TEST(ConfigServiceTest, MakesEntitiesOfTheListsOnce) {
  engine::SignalBus bus;
  bus.Declare<net::SignalOnGetConfig>();
  wallet::DepositContext deposit;
  tournaments::GroupTournamentLeagueContext leagues;
  BrokenStrategy broken;
  session::DepositLimitConfigStrategy limitStrategy(deposit);
  session::GroupTournamentLeaguesConfigStrategy leagueStrategy(leagues);
  session::ConfigService service(bus, {&broken, &limitStrategy, &leagueStrategy});
  service.Initialize();
  const auto reply = [&](const std::string& config, net::ErrorCode status = net::ErrorCode::Success) {
    net::SignalOnGetConfig signal;
    signal.Value.config = config;
    signal.Value.status = status;
    bus.Fire(signal);
  };

  // Of the two deposit limits the first one counts: one entity is made, with 99.50 and not 1 as
  // its upper limit.
  const std::string lists = R"({
    "DepositLimits": [{"lowerLimit": 0.5, "upperLimit": 99.50, "maxIntegerCharactersAmount": 6}, {"upperLimit": 1}],
    "PullTournaments": [{"league": 2, "upgradePlace": 10, "rewards": [{"place": 1, "items": [{"rewardAmount": 5}]}]}]
  })";
  // Neither an empty list nor a failed reply makes an entity, and neither uses up the one time
  // that the lists are taken.
  reply(R"({"DepositLimits": []})");
  reply(lists, net::ErrorCode::NoUser);
  EXPECT_EQ(deposit.Count(), 0);
  reply(lists);
  // Repeating the reply must not add a second entity to either context.
  reply(lists);  // after a restart
  ASSERT_EQ(deposit.Count(), 1);
  EXPECT_EQ(deposit.UpperLimit().Value.ToString(), "99.50");
  ASSERT_EQ(leagues.Count(), 1);
  const auto* gold = leagues.GetEntityWithLeagueId(tournaments::EGroupTournamentLeagueType::Gold);
  EXPECT_EQ(gold->UpwardPlace().Value, 10);
  EXPECT_EQ(gold->Rewards().Value.at(1).front().rewardAmount, 5);
}

// Answers at once.
struct FakeHttp : engine::IHttpClient {
  engine::Subscription Send(engine::HttpRequest request,
                            std::function<void(const engine::HttpReply&)> done) override {
    Urls.push_back(request.Url);
    // Calls back before returning, so the reply has to be set before the request is made.
    done(Reply);
    return {};
  }
  void SendAndForget(engine::HttpRequest request) override { Sent.push_back(std::move(request)); }

  engine::HttpReply Reply;
  std::vector<std::string> Urls;
  std::vector<engine::HttpRequest> Sent;
};

TEST(NetRequestServiceTest, OnlyAServerThatSaysSoIsBeingWorkedOn) {
  FakeHttp http;
  engine::RecordingDevice device;
  const net::ConnectionSettingsDatabase settings{.AppId = 11,
                                                 .StatusServerDomains = {"https://status.example/"}};
  net::NetRequestService service(http, device, settings, nullptr);
  const auto isWorkedOn = [&](engine::HttpReply reply) {
    http.Reply = std::move(reply);
    // Stays false if no callback comes, so a false below covers both a denial and silence.
    bool result = false;
    const auto subscription =
        service.GetServerStatus([&](bool isTechnicalWorks) { result = isTechnicalWorks; });
    return result;
  };
  EXPECT_TRUE(isWorkedOn({200, R"({"isTechnicalWorks": true})"}));
  EXPECT_EQ(http.Urls.front(), "https://status.example/11");
  EXPECT_FALSE(isWorkedOn({200, R"({"isTechnicalWorks": false})"}));
  EXPECT_FALSE(isWorkedOn({200, "<html>"}));
  // The body says yes, but with a status of 503 it doesn't count.
  EXPECT_FALSE(isWorkedOn({503, R"({"isTechnicalWorks": true})"}));
  EXPECT_FALSE(isWorkedOn({0, "", "no answer"}));
}

TEST(NetRequestServiceTest, AServerOnThisMachineNeedsNoNetwork) {
  FakeHttp http;
  engine::RecordingDevice device;
  device.GivenReachability = engine::EReachability::None;
  net::ConnectionSettingsDatabase settings{.MainDomains = {"wss://game.example"}};
  net::NetRequestService service(http, device, settings, nullptr);
  EXPECT_FALSE(service.IsOnline());
  // The service was built before this change and follows it, so it reads the domain when asked. A
  // loopback address counts as online though the device reports no network.
  settings.MainDomains.prodDomain = "ws://127.0.0.1:4000";
  EXPECT_TRUE(service.IsOnline());
}

TEST(LogglyServiceTest, SendsTheMainThreadsLinesUnlessTheirKindIsBlocked) {
  FakeHttp http;
  engine::RecordingDevice device;
  device.GivenFacts.System = "Linux";
  // Blocks the plain info lines; warnings and asserts still go out.
  const net::LogglySetting setting{.Host = "https://logs.example", .Token = "abc", .BlockLog = true};
  net::LogglyService service(setting, device, http);
  service.Initialize();
  engine::Log::Info("blocked");
  engine::Log::Warning("low on coins");
  // Joined at once, so the line has been written before the count is checked. It must not be among
  // the two sent.
  std::thread([] { engine::Log::Warning("from elsewhere"); }).join();
  engine::Log::Write(engine::ELogType::Assert, "never blocked");

  ASSERT_EQ(http.Sent.size(), 2u);
  // The token is part of the path, between "inputs" and "tag".
  EXPECT_EQ(http.Sent[0].Url, "https://logs.example/inputs/abc/tag/http");
  const auto line = engine::json::Read<net::LogModel>(*http.Sent[0].Body);
  EXPECT_EQ(line.message, "low on coins");
  EXPECT_EQ(line.logType, "Warning");
  EXPECT_EQ(line.os, "Linux");
  EXPECT_EQ(line.batteryLevel, "-1");
  EXPECT_EQ(line.networkType, "LocalData");
}

}  // namespace
