/*
 * Tests the rules of joining, counting, sending and saving without a window. The test server only
 * records requests, so the tests give the answers themselves: Info and Pool fire what the server
 * would tell, and End closes the latest request as done, refused or lost. The project is started
 * in the constructor and already knows tournament 1, while the game starts later, in Begin or
 * Start. A test can therefore put saved data, a registration or a pool in place before the game
 * sees them.
 */
#include "core/LifecycleSignals.h"
#include "features/notifications/NotificationSignals.h"
#include "features/tournaments/ITournamentController.h"
#include "features/tournaments/TournamentBindings.h"
#include "features/tournaments/inside/TournamentAlerts.h"
#include "features/tournaments/inside/TournamentEventsService.h"
#include "features/tournaments/inside/TournamentSystems.h"
#include "tests/features/FeatureTest.h"

namespace {

using namespace tournaments;

// The rules behind the window: a tournament that takes five merges to join, and a pool of three.
class TournamentTest : public FeatureTest {
 protected:
  // The project starts here, so that its signals can be fired before the game runs. The merge,
  // unlock, pause and restart signals come from other features and have to be declared by hand.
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
  // The tournament ends at one hour of network time, and points go out every 30 seconds. The
  // registration carries the number of this game, as one from another edition would not be this
  // player's race here.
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
  std::ptrdiff_t Asked(const char* method) {
    return std::count_if(Server.Sent.begin(), Server.Sent.end(), [method](const std::string& request) {
      return request.find(method) != std::string::npos;
    });
  }
  std::ptrdiff_t Registrations() { return Asked("lobby_registration"); }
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
  // The fifth merge asks and the sixth must not ask again while the first question is open.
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
  // Nine merges came before the unlocking and nine during a boss fight. These four are one short
  // of the five needed, so a single one counted by mistake would complete them.
  Merge(4, 4);
  EXPECT_FALSE(Contexts.GroupTournament.ActiveTournamentEntity()->IsRegistered());
}

// Whatever becomes of a sending, each merge reaches the server once.
TEST_F(TournamentTest, MergesAreSentByUnitLevelAndCountOnce) {
  const std::string four = R"({"units":[{"level":4,"count":3},{"level":7,"count":1}]})";
  Info(1, true);
  // The score of 10 is what later pools are compared with, to find out what the server has
  // received.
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
  // Nobody knows whether this one arrived. The game has to keep the merge and decide by the score:
  // 10 and the four that were confirmed make 14, so 14 means that it didn't arrive and it is sent
  // again.
  End(net::ErrorCode::UnknownError, true);
  Info(1, true);
  Pool(14);
  EXPECT_EQ(Send(), R"({"units":[{"level":5,"count":1}]})") << "the server has only the first four";
  End(net::ErrorCode::UnknownError, true);
  Info(1, true);
  // 15 is one more than the confirmed 14, so the merge did arrive, and sending it again would
  // count it twice.
  Pool(15);
  EXPECT_EQ(Send(), "") << "only the answer was lost";
}

TEST_F(TournamentTest, WhatGotNoAnswerIsAskedAgain) {
  Info(1, true);
  Pool();
  Begin();
  Merge();
  Send();
  End(net::ErrorCode::UnknownError, true);
  // After the loss the game asks for the tournament instead of sending again at once. That
  // question is lost too, and it has to be repeated after each wait.
  for (int asked = 1; asked <= 3; ++asked) {
    EXPECT_EQ(Asked("lobby_getTournamentInfo"), asked);
    End(net::ErrorCode::UnknownError, true);
    Wait(120);
  }
  Info(1, true);
  // The score is still 10, so the merge never arrived and may go out again.
  Pool();
  EXPECT_EQ(Send(), R"({"units":[{"level":4,"count":1}]})");
}

TEST_F(TournamentTest, MergesSurviveAKill) {
  const char* const units = R"({"units":[{"level":4,"count":3}]})";
  auto& data = Project.Get<core::IDataService>();
  // What a killed game leaves behind: the tournament, the merges not yet sent and the seconds
  // until the next sending. The id has to match the tournament that Info announces, or the merges
  // are dropped.
  data.SetInt("tournament.tournamentId", 1);
  data.SetString("tournament.events.data", units);
  data.SetInt("tournament.tournament.interval", 20);
  Info(1, true);
  Pool();
  Begin();
  // The saved 20 seconds are used and not the 30 that a fresh wait would take.
  EXPECT_EQ(Contexts.GroupTournament.EventSendingIntervalEntity()->Timer().Seconds,
            Project.Get<ManualTime>().NetworkTimeS().Value() + 20)
      << "the wait goes on, too";
  Fire(core::SignalApplicationPause{true});
  Fire(core::SignalApplicationPause{false});
  EXPECT_EQ(data.GetString("tournament.events.data"), units) << "until they are sent";
  EXPECT_EQ(Send(), units);
  // Sent merges must leave the storage as well, or the next start would send them again.
  EXPECT_FALSE(data.Has("tournament.events.data"));
}

TEST_F(TournamentTest, MergesOfAFormerTournamentAreForgotten) {
  auto& data = Project.Get<core::IDataService>();
  data.SetInt("tournament.tournamentId", 1);
  data.SetString("tournament.events.data", R"({"units":[{"level":4,"count":3}]})");
  data.SetInt("tournament.tournament.interval", 20);
  // The saved merges belong to tournament 1, and with 2 running they would be points in the wrong
  // race. The saved id goes along with them.
  Info(2, true);
  Pool();
  Begin();
  EXPECT_EQ(Send(), "");
  EXPECT_FALSE(data.Has("tournament.tournamentId"));
}

// Three clocks that run out at once: each has a frame of its own.
TEST_F(TournamentTest, TheLastPointsGoOutAsTheTournamentEnds) {
  // The systems need a window to talk to, and this one ignores whatever it is told. One object
  // fills both roles.
  struct Screen : ITournamentController, IGroupTournamentTabHandler {
    void SetTournamentType(ETournamentConditionType) override {}
    void OnCurrentLeagueChanged(std::optional<EGroupTournamentLeagueType>) override {}
    void SetPoolActivity(bool) override {}
    void SetCrossGameStatus(int) override {}
    void CreatePlaces(const std::vector<GroupTournamentEntity*>&) override {}
    void SwitchUserPlaceActive(bool) override {}
    void RelinkUserPlaceView(GroupTournamentEntity&) override {}
    void RemovePlace(int) override {}
  } screen;
  Game.BindInstance<ITournamentController>(screen);
  Game.BindInstance<IGroupTournamentTabHandler>(screen);
  Game.Signals().Declare<notifications::SignalNotificationCancel>();
  BindTournamentSystems(Game);
  Info(1, true);
  Pool();
  Begin();
  Merge(4, 3);
  Frame();
  const size_t before = Server.Sent.size();
  // Far beyond the end at 3600 seconds and the sending interval of 30, so both are due in the same
  // moment.
  Project.Get<ManualTime>().NetworkTimeS().Set(10000);
  for (int i = 0; i < 4; ++i) Frame();
  ASSERT_EQ(Server.Sent.size(), before + 2);
  // Joined into one text because the order of the two requests doesn't matter, just that neither
  // is left out.
  const std::string both = Server.Sent[before] + Server.Sent[before + 1];
  EXPECT_THAT(both, testing::HasSubstr("lobby_getTournamentInfo"));
  EXPECT_THAT(both, testing::HasSubstr("lobby_addPoints"));
}

// What a player who leaves is told later.
TEST_F(TournamentTest, AlertsFollowThePlaceInTheLeague) {
  using enum EGroupTournamentLeagueType;
  Game.Signals()
      .Declare<
          notifications::SignalTournamentStartNotification, notifications::SignalTournamentEndNotification,
          notifications::SignalTournamentInactivityNotification,
          notifications::SignalTournamentActivityNotification, notifications::SignalNotificationCancel>();
  settings::BindAssets<notifications::NotificationSettingsDatabase>(Game);
  Game.Bind<TournamentAlerts>();
  // Collects a word for each signal, so one comparison shows which alerts were fired, in which
  // order and how often.
  std::string told;
  On<notifications::SignalTournamentStartNotification>([&] { told += "start "; });
  On<notifications::SignalTournamentEndNotification>([&] { told += "end "; });
  On<notifications::SignalTournamentInactivityNotification>([&] { told += "back "; });
  On<notifications::SignalTournamentActivityNotification>([&] { told += "rise "; });
  Start();
  Fire(core::SignalApplicationPause{true});
  EXPECT_EQ(told, "") << "he can't take part yet";
  Fire(ui::SignalContentUnlocked{{.Key = ui::EGameContentType::Tournament}});
  Fire(core::SignalApplicationPause{true});
  EXPECT_EQ(told, "end start ");

  // With 3 as the last place that rises and 8 as the last that stays, place 5 in Silver can still
  // be urged upwards. Place 2 is rising already, and place 9 is about to fall. Bronze can't fall,
  // so place 9 gets the call there, and Diamond has nowhere to rise to. With 12 hours left, only
  // the end is announced.
  struct {
    EGroupTournamentLeagueType League;
    int Place;
    int HoursLeft;
    const char* Told;
  } const cases[] = {{Silver, 2, 20, "end back "},  {Silver, 5, 20, "end back rise "},
                     {Silver, 9, 20, "end back "},  {Bronze, 9, 20, "end back rise "},
                     {Diamond, 5, 20, "end back "}, {Silver, 5, 12, "end "}};
  for (const auto& one : cases) {
    GroupTournamentLeagueContext& leagues = Contexts.GroupTournamentLeague;
    // Each case builds its league and tournament from nothing, so that no entity of the former
    // case answers for it.
    leagues.Reset();
    leagues.CreateEntity()
        .AddLeagueId(one.League)
        .AddUpwardPlace(3)
        .AddDowngradePlace(8)
        .IsCurrentLeague(true);
    Contexts.GroupTournament.Reset();
    GroupTournamentEntity& tournament = Contexts.GroupTournament.CreateEntity();
    tournament.IsActiveTournament(true).IsRegistered(true).IsPoolStarted(true).AddTournamentId(1);
    tournament.AddTimerTimeLeft(one.HoursLeft * 3600);
    Contexts.GroupTournament.CreateEntity().AddPlace(one.Place).IsUserPlace(true);
    // The reset took the entity of the sending interval along, so it is made again before the
    // pause.
    UpdateEventInterval(Contexts.GroupTournament, 30);
    told.clear();
    Fire(core::SignalApplicationPause{true});
    EXPECT_EQ(told, one.Told) << engine::EnumName(one.League) << ", place " << one.Place;
  }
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
  // Just the player's own row, now first. The row at place 1 takes over his score and becomes his,
  // and the three rows stay three.
  pool.Value.places = {{1, 200, "7", "Me"}};
  Fire(pool);
  EXPECT_EQ(context.UserPlaceEntity()->Place().Value, 1);
  EXPECT_EQ(context.GetEntityWithPlace(1)->Score().Value, 200);
  EXPECT_EQ(GetAllPlaces(context).Count(), 3) << "the others keep what they had";

  Info(2);
  EXPECT_FALSE(context.IsPoolStarted());
  Info(2, true);
  // No frame has passed since the change of tournament, so the old rows are still there to be used
  // again.
  Pool(0);
  Frame();
  EXPECT_EQ(GetAllPlaces(context).Count(), 3) << "rows that come back in the same frame stay";
  Info(3);
  // Rows are removed when the frame runs. This time no pool has claimed them before that, so none
  // is left.
  Frame();
  EXPECT_EQ(GetAllPlaces(context).Count(), 0);
}

}  // namespace
