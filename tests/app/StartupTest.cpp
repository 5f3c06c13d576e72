/*
 * Runs the start of the game from the splash to the home screen and disturbs it on the way:
 * refused connections, cuts, lost answers, a full disk, incomplete tables. A driver made with
 * GameDriver::Begun is still at the splash, so a test can change versions, handlers or the server
 * before the start reaches them. The other tests begin in play and start over through the scene
 * loading service or the driver. How far a start has come is read from the log or from the current
 * processor, whose progress is 1 when it is done.
 */
#include <gmock/gmock.h>

#include <QTemporaryDir>

#include "core/IDataService.h"
#include "core/PreferenceKeys.h"
#include "core/StartupSignals.h"
#include "engine/EnumNames.h"
#include "engine/RecordingDevice.h"
#include "net/ConnectionSettingsDatabase.h"
#include "net/NetSettings.h"
#include "net/NetSignals.h"
#include "net/RemoteConfigs.h"
#include "session/server/Catalogue.h"
#include "session/startup/ISceneLoadingService.h"
#include "tests/GameDriver.h"
#include "tests/ui/Readable.h"

namespace {

using testing::ElementsAre;
using testing::ElementsAreArray;
using testing::IsEmpty;

// Picks the log lines that begin with the processor's mark and keeps what follows it, in the order
// they were logged. It depends on the exact wording: if the mark changes in the log, the list is
// empty.
std::vector<std::string> Steps(const GameDriver& game) {
  const std::string mark = "[LoadingProcessor] Do process: ";
  std::vector<std::string> steps;
  for (const std::string& line : game.Log()) {
    if (line.starts_with(mark)) steps.push_back(line.substr(mark.size()));
  }
  return steps;
}

const std::vector<std::string> loadScene = {"UpdateLoadingTextProcess", "SceneLoadingProcess",
                                            "RunContextProcess"};
// Order and repetitions count, since the whole list is compared. These 26 steps follow the three
// of loadScene, which gives the 29 that the progress bar is divided by.
const std::vector<std::string> start = {
    "UpdateLoadingTextProcess",
    "CheckInternetConnectionProcess",
    "CheckServerStatusProcess",
    "WebsocketsApiInitializationProcess",
    "CheckClientVersionProcess",
    "RetrieveUserIdProcess",
    "CheckPrivacyPolicyProcess",
    "SyncTimeProcess",
    "LoadSaveProcess",
    "LoadingApplicationSettingProcess",
    "UpdateConfigsProcess",
    "UpdateDataProcess",
    "UpdateDataProcess",
    "UpdateLoadingTextProcess",
    "LoadTournamentInfoProcess",
    "CheckReferrerIdProcess",
    "LoadingBingoProcess",
    "CardProgressRecoveryProcess",
    "LootboxProgressRecoveryProcess",
    "InitializeAfterGameLoadServicesProcess",
    "UpdateLoadingTextProcess",
    "SceneLoadingProcess",
    "UpdateLoadingTextProcess",
    "SceneUnloadProcess",
    "RunContextProcess",
    "UnpauseGameProcess",
};

TEST(StartupTest, LeadsFromTheSplashToTheHomeScreen) {
  GameDriver game(GameDriver::Begun);
  EXPECT_TRUE(game.Sees("SplashView"));
  game.WaitFor("PrivacyPolicyView", 2);
  const auto* bar = dynamic_cast<ui::Image*>(game.Find("LoadScreenView.progressSlider"));
  ASSERT_TRUE(bar);
  game.Wait(0.5);
  // Nine steps are done while the policy waits: the three of loadScene and the six before
  // CheckPrivacyPolicyProcess.
  EXPECT_FLOAT_EQ(static_cast<float>(bar->Fill()), 9.f / 29);
  EXPECT_EQ(game.Text("loadingText"), "Waking up the cats…");
  game.Picture("policy");
  ExpectReadable(*game.Game().Stage().Window().contentItem());

  // Held back before the tap, so that the start stops in SyncTimeProcess. The bar can then be read
  // with exactly one more step done, 10 of 29.
  game.Server().Delay(session::calls::GetServerTime);
  game.Tap("acceptPrivacyPolicy");
  game.Wait(0.5);
  EXPECT_FLOAT_EQ(static_cast<float>(bar->Fill()), 10.f / 29);
  game.Picture("loading");
  game.Server().SendDelayed();
  game.WaitForEnd("LoadScreenView", 3);
  game.Wait(0.1);

  std::vector<std::string> steps = loadScene;
  steps.insert(steps.end(), start.begin(), start.end());
  EXPECT_EQ(steps.size(), 29u);
  EXPECT_THAT(Steps(game), ElementsAreArray(steps));

  game.Restart();
  game.Wait(3);
  EXPECT_FALSE(game.Sees("LoadScreenView")) << "the policy was accepted";
}

TEST(StartupTest, AsksForAnUpdateUntilItIsMade) {
  GameDriver game(GameDriver::Begun);
  // Set before the start gets to its version check, where 0 is too old for the server.
  game.Get<net::VersionSettingsDatabase>().Version = 0;
  game.WaitFor("NotificationView");
  game.Wait(0.3);
  game.Picture("update");
  ExpectReadable(*game.Game().Stage().Window().contentItem());
  EXPECT_EQ(game.Text("buttonText"), "Update");
  // A cut behind the message must not replace it with the one about a lost connection, or the
  // player would lose the way to the update.
  game.Server().HangUp();
  game.Wait(0.3);
  EXPECT_EQ(game.Text("message"), "A new version of the game is here. Update to keep flying!");
  EXPECT_EQ(game.Text("buttonText"), "Update");
  // Tapping opens a link but doesn't close the message, so a second tap must open one again.
  game.Tap("ok");
  game.Tap("ok");
  EXPECT_THAT(game.Get<engine::RecordingDevice>().OpenedLinks,
              ElementsAre(testing::EndsWith("example.hangarcats.game"), testing::_));
  EXPECT_TRUE(game.Sees("NotificationView"));
}

TEST(StartupTest, PlaysOnTheStagingServerWhenItIsNewerThanTheServer) {
  GameDriver game(GameDriver::Begun);
  game.Get<net::VersionSettingsDatabase>().Version = 2;
  game.Allow("the server takes nobody");
  std::string outcomes;
  game.On<net::SignalConnectionOpened>([&](const net::SignalConnectionOpened& signal) {
    outcomes += signal.IsOpen ? "open " : "closed ";
    // Not at the first two attempts.
    game.Server().TakesClients = outcomes != "open closed " && outcomes != "open closed closed ";
  });
  game.WaitFor("acceptPrivacyPolicy");
  game.Tap("acceptPrivacyPolicy");
  game.WaitForEnd("LoadScreenView");
  EXPECT_EQ(game.Get<net::ConnectionSettingsDatabase>().LaunchType, net::ELaunchType::Develop);
  game.Wait(1);
  // Adds just one "closed" and one "open". Another change of server would leave more entries.
  game.StartOver();
  EXPECT_EQ(outcomes, "open closed closed closed open closed open ") << "it stays there";
}

TEST(StartupTest, OnlyRealMaintenanceKeepsPlayersOut) {
  // Only a proper reply that says so counts as maintenance. An error status, a page that isn't
  // JSON and a request without a reply must let the start go on.
  const struct {
    engine::HttpReply Status;
    bool IsMaintenance;
  } cases[] = {
      {{200, R"({"isTechnicalWorks": true})"}, true},
      {{503, ""}, false},
      {{200, "<html>Welcome</html>"}, false},
      {{0, "", "refused"}, false},
  };
  for (const auto& c : cases) {
    GameDriver game(GameDriver::Begun);
    game.Allow("Server status request failed");
    game.Http().Answer = [&](const engine::HttpRequest&) { return c.Status; };
    game.WaitFor(c.IsMaintenance ? "TechnicalWorksView" : "PrivacyPolicyView", 5);
    if (!c.IsMaintenance) continue;
    // Long enough for a start that isn't held to move on; the last step must still be the status
    // check.
    game.Wait(10);
    game.Picture("maintenance");
    ExpectReadable(*game.Game().Stage().Window().contentItem());
    EXPECT_EQ(Steps(game).back(), "CheckServerStatusProcess");
  }
}

TEST(StartupTest, TriesToConnectForAMinuteAndThenAsksThePlayer) {
  GameDriver game(GameDriver::Begun);
  game.Allow("the server takes nobody");
  game.Server().TakesClients = false;
  std::vector<int> attempts;
  double popUp = 0;
  const double begin = game.Clock().Seconds();
  game.On<net::SignalConnectionOpened>(
      [&] { attempts.push_back(static_cast<int>(std::lround(game.Clock().Seconds() - begin))); });
  game.On<core::SignalError>([&] { popUp = game.Clock().Seconds() - begin; });
  game.Wait(20);
  // Falls between the attempts at 15 and 27 seconds. The return must neither add an attempt nor
  // begin the count anew.
  game.Pause();  // a look at another app
  game.Resume();
  game.WaitFor("NotificationView", 70);
  // The gaps are 6, 9, 12 and 15 seconds, each 3 longer than the one before. The next would be 18,
  // which ends at 42 + 18 = 60, when the player is asked instead.
  EXPECT_THAT(attempts, ElementsAre(0, 6, 15, 27, 42));
  EXPECT_NEAR(popUp, 60, 0.5);

  game.Server().TakesClients = true;
  game.Tap("ok");
  game.WaitFor("PrivacyPolicyView");
}

// A cut is noticed while steps run, between them, and after the last one.
TEST(StartupTest, EveryCutInTheConnectionLeavesAWayOn) {
  GameDriver game;
  const auto& loading = game.Get<session::ISceneLoadingService>();
  std::set<std::string> cutSteps;
  int popUps = 0;
  // Each round cuts the connection one short wait later than the last, until a cut has fallen into
  // the final step. The limit of 100 rounds keeps a start that never gets there from looping for
  // ever.
  for (int frames = 0; cutSteps.count("UnpauseGameProcess") == 0; ++frames) {
    ASSERT_LT(frames, 100);
    game.Get<session::ISceneLoadingService>().Restart();
    // With the connection, nine of the 31 steps are done.
    game.WaitUntil("the connection", [&] { return loading.CurrentProcessor()->Progress() * 31 > 8.5; });
    for (int i = 0; i < frames; ++i) game.Wait(0.01);
    cutSteps.insert(loading.CurrentProcessor()->CurrentProcessClassName());
    game.Server().HangUp();
    // A cut during the start may bring the error message, a later one the view of reconnecting.
    // Either is a way on, but only the first needs a tap.
    game.WaitUntil(
        "a message", [&] { return game.Sees("NotificationView") || game.Sees("ReconnectView"); }, 5);
    if (game.Sees("NotificationView")) {
      ++popUps;
      game.Wait(0.3);
      game.Tap("ok");
    }
    game.WaitUntil("play", [&] { return loading.CurrentProcessor()->Progress() == 1; });
    game.WaitForEnd("ReconnectView");
  }
  // Makes sure that enough cuts hit the start itself and weren't all handled by reconnecting.
  EXPECT_GT(popUps, 5);
}

// A start that was left goes on with the time, and maybe the progress, from before.
TEST(StartupTest, EachReturnBeginsTheStartAnew) {
  GameDriver game;
  auto& loading = game.Get<session::ISceneLoadingService>();
  const auto play = [&] { return loading.CurrentProcessor()->Progress() == 1; };
  std::string left;
  // Leaves the start a little later in each round, until the last step has been the one that was
  // left.
  for (int frames = 1; left != "UnpauseGameProcess"; ++frames) {
    ASSERT_LT(frames, 200);
    loading.Restart();
    for (int i = 0; i < frames; ++i) game.Wait(0.01);
    left = loading.CurrentProcessor()->CurrentProcessClassName();
    SCOPED_TRACE(left);
    // Counted just before the pause. It must grow after the return: the progress is asked for
    // again, not taken from the start that was left.
    const size_t questions = game.Server().Received(session::calls::RetrieveProgress).size();
    game.Pause();
    game.Resume();
    // Without this the remaining rounds would wait in vain as well.
    if (!game.WaitUntil("play", play)) return;
    EXPECT_GT(game.Server().Received(session::calls::RetrieveProgress).size(), questions);
    game.WaitForEnd("LoadScreenView");
  }
}

TEST(StartupTest, EachQuestionWithoutAnAnswerLeavesAWayOn) {
  GameDriver game;
  const auto& loading = game.Get<session::ISceneLoadingService>();
  std::vector<std::string> goOn;
  // Takes any number of calls, whose types may differ, and runs the same trial for each in the
  // order given. A start that finishes without a message puts its call into goOn.
  const auto lose = [&](const auto&... methods) {
    const auto loseOne = [&](const auto& method) {
      SCOPED_TRACE(method.Key());
      // Arranged before the restart, so that the new start runs into the missing answer.
      game.Server().Lose(method);
      game.Get<session::ISceneLoadingService>().Restart();
      game.WaitFor("LoadScreenView", 1);
      game.WaitUntil("a way on", [&] {
        return game.Sees("NotificationView") || loading.CurrentProcessor()->Progress() == 1;
      });
      if (game.Sees("NotificationView")) {
        game.Wait(0.3);
        game.Tap("ok");
      } else {
        goOn.push_back(method.Key());
      }
      game.WaitUntil("play", [&] { return loading.CurrentProcessor()->Progress() == 1; });
    };
    (loseOne(methods), ...);
  };
  using namespace session::calls;
  // The calls that the start makes. One added to the start without being named here is not tried.
  lose(ClientVersion, GetUserIdByDeviceId, GetServerTime, RetrieveProgress, GetApplicationSettings,
       GetConfigs, GetUserInfo, GetAdsData, GetAvailableMemberships, GetHardPrice, GetAdventureMapStats,
       GetOffersAndBonuses, GetTournamentInfo, GetBingoData, GetUsersCards, GetUsualLootboxTime,
       GetLootboxesInfo);
  EXPECT_THAT(goOn, ElementsAre(GetBingoData.Key())) << "nobody needs a season to play";
}

TEST(StartupTest, AServerWhoseDiskIsFullKeepsNobodyOut) {
  const QTemporaryDir folder;
  // The world is in a real file, so that a second connection can change it while the server uses
  // it.
  const std::filesystem::path file = folder.filePath("world.db").toStdString();
  engine::ManualClock clock;
  ScriptedServer server(file, clock);
  GameDriver game(server, "phone");
  game.Allow("the disk is full");
  // Without its first letter it fits the word with a capital and without.
  game.Allow("othing could be kept");
  server.Keep(RegisteredAccount());
  game.Restart();  // which begins his streak
  game.Get<net::IWebSockets>().TournamentRegistration();
  game.Wait(0.5);
  server::Database world(file);
  // Gives each table a trigger that rolls back whatever inserts a row and reports a full disk.
  // Reading still works.
  for (const auto& row : world.Run("SELECT name FROM sqlite_schema WHERE type = 'table'")) {
    const std::string table = server::Database::Text(row, 0);
    world.Run(("CREATE TRIGGER full_" + table + " BEFORE INSERT ON " + table +
               " BEGIN SELECT RAISE(ROLLBACK, 'the disk is full'); END")
                  .c_str());
  }
  // The steps add up: the starts happen on day 0, day 1 and day 9.
  for (const double days : {0, 1, 8}) {  // then he has missed some, and the race is over
    clock.Advance(days * 24 * 60 * 60);
    game.Restart();
    EXPECT_TRUE(game.Sees("HomeView"));
  }
}

TEST(StartupTest, ATableThatLacksARowLeavesAWayOn) {
  using net::EConfigType;
  // Says where each lack leads: one table without its rows stops the start with a message, the
  // other two still let the player in.
  const std::pair<EConfigType, const char*> cases[] = {
      {EConfigType::CardsUpgrades, "NotificationView"},
      {EConfigType::CardsSettings, "HomeView"},
      {EConfigType::MergeBonus, "HomeView"},
  };
  for (const auto& [table, view] : cases) {
    SCOPED_TRACE(engine::EnumName(table));
    GameDriver game;
    game.Allow("");  // each lack is logged
    net::ApplicationSettingsValue settings;
    // An empty object is a table without rows. The reply holds no other table, so a failure can be
    // traced to this one.
    settings.Configs = {{static_cast<int>(table), "{}"}};
    game.Server().Reply(session::calls::GetApplicationSettings, settings);
    game.Get<session::ISceneLoadingService>().Restart();
    game.WaitFor("LoadScreenView", 1);
    game.WaitFor(view, 5);
  }
}

TEST(StartupTest, TroubleOfTheLastStartDoesNotStopTheNextOne) {
  GameDriver game(GameDriver::Begun);
  game.WaitFor("acceptPrivacyPolicy");
  game.Server().HangUp();
  game.WaitFor("NotificationView");
  game.Wait(0.3);
  EXPECT_EQ(game.Text("message"), "Something went wrong. Let's try that again.");
  // Pressed and released by hand, so that no frame passes before the error below is fired. It
  // belongs to the old start, and the new one must still reach the policy.
  const engine::Vector2 ok = game.Place("ok");
  game.Press(ok);
  game.Release(ok);
  // Still in the frame of the tap.
  game.Game().Project().Signals().Fire(core::SignalError{core::ErrorType::Error, "Error.UnknownError"});
  game.WaitFor("acceptPrivacyPolicy");
}

TEST(StartupTest, SpeaksRussianToo) {
  GameDriver game(GameDriver::Begun);
  // Set before the load screen appears, so that its texts are in Russian from the beginning.
  game.Get<core::IDataService>().SetString(core::PreferenceKeys::UserLanguage, "Russian");
  game.WaitFor("PrivacyPolicyView");
  game.Wait(0.5);
  game.Picture("policy");
  EXPECT_EQ(game.Text("loadingText"), "Будим котов…");
  ExpectReadable(*game.Game().Stage().Window().contentItem());
  game.Server().HangUp();
  game.WaitFor("NotificationView");
  game.Wait(0.5);
  game.Picture("error");
  ExpectReadable(*game.Game().Stage().Window().contentItem());
  // Fired directly, which shows the maintenance screen without a reply from the status address.
  game.Game().Project().Signals().Fire<net::SignalShowTechnicalWorks>();
  game.Wait(0.5);
  game.Picture("maintenance");
  ExpectReadable(*game.Game().Stage().Window().contentItem());
}

}  // namespace
