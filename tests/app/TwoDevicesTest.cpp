/*
 * Plays one account on two devices against one scripted server and checks whose progress counts
 * when they meet. The phone plays first and is paused, which puts its progress on the server, and
 * then the tablet starts from there. The tests pause and resume the devices in turn, or let both
 * run side by side, and compare the best cat, the coins and the number of starts. The server has a
 * clock of its own, so time away is made by advancing it.
 */
#include <gtest/gtest.h>

#include "features/board/IHangarsService.h"
#include "features/board/IItemService.h"
#include "features/bonuses/IOfflineEarningManager.h"
#include "features/economy/ICurrencyService.h"
#include "features/economy/IHardShopService.h"
#include "features/economy/IWorkingUnitService.h"
#include "features/profile/ILevelLocationsService.h"
#include "features/profile/PlayerProfileContext.h"
#include "features/quests/inside/AchievementsService.h"
#include "features/tutorial/TutorialContext.h"
#include "features/unit_shop/IUnitShopService.h"
#include "net/IWebSockets.h"
#include "server/Holdings.h"
#include "server/Location.h"
#include "tests/GameDriver.h"

namespace {

// A phone and a tablet of the same player. A cat on the phone's track earns money.
class TwoDevicesTest : public testing::Test {
 protected:
  TwoDevicesTest() {
    server::HoldingsRecord has;
    has.Hard = 20;
    _server.Keep(has);
    // Lets the phone learn of the 20 that the server was just given.
    _phone.Get<net::IWebSockets>().GetMyBalancesWithRounding();
    Advance(_phone, 4);
    auto& hangars = _phone.Get<board::IHangarsService>();
    board::ItemEntity& cat = _phone.Get<board::IItemService>().CreateUnitByLevel(4);
    hangars.Occupy(*hangars.FindFreeDefaultHangar(), cat, board::EItemAdditionType::None);
    _phone.Get<economy::IWorkingUnitService>().CreateWorkingUnit(cat.ItemUid().Value, 0);
    _phone.Wait(0.5);
    // Must come before the tablet starts, which is to find the phone's cat and track on the
    // server.
    _phone.Pause();
    // The tablet has to be known as this player's device before its first start asks who it is.
    _server.GiveDevice("tablet");
    _tablet.emplace(_server, "tablet");
    for (GameDriver* game : {&_phone, &*_tablet}) game->Allow("Status code: 264");
    _tablet->Wait(1);
  }

