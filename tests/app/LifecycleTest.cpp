/*
 * Plays whole games through GameDriver and checks what survives a pause, a lost connection, a
 * restart, a damaged save and a reset to a new location. Advance first gives the player progress,
 * then the test interrupts the game and reads the contexts, the stored preferences or the calls
 * that the scripted server has received. Where a save is edited by hand, the game is paused first,
 * so that DataProfile is up to date, and restarted afterwards, so that the edited copy is read.
 * Contexts and services are asked for again after a restart.
 */
#include <gmock/gmock.h>

#include "core/IDataService.h"
#include "core/IProgressResetService.h"
#include "core/IProgressSaveService.h"
#include "core/ISettingsService.h"
#include "core/PreferenceKeys.h"
#include "engine/Notifications.h"
#include "engine/RecordingDevice.h"
#include "features/board/BoardEntities.h"
#include "features/board/GameContext.h"
#include "features/board/IBoxService.h"
#include "features/board/ItemsDatabase.h"
#include "features/economy/CurrencyContext.h"
#include "features/profile/PlayerProfileContext.h"
#include "features/progress/PlayerMigratable.h"
#include "features/tutorial/ITutorialController.h"
#include "features/unit_shop/IUnitShopService.h"
#include "net/IWebSockets.h"
#include "net/NetSignals.h"
#include "session/server/Catalogue.h"
#include "session/startup/ISceneLoadingService.h"
#include "settings/GameSettingsDatabase.h"
#include "tests/GameDriver.h"
#include "ui/localization/ILocalization.h"
#include "ui/theme/Theme.h"

namespace {

using testing::ElementsAre;
using testing::IsEmpty;

// A player with something to lose.
void Advance(GameDriver& game) {
  // Level 3 and best cat 4 differ from what a new player has, so progress that was dropped or
  // started afresh shows up as a wrong number.
  game.Get<board::GameContext>().ReplaceGameState(board::EGameState::Game);
  game.Get<profile::PlayerProfileContext>().ReplacePlayerLevel(3);
  game.Get<profile::PlayerProfileContext>().ReplaceMaxUnitLevel(4);
}

TEST(LifecycleTest, SavesAtThePauseAndPlaysOnOnceItKnowsTheTime) {
  GameDriver game;
  Advance(game);
  // Counts the uploads anew at each call. The tests compare with an earlier count and not with
  // fixed numbers, because the start may have uploaded something too.
  const auto saves = [&] { return game.Server().Received(session::calls::SaveUsersProgress).size(); };
  const size_t before = saves();
  game.Pause();
  EXPECT_EQ(saves(), before + 1);

  // Holding the answer back keeps the game between its return and knowing the time. A whole second
  // in that state must add no upload; the second one may come only after SendDelayed.
  game.Server().Delay(session::calls::GetServerTime);
  game.Wait(1);
  game.Resume();
  game.Wait(1);
  EXPECT_EQ(saves(), before + 1) << "the time isn't known yet";
  game.Server().SendDelayed();
  game.Wait(0.1);
  EXPECT_EQ(saves(), before + 2);
}

TEST(LifecycleTest, StartsOverWhenTheTimeCannotBeHad) {
  GameDriver game;
  Advance(game);
  game.Pause();
  // What the pause has written. It is read before the failed return, to compare with what is there
  // afterwards.
  const std::string left = game.Get<core::IDataService>().GetString(core::PreferenceKeys::OfflineTime);
  // Some time has to pass, or a value written again at the return could equal the old one and hide
  // the mistake.
  game.Wait(5);
  game.Allow("the test says no");
  game.Server().Refuse(session::calls::GetServerTime, net::ErrorCode::InternalServerError);
  game.Resume();
  game.WaitFor("LoadScreenView", 1);
  // Compared while the load screen is still up, before the new start has run to its end.
  EXPECT_EQ(game.Get<core::IDataService>().GetString(core::PreferenceKeys::OfflineTime), left)
      << "the player was away since the pause";
  game.WaitForEnd("LoadScreenView");
  // The refused question leads to a new start without a message to the player.
  EXPECT_FALSE(game.Sees("NotificationView"));
}

// The connection is already lost when a test body begins, so the waits in the tests count from the
// loss. Each outcome is a pair of the rounded seconds since then and whether the connection is
// open.
struct Reconnecting : testing::Test {
  Reconnecting() {
    game.Allow("the server takes nobody");
    // With 5 seconds between attempts and three attempts, the tries come at 5, 10 and 15 seconds,
    // and the game gives up at about 20. The waits in both tests are derived from these two
    // numbers.
    auto& setting = game.Get<settings::GameSettingsDatabase>().GameSetting;
    setting.KeepAliveFrequency = 5;
    setting.KeepAliveAttemptsAmount = 3;
    // Subscribed before the hang up, because the loss itself is the first outcome, (0, false).
    // Rounding absorbs the frame or so by which a signal comes late.
    game.On<net::SignalConnectionOpened>([this](const net::SignalConnectionOpened& signal) {
      outcomes.emplace_back(static_cast<int>(std::lround(game.Clock().Seconds() - begin)), signal.IsOpen);
    });
    begin = game.Clock().Seconds();
    // Clients are refused before the line is cut, so that no attempt can slip in between.
    game.Server().TakesClients = false;
    game.Server().HangUp();
  }

