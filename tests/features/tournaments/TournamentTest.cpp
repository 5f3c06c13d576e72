#include "core/LifecycleSignals.h"
#include "features/notifications/NotificationSignals.h"
#include "features/tournaments/TournamentBindings.h"
#include "features/tournaments/inside/TournamentAlerts.h"
#include "features/tournaments/inside/TournamentEventsService.h"
#include "tests/features/FeatureTest.h"

namespace {

using namespace tournaments;

// The rules behind the window: a tournament that takes five merges to join, and a pool of three.
class TournamentTest : public FeatureTest {
 protected:
  TournamentTest() {
    BindTournamentsProject(Project);
    Game.Signals()
        .Declare<board::SignalMergeUnit, ui::SignalContentUnlocked, core::SignalApplicationPause,
                 core::SignalApplicationRestart>();
    Game.Bind<TournamentEventsService>().As<ITournamentEventsService>();
    Project.Start();
    Info(1);
  }
  void Begin() {
    Start();
    Fire(ui::SignalContentUnlocked{{.Key = ui::EGameContentType::Tournament}});
  }
  void Info(int id, bool isRegistered = false) {
    SignalOnGetTournamentInfo info;
    info.Value.tournamentId = id;
    info.Value.nexUpdateDateMs = 3600000;
    info.Value.eventSendingInterval = 30;
    info.Value.conditionCount = 5;
    info.Value.isRegistered = isRegistered;
    info.Value.registeredAppId = Server.AppId();
    Project.Signals().Fire(info);
  }
  // The player is second with this score.
  void Pool(std::int64_t score = 10) {
    SignalOnGetMyPull pool;
    pool.Value.isPullStarted = true;
    pool.Value.leagueType = EGroupTournamentLeagueType::Silver;
    pool.Value.myPlace.place = 2;
    pool.Value.places = {{1, 99, "a", "Anna"}, {2, score, "7", "Me"}, {3, 1, "c", "Carl"}};
    Project.Signals().Fire(pool);
  }
  void Merge(int level = 4, int count = 1) {
    for (int i = 0; i < count; ++i) Fire(board::SignalMergeUnit{level});
  }
  std::ptrdiff_t Registrations() {
    return std::count_if(Server.Sent.begin(), Server.Sent.end(), [](const std::string& request) {
      return request.find("lobby_registration") != std::string::npos;
    });
  }
  // What the last request came to.
  void End(net::ErrorCode status, bool isLost = false) {
    Fire(net::SignalRequestEnded{std::to_string(Server.Sent.size()), status, isLost});
  }
  // Sends, and returns the merges by unit level that went out.
  std::string Send() {
    const size_t before = Server.Sent.size();
    Game.Get<ITournamentEventsService>().AddPoints();
    Frame();
    if (Server.Sent.size() == before) return "";
    const std::string& text = Server.Sent.back();
    const std::string params = text.substr(text.find(' ') + 1);
    return engine::json::Read<net::AddScoreParams>(params).data;
  }
};

TEST_F(TournamentTest, TheFifthMergeRegistersOnce) {
  Begin();
  Merge(4, 4);
  EXPECT_EQ(Registrations(), 0);
  Merge(4, 2);
  EXPECT_EQ(Registrations(), 1);
  End(net::ErrorCode::UnknownError);
  Merge();
  EXPECT_EQ(Registrations(), 2) << "it was refused, so the next merge tries again";
  End(net::ErrorCode::Success);
  Merge();
  EXPECT_EQ(Registrations(), 2);
}

TEST_F(TournamentTest, OnlyMergesOnTheBoardCount) {
  Start();
  Merge(4, 9);
  Fire(ui::SignalContentUnlocked{{.Key = ui::EGameContentType::Tournament}});
  Contexts.Game.ReplaceGameState(board::EGameState::BossFight);
  Merge(4, 9);
  Contexts.Game.ReplaceGameState(board::EGameState::Game);
  Merge(4, 4);
  EXPECT_FALSE(Contexts.GroupTournament.ActiveTournamentEntity()->IsRegistered());
}

// Whatever becomes of a sending, each merge reaches the server once.
TEST_F(TournamentTest, MergesAreSentByUnitLevelAndCountOnce) {
  const std::string four = R"({"units":[{"level":4,"count":3},{"level":7,"count":1}]})";
  Info(1, true);
  Pool(10);
  Begin();
  Merge(4, 3);
  Merge(7);
  EXPECT_EQ(Send(), four);
  Merge(5);
  EXPECT_EQ(Send(), "") << "the first ones have no answer yet";
  End(net::ErrorCode::Success);
  EXPECT_EQ(Send(), R"({"units":[{"level":5,"count":1}]})");

  End(net::ErrorCode::UnknownError);
  EXPECT_EQ(Send(), R"({"units":[{"level":5,"count":1}]})") << "it was refused";
  End(net::ErrorCode::UnknownError, true);
  Info(1, true);
  Pool(14);
  EXPECT_EQ(Send(), R"({"units":[{"level":5,"count":1}]})") << "the server has only the first four";
  End(net::ErrorCode::UnknownError, true);
  Info(1, true);
  Pool(15);
  EXPECT_EQ(Send(), "") << "only the answer was lost";
}

TEST_F(TournamentTest, MergesSurviveAKillButNotTheirTournament) {
  Info(1, true);
  Pool();
  Begin();
  Merge(4, 3);
  Fire(core::SignalApplicationPause{true});
  Fire(core::SignalApplicationPause{false});
  EXPECT_EQ(Send(), R"({"units":[{"level":4,"count":3}]})");
  End(net::ErrorCode::Success);
  Merge(4, 3);
  Fire(core::SignalApplicationRestart{});
  Info(2, true);
  Fire(core::SignalApplicationPause{false});
  EXPECT_EQ(Send(), R"({"units":[{"level":4,"count":0}]})") << "those were for another one";
}

TEST_F(TournamentTest, RowsFollowThePoolAndGoWithIt) {
  Info(1, true);
  Pool(10);
  Begin();
  GroupTournamentContext& context = Contexts.GroupTournament;
  EXPECT_EQ(context.UserPlaceEntity()->Place().Value, 2);
  SignalOnGetMyPull pool;
  pool.Value.isPullStarted = true;
  pool.Value.myPlace.place = 1;
  pool.Value.places = {{1, 200, "7", "Me"}};
  Fire(pool);
  EXPECT_EQ(context.UserPlaceEntity()->Place().Value, 1);
  EXPECT_EQ(context.GetEntityWithPlace(1)->Score().Value, 200);
  EXPECT_EQ(GetAllPlaces(context).Count(), 3) << "the others keep what they had";

  Info(2);
  EXPECT_FALSE(context.IsPoolStarted());
  Info(2, true);
  Pool(0);
  Frame();
  EXPECT_EQ(GetAllPlaces(context).Count(), 3) << "rows that come back in the same frame stay";
  Info(3);
  Frame();
  EXPECT_EQ(GetAllPlaces(context).Count(), 0);
}

}  // namespace