  // Its best cat says who has played last.
  static void Advance(GameDriver& game, int bestCat) {
    auto& player = game.Get<profile::PlayerProfileContext>();
    player.ReplacePlayerExperience(45).ReplacePlayerLevel(3).ReplaceMaxUnitLevel(bestCat);
    game.Wait(0.5);
  }
  static int BestCat(GameDriver& game) {
    return game.Get<profile::PlayerProfileContext>().MaxUnitLevel().Value;
  }
  static core::BigInteger Coins(GameDriver& game) {
    return game.Get<economy::ICurrencyService>()
        .GetCurrency(economy::ECurrencyType::Soft)
        .CurrencyAmount()
        .Value;
  }
  static core::BigInteger Offered(GameDriver& game) {
    return game.Get<bonuses::IOfflineEarningManager>().OfflineEarnings().Value;
  }
  static void BuyCat(GameDriver& game) {
    // The answer to a purchase takes a moment, so the helper waits at the end. A failed ASSERT
    // leaves only this helper, and the test that called it goes on.
    auto& cat = game.Get<unit_shop::IUnitShopService>().GetUnitShopByLevel(BoughtCat);
    const economy::FractionalCurrency price{economy::ECurrencyType::Game, 250'000};
    ASSERT_TRUE(game.Get<economy::IHardShopService>().BuyProduct(cat, economy::HardPlace::Shop, price, ""));
    game.WaitFor("ConfirmPurchaseView");
    game.Wait(0.3);
    game.Tap("ConfirmPurchaseView.buyButton");
    game.Wait(0.5);
  }
  static int CountBoughtCats(GameDriver& game) {
    int count = 0;
    for (const board::ItemEntity& item :
         game.Get<board::ItemContext>().GetGroup(board::ItemMatcher::ItemUid)) {
      // The group holds whatever has a uid, so the model is read only where there is one. The
      // condition adds 1 or 0.
      count += item.HasUnitModelId() && item.UnitModelId().Value == BoughtCat;
    }
    return count;
  }
  // Far above the best cats the tests set, so a bought cat can't be confused with one from the
  // board.
  static constexpr int BoughtCat = 25;

  // The version is asked once in each start, which makes these calls a count of the starts on both
  // devices together.
  size_t CountStarts() const { return _server.Received(session::calls::ClientVersion).size(); }
  // Both lie there, or one of them.
  void Play(double seconds, std::initializer_list<GameDriver*> games) {
    // Works in slices of 10 seconds, so the devices and the server's clock stay close together. A
    // time that isn't a multiple of ten is rounded up.
    for (; seconds > 0; seconds -= 10) {
      for (GameDriver* game : games) game->Wait(10);
      _clock.Advance(10);
    }
  }

  // The order matters: the server uses the clock and the devices use the server, so they are
  // created in this order and destroyed in reverse.
  engine::ManualClock _clock;
  ScriptedServer _server{":memory:", _clock};
  GameDriver _phone{_server, "phone"};
  // Empty at first, since the tablet may start only after the phone has paused.
  std::optional<GameDriver> _tablet;
};

TEST_F(TwoDevicesTest, ThePhoneGoesOnWhereTheTabletWas) {
  EXPECT_EQ(BestCat(*_tablet), 4);
  Advance(*_tablet, 5);
  _tablet->Pause();
  // Both devices are paused here, so the two hours count as time away.
  _clock.Advance(2 * 3600);
  _tablet->Resume();
  _tablet->Wait(2);
  const core::BigInteger twoHours = Offered(*_tablet);
  EXPECT_GT(twoHours, 0);
  _tablet->Tap("OfflineEarningsView.freeButton");
  _tablet->Wait(1);
  _tablet->Pause();
  _phone.Resume();
  _phone.Wait(10);
  EXPECT_EQ(BestCat(_phone), 5);
  EXPECT_EQ(Offered(_phone), 0) << "the tablet was played meanwhile";
  // At least the two hours' earnings but less than twice as much: the coins collected on the
  // tablet arrive, and the phone doesn't pay the same hours again.
  EXPECT_GE(Coins(_phone), twoHours);
  EXPECT_LT(Coins(_phone), twoHours * 2);

  // What one offers, the other does too: it is in no progress yet.
  _phone.Pause();
  _clock.Advance(2 * 3600);
  _phone.Resume();
  _phone.Wait(2);
  _tablet->Resume();
  _tablet->Wait(10);
  // Doubled to leave room: both offers only have to be more than half of the first one.
  for (GameDriver* game : {&_phone, &*_tablet}) EXPECT_GT(Offered(*game) * 2, twoHours);
}

TEST_F(TwoDevicesTest, WhatThePhonePlaysWithoutReceptionGivesWayToTheTablet) {
  Advance(*_tablet, 5);
  _tablet->Pause();
  for (GameDriver* game : {&_phone, &*_tablet}) game->Allow("the server takes nobody");
  // Set before the phone returns, so that it can't learn about the tablet. Its best cat 6 is
  // higher than the tablet's 5 and must still give way.
  _server.TakesClients = false;
  _server.HangUp();
  _phone.Resume();
  Advance(_phone, 6);
  _phone.Wait(12);
  _server.TakesClients = true;
  _phone.WaitFor("LoadScreenView");
  _phone.WaitForEnd("LoadScreenView");
  _phone.Wait(1);
  EXPECT_EQ(BestCat(_phone), 5);
}

// Each would send the other back to the load screen for ever.
TEST_F(TwoDevicesTest, LyingSideBySideNeitherStartsOverByItself) {
  _phone.Resume();
  Play(20, {&_phone});
  // Counted after the phone has settled, so that its own return isn't taken for a start caused by
  // the other device.
  const size_t before = CountStarts();
  Play(600, {&_phone, &*_tablet});
  EXPECT_EQ(CountStarts(), before);
  EXPECT_FALSE(_phone.Sees("ErrorMessageView"));
  // The tablet stops at a message and waits for a tap. That breaks the circle: one tap makes one
  // start, which brings the phone's progress.
  ASSERT_TRUE(_tablet->Sees("ErrorMessageView"));
  _tablet->Picture("elsewhere");

  Advance(_phone, 5);
  Play(60, {&_phone});
  _tablet->Tap("ErrorMessageView.ok");
  _tablet->WaitForEnd("LoadScreenView");
  _tablet->Wait(1);
  EXPECT_EQ(CountStarts(), before + 1);
  EXPECT_EQ(BestCat(*_tablet), 5);
}

// Nothing is saved until its end: the server still has what the phone has left there.
TEST_F(TwoDevicesTest, ATutorialThatBeginsWithTheGameGoesOnAfterAReturn) {
  _phone.Resume();
  _phone.Wait(10);
  // Changed right before the pause, which sends it, so that the tablet's next start begins with
  // the tutorial that is now due.
  _phone.Get<profile::PlayerProfileContext>().ReplacePlayerExperience(120).ReplacePlayerLevel(5);
  _phone.Get<tutorial::TutorialContext>().ReplaceCompletedTutorials({"Intro", "Quests"});
  _phone.Pause();
  _tablet->Restart();
  const size_t before = CountStarts();
  // The tablet has saved nothing since the tutorial began. Its return must not take the phone's
  // save on the server for newer progress and start over.
  _tablet->Pause();
  _tablet->Resume();
  _tablet->Wait(1);
  EXPECT_TRUE(_tablet->Get<tutorial::TutorialContext>().IsTutorialActive());
  EXPECT_EQ(CountStarts(), before);
}

TEST_F(TwoDevicesTest, WhatIsBoughtOnABoardThatIsGivenUpComesOnTheOther) {
  // The phone doesn't know yet that the tablet is played.
  Play(20, {&*_tablet});
  _phone.Resume();
  Play(20, {&_phone});
  Play(60, {&*_tablet});
  ASSERT_TRUE(_tablet->Sees("ErrorMessageView"));
  _tablet->Tap("ErrorMessageView.ok");
  _tablet->WaitForEnd("LoadScreenView");
  _tablet->Wait(1);

  // Bought while the tablet has already taken over, so the phone's board is given up. After the
  // new start the cat must be there, and only once.
  BuyCat(_phone);
  EXPECT_EQ(CountBoughtCats(_phone), 1);
  EXPECT_EQ(CountBoughtCats(*_tablet), 0);
  _phone.WaitFor("ErrorMessageView", 2);
  _phone.Wait(0.5);
  _phone.Tap("ErrorMessageView.ok");
  _phone.WaitForEnd("LoadScreenView");
  _phone.Wait(2);
  EXPECT_EQ(CountBoughtCats(_phone), 1);

  // The other device goes on with it, and the answer to the upload was lost.
  _server.Delay(session::calls::SaveUsersProgress);
  BuyCat(_phone);
  _phone.Pause();
  _tablet->Pause();
  _tablet->Resume();
  Play(20, {&*_tablet});
  EXPECT_EQ(CountBoughtCats(*_tablet), 2);
  // However much comes there meanwhile.
  auto& achievements = _tablet->Get<quests::AchievementsService>();
  for (const quests::AchievementModel& achievement : achievements.Achievements()) {
    // Claiming rewards brings more deliveries to the tablet before the phone returns. The phone
    // must then have two bought cats, not a third from repeating its own.
    achievements.Claim(achievement.Key);
  }
  _tablet->Wait(1);
  _phone.Resume();
  Play(20, {&_phone});
  EXPECT_EQ(CountBoughtCats(_phone), 2);
}

// Whoever runs it had to go back to an older copy of its world.
TEST_F(TwoDevicesTest, WhoseLogInTheServerHasForgottenHearsThatNothingIsKept) {
  for (GameDriver* game : {&_phone, &*_tablet}) game->Allow("is another player");
  // Puts an empty world under the running server, so that it no longer knows the player.
  _server.Load(":memory:");
  Play(70, {&*_tablet});
  _tablet->Tap("ErrorMessageView.ok");
  _tablet->WaitFor("acceptPrivacyPolicy");
}

// The call that tells the server of a new location doesn't say which.
TEST_F(TwoDevicesTest, OneBossBeatenOnBothDevicesIsOneLocation) {
  _phone.Resume();
  Play(10, {&_phone});
  for (GameDriver* game : {&_phone, &*_tablet}) {
    game->Get<profile::ILevelLocationsService>().ConfirmLevelUpLocation();
    game->Wait(1);
    EXPECT_EQ(game->Get<profile::PlayerProfileContext>().LocationLevel().Value, 2);
  }
  // Both devices report the same step from location 1 to 2. Counting each report would give 3.
  EXPECT_EQ(_server.Kept<server::Location>().Level, 2);
}

}  // namespace
