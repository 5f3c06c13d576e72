/*
 * Plays the offer that can follow a bought cat, where the box just paid for may hold a cat of a
 * higher level. Each test starts the game with Begin at some player level and buys with BuyCat. It
 * then answers the window for free, by a video, by a purchase or by closing it, and counts the
 * cats of a level on the board with Count. The board and the unit shop are read from the running
 * game, so the short waits matter: a window or a cat shows up some frames after the tap.
 */
#include "features/board/ItemContext.h"
#include "features/unit_shop/IUnitShopService.h"
#include "features/unit_shop/UnitShopContext.h"
#include "tests/features/bonuses/BonusPlayTest.h"

namespace {

using session::calls::BuySkill;

class FreeUpgradePlayTest : public BonusPlayTest {
 protected:
  // A cat for coins, whose box may hold a better one.
  void BuyCat(int level) {
    auto& shop = _game.Get<unit_shop::IUnitShopService>();
    // The purse is set, not filled up, to the price of this moment. A price that has changed since
    // the last purchase therefore can't make the next one fail.
    _game.Get<economy::ICurrencyService>().SetCurrency(
        economy::ECurrencyType::Soft, shop.GetUnitShopByLevel(level).CurrentCurrency().Value);
    _game.Get<unit_shop::UnitShopContext>().ReplaceFreeUpgradeBoughtCount(100);
    // A failed ASSERT leaves just this helper. The test that called it goes on and fails again at
    // its own checks.
    ASSERT_TRUE(shop.BuyItem(shop.GetUnitShopByLevel(level), economy::ECurrencyType::Soft, false));
    _game.Wait(0.5);
  }
  // How many boxes and cats there are of a level.
  int Count(int level) {
    int count = 0;
    for (const board::ItemEntity& item :
         _game.Get<board::ItemContext>().GetGroup(board::ItemMatcher::ItemUid)) {
      // The group is matched by the uid alone, so an item may lack a model; that is asked first.
      // The condition adds 1 or 0.
      count += item.HasUnitModelId() && item.UnitModelId().Value == level;
    }
    return count;
  }
};

TEST_F(FreeUpgradePlayTest, TheBoxHoldsWhatWasShown) {
  Begin(12);
  BuyCat(4);
  EXPECT_EQ(_game.Text("FreeUpgradeView.currentUnitLevel"), "Level 4");
  EXPECT_EQ(_game.Text("FreeUpgradeView.newUnitLevel"), "Level 6");
  _game.Tap("FreeUpgradeView.freeButton");
  _game.Wait(0.5);
  EXPECT_FALSE(_game.Sees("FreeUpgradeView"));
  // The better cat replaces the bought one instead of joining it.
  EXPECT_EQ(Count(4), 0);
  EXPECT_EQ(Count(6), 1);

  BuyCat(4);
  _game.Tap("FreeUpgradeView.close");
  _game.Wait(0.5);
  // Closing the window declines the offer, and the box keeps the level 4 that was paid for.
  EXPECT_EQ(Count(4), 1);
}

TEST_F(FreeUpgradePlayTest, AVideoBringsAnEvenBetterCat) {
  Begin(12);
  BringVideos();
  BuyCat(4);
  Watch("FreeUpgradeView.adButton");
  EXPECT_FALSE(_game.Sees("FreeUpgradeView"));
  // Level 7 is three above the bought 4, where the free button gives two.
  EXPECT_EQ(Count(7), 1);
}

TEST_F(FreeUpgradePlayTest, WhatWasBoughtComesOnceWhateverHappensMeanwhile) {
  Begin(12);
  BuyCat(4);
  // With the answer held back, the tap on the free button falls between the purchase and its
  // result. It must neither give a level 6 nor use up the box.
  _game.Server().Delay(BuySkill);
  Buy("FreeUpgradeView");
  _game.Tap("FreeUpgradeView.freeButton");
  _game.Wait(0.3);
  EXPECT_EQ(Count(6), 0);
  _game.Server().SendDelayed();
  _game.Wait(0.5);
  EXPECT_FALSE(_game.Sees("FreeUpgradeView"));
  EXPECT_EQ(Count(4), 0);
  EXPECT_EQ(Count(7), 1);

  // Killed before the answer came.
  BuyCat(3);
  _game.Server().Delay(BuySkill);
  Buy("FreeUpgradeView");
  _game.Pause();
  _game.Kill();
  _game.Wait(2);
  // The purchase for a level 3 cat brings 3 + 3 = 6 after the kill. The one level 7 is still that
  // of the first round, so nothing came twice.
  EXPECT_EQ(Count(7), 1);
  EXPECT_EQ(Count(6), 1);
}

TEST_F(FreeUpgradePlayTest, NothingIsOfferedBeyondTheBestCat) {
  Begin(50);
  const int best = _game.Get<board::ItemContext>().MaxAvailableUnitLevel().Value;
  _game.Get<profile::PlayerProfileContext>().ReplaceMaxUnitLevel(best);
  _game.Wait(0.5);
  // Two below the best, the free upgrade just reaches it. One below, there is no room for two
  // levels and no window opens. The paid upgrade of three levels fits neither.
  for (const int below : {2, 1}) {
    SCOPED_TRACE(below);
    BuyCat(best - below);
    EXPECT_EQ(_game.Sees("FreeUpgradeView"), below == 2);
    EXPECT_FALSE(_game.Sees("FreeUpgradeView.nuvelButton"));
    if (below == 2) _game.Tap("FreeUpgradeView.freeButton");
    _game.Wait(0.5);
  }
  EXPECT_EQ(Count(best), 1);

  // A player who has bought the videos away gets as many levels as there are.
  _game.Get<ads::AdvertisementContext>().ReplaceAdsOffer(true);
  for (const int below : {2, 3}) {
    SCOPED_TRACE(below);
    BuyCat(best - below);
    EXPECT_EQ(_game.Text("FreeUpgradeView.newUnitLevel"), "Level " + std::to_string(best));
    EXPECT_TRUE(_game.Sees("+" + std::to_string(below) + " lvl"));
    _game.Tap("FreeUpgradeView.freeByOfferButton");
    _game.Wait(0.5);
    // One best cat is left from the first loop and each round adds one, so the count is 2 after
    // the round of 2 and 3 after the round of 3.
    EXPECT_EQ(Count(best), below);
  }
}

TEST_F(FreeUpgradePlayTest, TheOfferReadsWellOnEveryPhone) {
  Begin(30);
  LookAt(
      "FreeUpgradeView", [this] { BuyCat(18); }, [this] { _game.Tap("FreeUpgradeView.close"); });
}

}  // namespace
