/*
 * Plays purchases for gems and checks that what was paid for arrives exactly once, whatever comes
 * between the payment and the delivery. A purchase runs from the shop through a confirmation to
 * the server, and the goods and the new balance follow from its answer. Tests break that path at
 * different points: a held back or refused answer, a lost connection, a full disk, a kill, a boss
 * fight or a long absence. Begin must come first, because it puts the account and the gems on the
 * server and restarts the game to read them.
 */
#include <gmock/gmock.h>

#include "core/IProgressResetService.h"
#include "core/IProgressSaveService.h"
#include "core/ITimeProvider.h"
#include "engine/Preferences.h"
#include "features/board/GameContext.h"
#include "features/board/IBoxService.h"
#include "features/board/ItemContext.h"
#include "features/content_unlocking/inside/GameContentDatabase.h"
#include "features/economy/ICurrencyService.h"
#include "features/economy/IHardShopService.h"
#include "features/offers/IOfferService.h"
#include "features/profile/LevelLocationsDatabase.h"
#include "features/profile/PlayerProfileContext.h"
#include "features/progress/PlayerMigratable.h"
#include "features/shop/ShopSignals.h"
#include "features/skills/SkillContext.h"
#include "server/Holdings.h"
#include "server/Location.h"
#include "settings/GameSettingsDatabase.h"
#include "tests/GameDriver.h"
#include "tests/ui/Readable.h"
#include "ui/localization/ILocalization.h"

namespace {

using session::calls::BuyCat;

// Only registered players spend gems.
struct Account {
  static constexpr const char* Kind = "account";
  std::string Email = "anna@example.com";
  JSON_FIELDS(Email)
};

// A player whose best cat has level 27: those of level 25 and 26 cost 2.5 and 2.6 gems.
class PurchasePlayTest : public testing::Test {
 protected:
  // The server's records are kept before the restart, so that the game finds them when it starts.
  // The databases and the player are changed after it, since they belong to the running game and a
  // restart would undo the changes.
  void Begin(const std::string& gems) {
    _game.Server().Keep(Account());
    SetGems(gems);
    _game.Restart();
    for (auto& content : _game.Get<content_unlocking::GameContentDatabase>().Contents)
      content.UnlockedShow = false;
    _game.Get<settings::GameSettingsDatabase>().GameSetting.LowerCatLevelIfHide = 2;
    _game.Get<profile::LevelLocationsDatabase>().Locations.resize(1);  // no boss waits for so good a cat
    _game.Get<profile::PlayerProfileContext>().ReplaceMaxUnitLevel(27).ReplacePlayerLevel(5);
    _game.Wait(0.5);
    _game.Pause();
    _game.Resume();
    _game.Wait(0.5);
  }
  // Changes the server's side alone; a running game goes on with its old balance until it asks
  // again or restarts. The text must be a valid decimal, as the result of Parse is dereferenced
  // unchecked.
  void SetGems(const std::string& gems) {
    server::HoldingsRecord has;
    has.Hard = *core::Decimal::Parse(gems);
    _game.Server().Keep(has);
  }
  void OpenShop() {
    _game.Tap("unitShopButton");
    _game.WaitFor("UnitShopView");
    _game.Wait(0.5);
  }
  // Buys the first cat on offer, the one of level 25 for 2.5 gems. It can be called repeatedly,
  // since it opens the shop only when needed. It doesn't look at the outcome, which is left to the
  // test.
  void Buy() {
    if (!_game.Sees("UnitShopView")) OpenShop();
    _game.Tap("UnitShopItemView.buyButton");
    _game.WaitFor("ConfirmPurchaseView");
    _game.Wait(0.3);
    _game.Tap("ConfirmPurchaseView.buyButton");
    _game.Wait(0.3);
  }
  // Round(2) doesn't pad with zeros, so the text follows the digits that went in: 5.20 less 2.5
  // reads 2.70, while 5 less 2.5 reads 2.5 and then 0.0.
  std::string Gems() {
    return _game.Get<economy::ICurrencyService>()
        .GetCurrency(economy::ECurrencyType::Game)
        .FractionalCurrencyAmount()
        .Value.Round(2)
        .ToString();
  }
  core::BigInteger Coins() {
    return _game.Get<economy::ICurrencyService>()
        .GetCurrency(economy::ECurrencyType::Soft)
        .CurrencyAmount()
        .Value;
  }
  // Goes through everything on the board that has a unit model, boxes included, so Cats also
  // counts a box that carries the level asked for.
  int Count(const std::function<bool(const board::ItemEntity&)>& isCounted) {
    int count = 0;
    for (const board::ItemEntity& item :
         _game.Get<board::ItemContext>().GetGroup(board::ItemMatcher::UnitModelId)) {
      count += isCounted(item);
    }
    return count;
  }
  int Cats(int level) {
    return Count([level](const board::ItemEntity& item) { return item.UnitModelId().Value == level; });
  }
  int GoldBoxes() {
    // HasBoxType comes first, as an item without a box has no type to read.
    return Count([](const board::ItemEntity& item) {
      return item.HasBoxType() && item.BoxType().Value == board::EBoxType::Gold;
    });
  }