  GameDriver game;
  double begin = 0;
  std::vector<std::pair<int, bool>> outcomes;
};

TEST_F(Reconnecting, GoesOnWhereItWasWhenTheServerIsBack) {
  EXPECT_TRUE(game.WaitFor("ReconnectView", 0.2));
  // Counted during the gap, so that the one question about the time after the return stands out.
  const size_t questions = game.Server().Received(session::calls::GetServerTime).size();
  game.Wait(0.3);
  game.Picture("reconnecting");
  // Sent while there is no connection. It must be dropped and not queued, which is checked once
  // the server is back.
  game.Get<net::IWebSockets>().CheckNewsId(5);
  // Brings the time to about 7 seconds: the attempt at 5 has failed, the one at 10 is still to
  // come. Letting clients in now makes exactly that attempt succeed.
  game.Wait(6.5);
  game.Server().TakesClients = true;
  EXPECT_TRUE(game.Sees("ReconnectView"));
  game.Wait(5);
  EXPECT_FALSE(game.Sees("ReconnectView"));
  EXPECT_THAT(outcomes, ElementsAre(std::pair(0, false), std::pair(5, false), std::pair(10, true)));
  EXPECT_EQ(game.Server().Received(session::calls::GetServerTime).size(), questions + 1);
  EXPECT_THAT(game.Server().Received(session::calls::CheckNewsId), IsEmpty())
      << "nothing from the gap comes later";

  game.Server().TakesClients = false;
  game.Server().HangUp();
  // If the failed attempt of the first loss still counted, only two would be left and the load
  // screen would come at about 15 seconds. With a fresh count it isn't there at 19.5.
  game.Wait(19.5);
  EXPECT_FALSE(game.Sees("LoadScreenView")) << "the next loss has as many attempts";
}

TEST_F(Reconnecting, StartsOverWhenTheServerStaysAway) {
  // The third attempt fails at 15 seconds, and giving up takes one more interval. So nothing has
  // happened at 19.5, and the load screen is there at 20.5.
  game.Wait(19.5);
  EXPECT_FALSE(game.Sees("LoadScreenView"));
  game.Wait(1);
  EXPECT_TRUE(game.Sees("LoadScreenView"));
  EXPECT_EQ(outcomes.size(), 5u) << "the loss, three attempts, and the new start's first";
}

TEST(RestartTest, LosesNothing) {
  GameDriver game;
  Advance(game);
  // Changed without a pause or an explicit save, so the restart itself has to carry the amount
  // over.
  game.Get<economy::CurrencyContext>()
      .GetEntityWithCurrencyType(economy::ECurrencyType::Soft)
      ->ReplaceCurrencyAmount(4321);
  game.Get<session::ISceneLoadingService>().Restart();
  game.Get<session::ISceneLoadingService>().Restart();  // ignored
  game.WaitFor("LoadScreenView", 1);
  game.WaitForEnd("LoadScreenView");
  game.Wait(0.1);
  EXPECT_EQ(game.Get<profile::PlayerProfileContext>().MaxUnitLevel().Value, 4);
  // Looks the entity up at each call, so it reads the one that exists after a restart and not one
  // from before it.
  const auto soft = [&] {
    return game.Get<economy::CurrencyContext>()
        .GetEntityWithCurrencyType(economy::ECurrencyType::Soft)
        ->CurrencyAmount()
        .Value;
  };
  EXPECT_EQ(soft(), 4321);

  // The same after the end of the program and damage to its file: the server has a copy.
  Advance(game);
  // The pause stores the progress on the device and sends it to the server. Only then is the local
  // copy cut in half, which leaves the server's as the one whole copy.
  game.Pause();
  auto& data = game.Get<core::IDataService>();
  const std::string progress = data.GetString(core::PreferenceKeys::DataProfile);
  data.SetString(core::PreferenceKeys::DataProfile, progress.substr(0, progress.size() / 2));
  game.Allow("copy of the progress can't be read");
  game.Restart();
  EXPECT_EQ(soft(), 4321);
}

// Nothing is saved until their end.
TEST(RestartTest, ANewBestCatStaysThoughThePlayerLeavesWhatItBegins) {
  GameDriver game;
  Advance(game);
  // Pausing and returning leaves a save with best cat 4. The 6 set afterwards is newer than that
  // save, so finding 4 after the restart would mean it was lost.
  game.Pause();
  game.Resume();
  game.Wait(0.5);
  const auto bestCat = [&] { return game.Get<profile::PlayerProfileContext>().MaxUnitLevel().Value; };
  game.Get<profile::PlayerProfileContext>().ReplaceMaxUnitLevel(6);
  game.Get<tutorial::ITutorialController>().StartTutorial("Coach");
  game.Restart();
  EXPECT_EQ(bestCat(), 6);

  Advance(game);
  // Best cat 12 brings up the offer of a new location. The restart comes in the middle of the boss
  // fight, before its result could be kept.
  game.Get<profile::PlayerProfileContext>().ReplaceMaxUnitLevel(12);
  game.WaitFor("LevelLocationConfirmView");
  game.Tap("nextButton");
  game.WaitFor("BossFightView");
  game.Restart();
  EXPECT_EQ(bestCat(), 12);
}

TEST(RestartTest, WhoComesBackFindsHisProgressAndHisSettings) {
  GameDriver game;
  Advance(game);
  const auto choose = [&](bool isDark, const char* language) {
    auto& settings = game.Get<core::ISettingsService>();
    // Both settings get the same value. AutoMerge later shows that the stored object came back,
    // while the theme is asked of the theme service, which shows that it was applied too.
    settings.GetSetting().DarkTheme = settings.GetSetting().AutoMerge = isDark;
    settings.Save();
    game.Get<core::IDataService>().SetString(core::PreferenceKeys::UserLanguage, language);
  };
  const auto isAsChosen = [&](bool isDark, ui::Language language) {
    return game.Get<core::ISettingsService>().GetSetting().AutoMerge == isDark &&
           game.Get<ui::IThemeService>().CurrentThemeType() ==
               (isDark ? ui::EThemeType::Dark : ui::EThemeType::Gray) &&
           game.Get<ui::ILocalizationLanguage>().CurrentLanguage() == language;
  };
  choose(true, "Russian");
  const auto soft = [&]() -> economy::CurrencyEntity& {
    return *game.Get<economy::CurrencyContext>().GetEntityWithCurrencyType(economy::ECurrencyType::Soft);
  };
  soft().ReplaceCurrencyAmount(4321);  // which the server doesn't know yet
  auto& notifications = game.Get<engine::Notifications>();
  // A notification of the first player, which must not reach the next one: after the change of
  // hands its status has to be unknown.
  notifications.Schedule(99, {.Title = "His cats are tired"});
  // The returned id stands for the first player. Given to the device further down, it brings him
  // back.
  const std::string own = game.HandTo("a friend's");
  EXPECT_EQ(game.Get<profile::PlayerProfileContext>().MaxUnitLevel().Value, 1);
  EXPECT_TRUE(isAsChosen(true, ui::Language::Russian)) << "the device speaks it already";
  EXPECT_EQ(notifications.StatusOf(99), engine::ENotificationStatus::Unknown);
  // The second player chooses the opposite in every point, so the last check can't pass on
  // settings that merely stayed on the device.
  choose(false, "English");

  game.Get<engine::RecordingDevice>().GivenId = own;
  game.StartOver();
  EXPECT_EQ(game.Get<profile::PlayerProfileContext>().MaxUnitLevel().Value, 4);
  EXPECT_EQ(soft().CurrencyAmount().Value, 4321);
  EXPECT_TRUE(isAsChosen(true, ui::Language::Russian));
}

// An update may have taken a cat out of the game.
TEST(RestartTest, ASaveWithAnUnknownCatLosesOnlyThisCat) {
  GameDriver game;
  Advance(game);
  game.Pause();
  auto& data = game.Get<core::IDataService>();
  // A typed copy of the save: changes to it have no effect until SetObject writes it back.
  auto save = data.GetObject<progress::PlayerMigratable>(core::PreferenceKeys::DataProfile);
  ASSERT_GE(save.Hangars.size(), 2u);
  save.Hangars[0].ItemId = core::Uid(901);
  save.Hangars[1].ItemId = core::Uid(902);
  // Cat 901 is of the unknown kind 999, cat 902 of the known kind 3. Both have a hangar and a
  // place on the track, so each list must drop the one and keep the other.
  save.Units = {{core::Uid(901), 999}, {core::Uid(902), 3}};
  save.WorkingUnits = {{core::Uid(901), 0.5}, {core::Uid(902), 0.5}};
  // The purchases of the unknown kind 999 go, while the 3 purchases of kind 1 must still be
  // counted in the shop.
  save.BuyedItems = {{999, 7}, {1, 3}};
  data.SetObject(core::PreferenceKeys::DataProfile, save);
  game.Allow("is left out");
  game.Allow("does not exists");
  game.Restart();
  EXPECT_EQ(game.Get<unit_shop::IUnitShopService>().GetUnitShopByLevel(1).BoughtCount().Value, 3);
  // The unknown cat's hangar stays, though its cat is gone.
  EXPECT_EQ(game.FindAll("HangarItemView").size(), save.Hangars.size());
  // Only the part before the number of places is compared: one cat is at work.
  EXPECT_EQ(game.Text("TrackView.countPlaces").substr(0, 2), "1/");
}

TEST(RestartTest, NonsenseInASaveCostsOnlyItself) {
  GameDriver game;
  Advance(game);
  game.Pause();
  auto& data = game.Get<core::IDataService>();
  auto save = data.GetObject<progress::PlayerMigratable>(core::PreferenceKeys::DataProfile);
  const size_t hangars = save.Hangars.size();
  ASSERT_GE(hangars, 2u);
  save.Units = {{core::Uid(901), 3}};
  // One cat stands in two hangars. After the restart there must be a single unit, not a copy for
  // each hangar.
  save.Hangars[0].ItemId = save.Hangars[1].ItemId = core::Uid(901);
  // A word where a number belongs, next to a readable amount. The level and the 12345 must come
  // through, although the experience can't be read.
  save.Experience = "much";
  save.TotalEarningSoftCurrency = "12345";
  // The new entry gets the largest int as its count, and the same value becomes the best cat. The
  // count has no room for one more purchase, and the level has to be brought down to the highest
  // one in the items table.
  save.MaxUnitLevel = save.BuyedItems.emplace_back().Count = std::numeric_limits<int>::max();
  save.BuyedItems.back().Id = 1;
  // The smallest 64-bit number has no positive counterpart, so careless arithmetic with this time
  // would overflow.
  save.FreeUnitTime = std::numeric_limits<std::int64_t>::min();
  data.SetObject(core::PreferenceKeys::DataProfile, save);
  game.Allow("is left out");
  game.Allow("can't be read");
  game.Restart();
  game.Wait(0.1);
  auto& player = game.Get<profile::PlayerProfileContext>();
  EXPECT_EQ(player.PlayerLevel().Value, 3);
  EXPECT_EQ(player.TotalEarningSoftCurrency().Value, 12345);
  EXPECT_EQ(player.MaxUnitLevel().Value, game.Get<board::ItemsDatabase>().GetMaxLevel());
  EXPECT_GE(game.FindAll("HangarItemView").size(), hangars);
  EXPECT_EQ(board::GetUnitGroup(game.Get<board::ItemContext>()).Count(), 1);
}

TEST(ProgressResetTest, ANewLocationBeginsWithTheBestCatAndSomeCoins) {
  GameDriver game;
  Advance(game);
  auto& boxes = game.Get<board::IBoxService>();
  // Gives the reset something to clear: the upload must show boxes neither on the board nor in the
  // queue.
  for (int i = 0; i < 20; ++i) boxes.CreateBoxForQueue(1, board::EBoxType::Simple);
  game.Wait(0.5);
  const size_t saves = game.Server().Received(session::calls::SaveUsersProgress).size();
  game.Get<core::IProgressResetService>().ResetProgress(2);
  // Asked for right after the reset, with no frame between. There must be exactly one more upload,
  // and it must hold the state after the reset.
  game.Get<core::IProgressSaveService>().MakeSaves();
  game.Wait(0.1);

  const auto calls = game.Server().Received(session::calls::SaveUsersProgress);
  ASSERT_EQ(calls.size(), saves + 1);
  const auto saved = engine::json::Read<progress::PlayerMigratable>(calls.back().dataObject);
  ASSERT_EQ(saved.Units.size(), 1u);
  // The one cat that is left is the best one, level 4 from Advance.
  EXPECT_EQ(saved.Units[0].Id, 4);
  EXPECT_THAT(saved.Boxs, IsEmpty());
  EXPECT_THAT(saved.BoxsQueue, IsEmpty()) << "saved before the boxes were gone";
  const auto& settings = game.Get<settings::GameSettingsDatabase>().GameSetting;
  const auto price = game.Get<unit_shop::IUnitShopService>().GetUnitShopByLevel(2).SoftCurrency().Value;
  // The expected amount is worked out from the shop's price and the setting, so a change in those
  // tables doesn't break the test. It relies on the soft currency being first in the list.
  EXPECT_EQ(saved.Currencies[0].Value, (price * settings.CoinsMultiplierOnProgressReset).ToString());
}

}  // namespace