  GameDriver _game;
};

TEST_F(PurchasePlayTest, ACatComesWithTheServersAnswerAndNotBefore) {
  // One hundredth short of the price, so the window must ask for exactly 0.01 and nothing may be
  // sent.
  Begin("2.49");
  OpenShop();
  EXPECT_EQ(_game.Text("UnitShopItemView.price"), "2.5");
  _game.Tap("UnitShopItemView.buyButton");
  _game.WaitFor("NotEnoughCurrencyView");
  _game.Wait(0.5);
  _game.Picture("shortage");
  ExpectReadable(*_game.Find("NotEnoughCurrencyView")->Item());
  EXPECT_EQ(_game.Text("requireCurrency"), "0.01");
  EXPECT_TRUE(_game.Server().Received(BuyCat).empty());
  _game.Tap("NotEnoughCurrencyView.close");
  _game.WaitForEnd("NotEnoughCurrencyView");

  // The balance rises on the server, and the request makes the running game fetch it without a
  // restart.
  SetGems("5.20");
  _game.Get<net::IWebSockets>().GetMyBalancesWithRounding();
  _game.Wait(0.2);
  _game.Tap("UnitShopItemView.buyButton");
  _game.WaitFor("ConfirmPurchaseView");
  _game.Wait(0.5);
  _game.Picture("confirmation");
  ExpectReadable(*_game.Find("ConfirmPurchaseView")->Item());
  // Holding back the answer opens the gap between payment and delivery, in which cat and balance
  // must be unchanged and the shop must count as waiting.
  _game.Server().Delay(BuyCat);
  _game.Tap("ConfirmPurchaseView.buyButton");
  _game.Wait(1);
  EXPECT_EQ(Cats(25), 0);
  EXPECT_EQ(Gems(), "5.20");
  EXPECT_TRUE(_game.Get<economy::IHardShopService>().IsWaiting(economy::HardPlace::Shop));
  _game.Tap("UnitShopItemView.buyButton#1");
  _game.Wait(0.5);
  EXPECT_FALSE(_game.Sees("ConfirmPurchaseView")) << "one at a time";

  // Had the second tap gone through, there would be a cat of level 26 and 2.6 gems less. 5.20 less
  // 2.5 leaves 2.70.
  _game.Server().SendDelayed();
  _game.Wait(0.3);
  EXPECT_EQ(Cats(25), 1);
  EXPECT_EQ(Cats(26), 0);
  EXPECT_EQ(Gems(), "2.70");
}

TEST_F(PurchasePlayTest, ARefusalCostsNothingAndTheNextPurchaseWorks) {
  _game.Allow("Status code: 108");
  Begin("5");
  // The refusal holds for one request: the second Buy succeeds without it being lifted.
  _game.Server().Refuse(BuyCat, net::ErrorCode::NotEnoughMoneyOnBalance);
  Buy();
  EXPECT_EQ(Cats(25), 0);
  EXPECT_EQ(Gems(), "5");
  Buy();
  EXPECT_EQ(Cats(25), 1);
  EXPECT_EQ(Gems(), "2.5");
}

// A purchase that can't be noted on the disk must stop before the server hears of it. Both cats
// and science are tried, as they are bought by different calls.
TEST_F(PurchasePlayTest, AFullDiskIsSaidAndNothingIsPaid) {
  _game.Allow("Preferences");
  Begin("5");
  _game.SetDiskFull(true);
  const auto isRefused = [this] {
    if (!_game.WaitFor("ErrorMessageView", 2)) return;
    _game.Wait(0.5);
    _game.Picture("refused");
    _game.Tap("ErrorMessageView.ok");
    _game.WaitForEnd("ErrorMessageView");
    _game.Wait(0.5);
    EXPECT_FALSE(_game.Sees("WaitingView"));
  };
  Buy();
  isRefused();
  _game.Wait(1);
  // The same purchase again, to show that the first refusal doesn't leave the shop waiting for
  // good.
  Buy();
  isRefused();
  _game.Tap("UnitShopView.close");
  _game.WaitForEnd("UnitShopView");
  shop::OpenShop(_game.Get<engine::SignalBus>(), shop::EShopCategory::Science);
  _game.Wait(1);
  // The science is found by the price on its button.
  _game.Tap("0.5");
  _game.Wait(0.5);
  _game.Tap("ConfirmPurchaseView.buyButton");
  isRefused();
  EXPECT_TRUE(_game.Server().Received(BuyCat).empty());
  EXPECT_TRUE(_game.Server().Received(session::calls::BuyScience).empty());

  // With room on the disk again the purchase must work without a restart.
  _game.SetDiskFull(false);
  _game.Tap("Home");
  _game.Wait(0.5);
  Buy();
  EXPECT_EQ(Cats(25), 1);
  EXPECT_EQ(Gems(), "2.5");
}

// The connection breaks after the sale but before its answer, so the cat has to come by way of the
// next connection. The balance shows that it was paid for once, and a further purchase that the
// shop is free again.
TEST_F(PurchasePlayTest, ACatThatWasSoldComesThoughTheConnectionBreaks) {
  Begin("5");
  _game.Server().Delay(BuyCat);
  Buy();
  _game.Server().HangUp();
  _game.WaitUntil("the cat", [&] { return Cats(25) == 1; });
  _game.Wait(0.5);
  EXPECT_EQ(Gems(), "2.5");
  Buy();
  EXPECT_EQ(Cats(25), 2);
  EXPECT_EQ(Gems(), "0.0");
}

TEST_F(PurchasePlayTest, ACatThatWasSoldComesThoughTheServerIsBusy) {
  Begin("5");
  _game.Allow("the test says no");
  _game.Server().Delay(BuyCat);
  Buy();
  // The answer about the balances is refused as well, so the game has to ask again later. That is
  // why the cat is given 150 seconds.
  _game.Server().Refuse(session::calls::GetMyBalancesWithRounding,
                        net::ErrorCode::ServerTemporarilyUnavailable);
  _game.WaitUntil(
      "the cat", [&] { return Cats(25) == 1; }, 150);
}

// All else on the board goes with the victory.
TEST_F(PurchasePlayTest, WhatComesDuringABossFightStays) {
  Begin("5");
  // The box of level 20 is remembered by its id, since the upgrade that arrives during the fight
  // names its box that way.
  auto& boxes = _game.Get<board::IBoxService>();
  boxes.CreateBoxForQueue(board::EBoxType::Gold);
  const core::Uid raised = boxes.CreateBoxForQueue(20, board::EBoxType::Store).ItemUid().Value;
  _game.Server().Delay(BuyCat);
  Buy();
  _game.Tap("UnitShopView.close");
  _game.Wait(0.5);
  gamble::UseSpinValue prize;
  prize.Key = "boxes";
  _game.Server().Reply(session::calls::UseSpin, prize);
  _game.Tap("freeSpinButton");
  _game.WaitFor("FortunesWheelView");
  _game.Wait(0.5);
  _game.Tap("FortunesWheelView.spinByAds");

  // From here on everything that was started above arrives in the middle of the fight: the cat,
  // the wheel's prize, the coins of the time warp and the upgrade from level 20 to 24.
  auto& state = _game.Get<board::GameContext>();
  state.ReplaceGameState(board::EGameState::BossFight);
  _game.Wait(0.1);
  const core::BigInteger before = Coins();
  _game.Server().SendDelayed();
  EXPECT_TRUE(_game.Get<offers::IOfferService>().BuyProduct("time_warp"));
  const std::string upgrade = R"({"Box":)" + engine::json::Write(raised) + R"(,"Unit":20,"RaisedUnit":24})";
  _game.Get<engine::SignalBus>().Fire(
      economy::SignalDebitHardPlace{economy::HardPlace::FreeUpgrade, 0, upgrade});
  _game.Wait(4);
  // What came in during the fight. It must outlast one victory and no more.
  const core::BigInteger won = Coins() - before;
  EXPECT_GT(won, 0);

  // The state goes back to the normal game before the progress is reset, as after a real victory.
  const auto win = [&] {
    state.ReplaceGameState(board::EGameState::Game);
    _game.Get<core::IProgressResetService>().ResetProgress(1);
    _game.Wait(0.5);
  };
  win();
  const core::BigInteger after = Coins();
  EXPECT_EQ(Cats(25), 1);
  EXPECT_EQ(Cats(24), 1);
  EXPECT_EQ(GoldBoxes(), 4);
  // The second victory has no fight before it in which anything arrived, so now the cats and gold
  // boxes go, and the coins fall by just the amount that the first victory had spared.
  win();
  EXPECT_EQ(Coins(), after - won);
  EXPECT_EQ(Cats(25) + GoldBoxes(), 0);
}

TEST_F(PurchasePlayTest, ACatThatWasSoldComesOnceThoughTheGameIsKilled) {
  Begin("5");
  _game.Server().Delay(BuyCat);
  Buy();
  // Before it heard of the sale, and then before or after its next saves.
  for (const double wait : {0.0, 0.02, 2.0}) {
    _game.Kill();
    _game.Wait(wait);
  }
  // After three kills there must be one cat and a single payment: 5 less 2.5.
  _game.Wait(2);
  EXPECT_EQ(Cats(25), 1);
  EXPECT_EQ(Gems(), "2.5");
}

// Killed right after a save that has only one of them, the player would lose it, or have it twice.
TEST_F(PurchasePlayTest, ABoostIsSavedTogetherWithTheNewsThatItWasDelivered) {
  Begin("5");
  _game.Get<profile::PlayerProfileContext>().ReplacePlayerExperience(150);  // he still has his level then
  _game.Get<core::IProgressSaveService>().MakeSaves();
  _game.Server().Delay(session::calls::BuySkill);
  _game.Get<economy::IHardShopService>().BuyProduct(economy::HardPlace::SpeedBoost,
                                                    {economy::ECurrencyType::Game, 50'000});
  _game.WaitFor("ConfirmPurchaseView");
  _game.Wait(0.3);
  // Writes out what is pending, so that the purchase starts from a settled state on the disk.
  _game.Get<engine::Preferences>().FlushAndWait();
  _game.Tap("ConfirmPurchaseView.buyButton");
  _game.Kill();
  _game.Wait(1);
  // Every save that reached the server is examined. Before the delivery both lists are empty,
  // after it each has one entry; a save with 0 and 1 would be one that separates the boost from
  // its news.
  const auto saves = _game.Server().Received(session::calls::SaveUsersProgress);
  for (const auto& save : saves) {
    const auto progress = engine::json::Read<progress::PlayerMigratable>(save.dataObject);
    EXPECT_EQ(progress.Delivered.size(), progress.Skills.size());
  }
  // Without this the loop would also pass if the boost had never come, with 0 equal to 0 in each
  // save.
  EXPECT_FALSE(engine::json::Read<progress::PlayerMigratable>(saves.back().dataObject).Skills.empty());
}

TEST_F(PurchasePlayTest, WhatWasPaidForComesOnceHoweverLongThePlayerIsAway) {
  // Where no boss waits any more.
  _game.Server().Keep(server::Location{_game.Get<profile::LevelLocationsDatabase>().GetLastLocation().Id});
  // The seconds left of the boost, or 0 when there is none.
  const auto boost = [this] {
    const skills::SkillEntity* skill = _game.Get<skills::SkillContext>().GetEntityWithId(1);
    return skill ? skill->TimerTimeLeft().Seconds : 0;
  };
  // Moves the server's clock and kills the game, so that it finds the time passed when it starts.
  // With 0 hours it is a plain kill. The LL matters: 720 hours are 2,592,000,000 milliseconds,
  // more than a 32-bit int holds.
  const auto beAwayAndKilled = [this](int hours) {
    const std::int64_t now = _game.Get<core::ITimeProvider>().NetworkTimeMM().Value();
    _game.Server().SetTime(now + hours * 3'600'000LL);
    _game.Kill();
    _game.Wait(5);
  };
  // Just over a day, and thirty days.
  const std::pair<int, const char*> absences[] = {{25, "time_warp"}, {30 * 24, "weekly_tournament"}};
  for (const auto& [hours, offer] : absences) {
    SCOPED_TRACE(hours);
    Begin("5");
    _game.Server().Delay(BuyCat);
    Buy();
    _game.Tap("UnitShopView.close");
    _game.Wait(0.5);
    _game.Server().Delay(session::calls::UseSpin);
    _game.Tap("freeSpinButton");
    _game.WaitFor("FortunesWheelView");
    _game.Wait(0.5);
    _game.Tap("FortunesWheelView.spinByAds");
    // Compared with the state before and not with fixed numbers, since the second round may find
    // cats and coins from the first.
    core::BigInteger before = Coins();
    int cats = Cats(25);
    EXPECT_TRUE(_game.Get<offers::IOfferService>().BuyProduct(offer));
    beAwayAndKilled(hours);
    EXPECT_GT(Cats(25), cats);
    EXPECT_GT(Coins(), before);
    EXPECT_TRUE(_game.Sees("CongratulationView"));
    // Everything has arrived by now. A second kill with no time passing must bring nothing more,
    // neither goods nor a window.
    before = Coins();
    cats = Cats(25);
    beAwayAndKilled(0);
    EXPECT_EQ(Cats(25), cats);
    EXPECT_EQ(Coins(), before);
    EXPECT_FALSE(_game.Sees("CongratulationView"));

    // By itself, since the wheel's prize may be the same, or the end of all boosts.
    Begin("5");
    _game.Server().Delay(session::calls::BuySkill);
    _game.Get<economy::IHardShopService>().BuyProduct(economy::HardPlace::SpeedBoost,
                                                      {economy::ECurrencyType::Game, 50'000});
    _game.WaitFor("ConfirmPurchaseView");
    _game.Wait(0.3);
    _game.Tap("ConfirmPurchaseView.buyButton");
    beAwayAndKilled(hours);
    const std::int64_t bought = boost();
    EXPECT_GT(bought, 0);
    beAwayAndKilled(0);
    // The timer may have run on in between, so less is right and more would mean a second
    // delivery.
    EXPECT_LE(boost(), bought);
  }
}

}  // namespace
