/*
 * Plays the buying and opening of lootboxes and the wait for the free one on the game's screens,
 * against a server whose answers can be refused, delayed, lost or cut off. Begin writes the
 * holdings on the server and restarts the game, so a test starts from what the server told it.
 * OpenInfo then goes through the shop to one lootbox's window, and Open taps through the show.
 * Lootbox and Gems read the game's own state while Received counts requests, and the tests hold
 * one against the other.
 */
#include <gmock/gmock.h>

#include "engine/RecordingDevice.h"
#include "features/cards/CardContext.h"
#include "features/content_unlocking/inside/GameContentDatabase.h"
#include "features/economy/EconomySignals.h"
#include "features/economy/ICurrencyService.h"
#include "features/home/HomeSignals.h"
#include "features/lootboxes/ILootboxService.h"
#include "features/lootboxes/JackpotsDatabase.h"
#include "features/lootboxes/LootboxContext.h"
#include "features/lootboxes/LootboxSettingsDatabase.h"
#include "features/profile/PlayerProfileContext.h"
#include "features/quests/IGameEventManager.h"
#include "features/shop/ShopSignals.h"
#include "server/BingoSeasons.h"
#include "server/Holdings.h"
#include "tests/EveryPhone.h"

namespace {

using session::calls::BuyLootbox;
using session::calls::OpenLootbox;

// These ids start at 1, while the shop's tiles and the settings list count from 0, hence the id -
// 1 further down.
constexpr int Wooden = 1, Iron = 2, Diamond = 4;

class LootboxPlayTest : public testing::Test {
 protected:
  LootboxPlayTest() { _game.Server().Keep(RegisteredAccount()); }

  // The record must be kept before Restart, because the game learns its gems and lootboxes from
  // the server as it starts.
  void Begin(const engine::Decimal& gems, std::vector<lootboxes::UsualLootbox> owned = {}) {
    server::HoldingsRecord record;
    record.Hard = gems;
    record.Lootboxes = std::move(owned);
    _game.Server().Keep(record);
    Restart();
  }
  void Restart() {
    _game.Restart();
    Unlock();
  }
  // The level is set in the running game and not on the server, so Restart has to repeat this;
  // below level 9 the shelf stays closed.
  void Unlock() {
    for (auto& content : _game.Get<content_unlocking::GameContentDatabase>().Contents) {
      content.UnlockedShow = false;
    }
    _game.Get<profile::PlayerProfileContext>().ReplacePlayerLevel(9);
    _game.Wait(0.2);
  }
  // The shelves find their heights only when they are drawn.
  void OpenShop() {
    // The first round gets the shelves drawn, and the second opens the category again now that
    // their heights are known.
    for (const char* time : {"first", "then"}) {
      shop::OpenShop(_game.Get<engine::SignalBus>(), shop::EShopCategory::LootBoxes);
      _game.Wait(1);
      _game.Picture(time);
    }
  }
  void OpenInfo(int id) {
    OpenShop();
    _game.Tap("LootboxShopItemView#" + std::to_string(id - 1));
    _game.WaitFor("LootboxInfoView");
    _game.Wait(0.5);
    _game.Picture("info");
  }
  void Open() {
    _game.Tap("LootboxInfoView.buyButton");
    _game.Wait(1);
    // Goes by what is on the screen and not by a number of steps, so it suits any set of rewards.
    // If no show has appeared after the first second, the loop is skipped and nothing more is
    // tapped.
    while (_game.Sees("AnimationLootboxOpenView")) {
      const bool isLast = _game.Sees("allRewardsContinueButton");
      _game.Tap(isLast ? "allRewardsContinueButton" : "AnimationLootboxOpenView.continueButton");
      _game.Wait(0.5);
    }
  }
  // Looks the entity up on each call, so a test can ask again after a kill or a restart and get
  // the current one.
  lootboxes::LootboxEntity& Lootbox(int id) {
    return *_game.Get<lootboxes::LootboxContext>().GetEntityWithId(id);
  }
  engine::Decimal Gems() {
    return _game.Get<economy::ICurrencyService>()
        .GetCurrency(economy::ECurrencyType::Game)
        .FractionalCurrencyAmount()
        .Value;
  }

  GameDriver _game;
};

TEST_F(LootboxPlayTest, SeveralAreBoughtAtOnceOrNone) {
  Begin(15);
  OpenInfo(Iron);
  EXPECT_EQ(_game.Text("AllCurrenciesScoreView.hardCurrency"), "15");
  EXPECT_EQ(_game.Text("LootboxInfoView.buyButtonText"), "5");
  _game.Tap("removeButton");
  EXPECT_EQ(_game.Text("LootboxInfoView.buyButtonText"), "5") << "there is no less than one";
  _game.Tap("addButton");
  _game.Tap("addButton");
  // One lootbox to begin with and two more make 3, at 5 gems each, which takes all 15.
  EXPECT_EQ(_game.Text("LootboxInfoView.buyButtonText"), "15");
  _game.Tap("buyButton");
  _game.Wait(1);
  // Each lootbox is bought by a request of its own, so a purchase of three can also succeed in
  // part.
  EXPECT_EQ(_game.Server().Received(BuyLootbox).size(), 3u);
  EXPECT_EQ(Lootbox(Iron).Amount().Value, 3);
  EXPECT_EQ(Gems(), 0);
  EXPECT_EQ(_game.Text("LootboxInfoView.buyButtonText"), "Open");
  EXPECT_FALSE(_game.Sees("WaitingView"));
  for (const net::SendAnalyticsParams& report : _game.Server().Received(session::calls::SendAnalytics)) {
    EXPECT_NE(report.param, _game.Get<engine::RecordingDevice>().Id()) << "it opens the account";
  }
  _game.Kill();
  EXPECT_EQ(Lootbox(Iron).Amount().Value, 3);
  EXPECT_EQ(Gems(), 0);

  Begin(8);
  std::vector<std::string> missing;
  _game.On<economy::SignalNotEnoughHard>(
      [&](const economy::SignalNotEnoughHard& signal) { missing.push_back(signal.Value.ToString()); });
  OpenInfo(Iron);
  _game.Tap("addButton");
  _game.Tap("buyButton");
  _game.WaitFor("NotEnoughCurrencyView");
  // Two cost 10 and there are 8 gems, so 2 are missing. The expected vector has two entries of
  // "2", as the signal comes twice.
  EXPECT_EQ(missing, std::vector<std::string>(2, "2"));
  // Received still holds the three requests from before the restart, so 3 means that nothing was
  // sent for the purchase that was too dear.
  EXPECT_EQ(_game.Server().Received(BuyLootbox).size(), 3u);
}

TEST_F(LootboxPlayTest, TheShelfLightsUpUnderTheEyesOfWhoComesToLevel9) {
  server::HoldingsRecord record;
  record.Lootboxes = {{Iron, 2}};
  _game.Server().Keep(record);
  // Calls the driver's Restart and not the fixture's, which would unlock the shelf at once.
  _game.Restart();
  OpenShop();
  const engine::Vector2 place = _game.Place("LootboxShopItemView#1");
  _game.TapAt(place);
  _game.Wait(0.5);
  EXPECT_TRUE(_game.Sees("Opens at player level\u00A09"));
  EXPECT_FALSE(_game.Sees("LootboxInfoView"));
  EXPECT_FALSE(_game.Sees("amountNotification"));
  Unlock();
  // The tile must not move when the shelf opens, since the second tap goes to the point remembered
  // from before.
  EXPECT_NEAR(_game.Place("LootboxShopItemView#1").Y, place.Y, 0.1);
  EXPECT_EQ(_game.Text("LootboxShopItemView.amountNotification#1"), "2");
  _game.TapAt(place);
  _game.WaitFor("LootboxInfoView");
}

// The server may be newer than the game.
TEST_F(LootboxPlayTest, ACapsuleThatTheGameDoesntKnowCostsOnlyItself) {
  constexpr int Young = 99;
  Begin(0);
  auto& kinds = _game.Get<lootboxes::LootboxSettingsDatabase>().LootboxSettingsVos;
  // The newcomer is a copy of the iron one with another id, so the id is all that the game can
  // stumble over. It goes to the front of the list, where a failure would also take the known ones
  // behind it.
  lootboxes::LootboxSettingsVo young = kinds[Iron - 1];
  young.Id = Young;
  kinds.insert(kinds.begin(), young);
  _game.Allow("Not found lootbox style with id:99");
  _game.StartOver();
  int counted = 0;
  _game.On<home::SignalNotificationImage>([&](const home::SignalNotificationImage& badge) {
    if (badge.Place == home::NotificationImagePlace::Lootbox) counted = badge.Count;
  });
  Unlock();
  lootboxes::LootboxesInfoValue owned;
  owned.UsualLootboxes = {{Iron, 2}, {Young, 1}};
  _game.Server().Push(session::calls::GetLootboxesInfo, owned);
  OpenShop();
  EXPECT_EQ(_game.FindAll("LootboxShopItemView").size(), 4u);
  // The pushed reply has three owned lootboxes, two of iron and one unknown. The unknown one gets
  // neither a tile nor a place in the badge's number.
  EXPECT_EQ(counted, 3) << "the free one, and two of iron";
}

TEST_F(LootboxPlayTest, TheFreeOneComesBackInTime) {
  constexpr std::int64_t Hour = 60 * 60 * 1000;
  const std::int64_t morning = 20'000 * server::Call::DayMs;
  _game.Server().SetTime(morning);
  Begin(0);
  OpenInfo(Wooden);
  Open();
  EXPECT_EQ(_game.Server().Received(OpenLootbox).size(), 1u);
  // The wait is four hours from the opening, so moments later a little less than that is left.
  EXPECT_THAT(_game.Text("LootboxInfoView.buyButtonText"), testing::StartsWith("03:59:"));
  _game.Tap("LootboxInfoView.buyButton");
  _game.Wait(0.5);
  // A tap during the countdown must not reach the server.
  EXPECT_EQ(_game.Server().Received(OpenLootbox).size(), 1u);

  // The first opening came some seconds after morning. The extra 20 seconds outweigh them, so that
  // less than a full hour is left and the text starts with 00:59.
  _game.Server().SetTime(morning + 3 * Hour + 20'000);
  Restart();
  OpenInfo(Wooden);
  EXPECT_THAT(_game.Text("LootboxInfoView.buyButtonText"), testing::StartsWith("00:59:"));
  _game.Wait(3600);
  EXPECT_EQ(_game.Text("LootboxInfoView.buyButtonText"), "Open");
  Open();
  EXPECT_EQ(_game.Server().Received(OpenLootbox).size(), 2u);
  EXPECT_EQ(Lootbox(Wooden).Amount().Value, 0);
}

TEST_F(LootboxPlayTest, NoWindowPromisesPicturesOnceTheSeasonIsOver) {
  Begin(0);
  OpenInfo(Diamond);
  EXPECT_THAT(_game.Texts(), testing::HasSubstr("each, up to"));
  bingo::BingoDataValue data;
  data.BingoSeasonInfo = server::BingoSeasons().At(_game.Clock().UnixMilliseconds());
  data.BingoSeasonInfo.SeasonState = bingo::ESeasonState::AfterActivity;
  // The reply has to be in place before GetBingoData asks for it. The window stays open meanwhile,
  // so this also checks that its text changes without being opened anew.
  _game.Server().Reply(session::calls::GetBingoData, data);
  _game.Get<net::IWebSockets>().GetBingoData();
  _game.Wait(0.5);
  EXPECT_THAT(_game.Texts(), testing::Not(testing::HasSubstr("each, up to")));
}

TEST_F(LootboxPlayTest, TellsHowRareTheJackpotIs) {
  auto& jackpot = _game.Get<lootboxes::JackpotsDatabase>().JackpotsVo.LootboxJackpotVo;
  jackpot.Probability = jackpot.FreeProbability = 0.001F;
  const auto ratio = [this](lootboxes::ELootboxType type, std::int64_t price) {
    return _game.Get<lootboxes::ILootboxService>().GetChanceRatio({.Price = 100},
                                                                  {.Type = type, .Price = price});
  };
  // The pair reads as one to so many against: a chance of 0.001 is 1 to 999.
  EXPECT_EQ(ratio(lootboxes::ELootboxType::FreeLootbox, 0), std::pair(1, 999));
  // The price of 300 is three times the 100 in the first argument, which makes the jackpot three
  // times as likely, and 999 becomes 333.
  EXPECT_EQ(ratio(lootboxes::ELootboxType::PaidLootbox, 300), std::pair(1, 333));
  jackpot.FreeProbability = 0;
  // No chance at all gives a 0 on the right side, where a plain division would have no answer.
  EXPECT_EQ(ratio(lootboxes::ELootboxType::FreeLootbox, 0), std::pair(1, 0));
}

// Its openings are counted anew, which the game can't know before it asks.
TEST_F(LootboxPlayTest, ANewDayBeginsWithItsFirstOpening) {
  // One minute before the day ends, so that the wait of 60 seconds below carries the open window
  // into the next day.
  _game.Server().SetTime(20'001 * server::Call::DayMs - 60'000);
  Begin(0);
  OpenInfo(Wooden);
  _game.Wait(60);
  // Counted after midnight has passed, so the one request more that is expected below belongs to
  // the opening alone.
  const size_t asked = _game.Server().Received(session::calls::GetUsualLootboxTime).size();
  Open();
  EXPECT_THAT(_game.Text("LootboxInfoView.buyButtonText"), testing::StartsWith("03:59:"));
  EXPECT_EQ(_game.Server().Received(session::calls::GetUsualLootboxTime).size(), asked + 1);
}

TEST_F(LootboxPlayTest, TheLastTapOfAShowBuysNothing) {
  Begin(10, {{Iron, 1}});
  OpenInfo(Iron);
  Open();
  ASSERT_EQ(Lootbox(Iron).Amount().Value, 0);
  // With the last lootbox gone the same button now sells one for 5 gems, and there are 10 to
  // spend. Taps that go on at this pace must not buy, while one that follows a pause of 1.1
  // seconds does.
  for (const double pause : {0.7, 0.7, 1.1}) {
    _game.Tap("LootboxInfoView.buyButton");
    _game.Wait(pause);
  }
  EXPECT_TRUE(_game.Server().Received(BuyLootbox).empty());
  _game.Tap("LootboxInfoView.buyButton");
  _game.Tap("LootboxInfoView.buyButton");
  _game.Wait(1);
  EXPECT_EQ(_game.Server().Received(BuyLootbox).size(), 1u) << "two impatient taps are one purchase";
}

TEST_F(LootboxPlayTest, ACapsuleThatIsGoneLeavesNoPriceUnderTheFinger) {
  Begin(10, {{Iron, 1}});
  OpenInfo(Iron);
  server::HoldingsRecord record;
  record.Hard = 10;
  _game.Server().Keep(record);  // It was opened on another device.
  _game.Allow("openLootbox");
  _game.Tap("LootboxInfoView.buyButton");
  // From here on the button offers a purchase instead of an opening, so the tap 0.35 seconds later
  // is one that was still meant for opening.
  _game.WaitUntil("the server's word", [&] { return Lootbox(Iron).Amount().Value == 0; });
  _game.Wait(0.35);
  _game.Tap("LootboxInfoView.buyButton");
  _game.Wait(1.1);
  EXPECT_TRUE(_game.Server().Received(BuyLootbox).empty());
  _game.Tap("LootboxInfoView.buyButton");
  _game.Wait(1);
  EXPECT_EQ(_game.Server().Received(BuyLootbox).size(), 1u);
}

TEST_F(LootboxPlayTest, HurriedTapsOnATileOnlyShowWhatIsInIt) {
  Begin(10);
  OpenShop();
  // TapAt goes to a point of the screen whatever lies there, so after the window has opened the
  // other taps land on it and not on the tile.
  const engine::Vector2 tile = _game.Place("LootboxShopItemView#1");
  for (int i = 0; i < 10; ++i) {
    _game.TapAt(tile);
    _game.Wait(0.2);
  }
  EXPECT_TRUE(_game.Sees("LootboxInfoView"));
  EXPECT_TRUE(_game.Server().Received(BuyLootbox).empty());
}

// The server may have done it all the same, or know better.
TEST_F(LootboxPlayTest, AfterAFailureTheServersWordCounts) {
  Begin(10);
  _game.Allow("the test says no");
  _game.Server().Refuse(BuyLootbox, net::ErrorCode::UnknownError);
  OpenInfo(Iron);
  _game.Tap("addButton");
  _game.Tap("LootboxInfoView.buyButton");
  _game.Wait(1);
  // Two requests go out for the two lootboxes, and the refusal meets one of them, so 5 of the 10
  // gems are spent.
  EXPECT_EQ(Lootbox(Iron).Amount().Value, 1) << "the second was sold";
  EXPECT_EQ(Gems(), 5);

  // Delay holds back the answer, not the opening itself. After the line is cut the game has to
  // learn from the server that the lootbox is gone and its cards are there.
  _game.Server().Delay(OpenLootbox);
  _game.Tap("LootboxInfoView.buyButton");
  _game.Wait(0.5);
  _game.Server().HangUp();
  _game.WaitUntil("the server's word", [&] { return Lootbox(Iron).Amount().Value == 0; });
  _game.WaitForEnd("ReconnectView");
  _game.Wait(1);
  EXPECT_FALSE(_game.Sees("WaitingView"));
  const auto& owned = _game.Get<cards::CardContext>().GetGroup(cards::CardMatcher::Level);
  EXPECT_GT(owned.Count(), 1) << "the cards that were in it";
}

TEST_F(LootboxPlayTest, ALostPurchaseIsFoundThoughTheServerIsBusy) {
  Begin(10);
  _game.Allow("the test says no");
  _game.Server().Delay(BuyLootbox);
  OpenInfo(Iron);
  _game.Tap("LootboxInfoView.buyButton");
  // Now the game can't find out at once whether the purchase went through: the answer is held
  // back, and the question about its lootboxes is refused.
  _game.Server().Refuse(session::calls::GetLootboxesInfo, net::ErrorCode::ServerTemporarilyUnavailable);
  constexpr double TooLong = 21;
  _game.Wait(TooLong);
  EXPECT_TRUE(_game.Sees("Something went wrong. Let's try that again."));
  // The gems are already known to be spent while the lootbox is still missing, so for a while the
  // two don't match.
  EXPECT_EQ(Gems(), 5);
  EXPECT_EQ(Lootbox(Iron).Amount().Value, 0);
  // Nothing is tapped or pushed here; the game has to ask again by itself, and the limit of 130
  // seconds leaves it time for that.
  _game.WaitUntil(
      "the capsule", [&] { return Lootbox(Iron).Amount().Value == 1; }, 130);
}

TEST_F(LootboxPlayTest, AnAnswerThatComesTooLateIsShownAndNotCountedTwice) {
  Begin(10);
  OpenInfo(Iron);
  constexpr double TooLong = 21;
  _game.Server().Delay(BuyLootbox);
  _game.Tap("LootboxInfoView.buyButton");
  _game.Wait(TooLong);
  _game.Server().SendDelayed();
  _game.Wait(1);
  // The purchase may reach the game twice, once when it asks after the long wait and once with the
  // late answer. Counting both would give 2 lootboxes.
  EXPECT_EQ(Lootbox(Iron).Amount().Value, 1);
  EXPECT_EQ(Gems(), 5);

  _game.Server().Delay(OpenLootbox);
  _game.Tap("LootboxInfoView.buyButton");
  // Without this reply the game can't learn of the new cards before the late answer brings them.
  _game.Server().Lose(session::calls::GetUsersCards);
  _game.Wait(TooLong);
  // Taken after the long wait and before the late answer, so the comparison below shows whether
  // that answer adds the gems a second time.
  const engine::Decimal gems = Gems();
  _game.Server().SendDelayed();
  _game.Wait(1);
  EXPECT_TRUE(_game.Sees("AnimationLootboxOpenView")) << "with cards that the game hasn't heard of yet";
  EXPECT_EQ(Lootbox(Iron).Amount().Value, 0);
  EXPECT_EQ(Gems(), gems);
  const auto cards = _game.Server().Kept<server::HoldingsRecord>().Cards;
  EXPECT_GT(cards.size(), 1u);
  // Experience added twice, or not at all, would differ from the server's record here.
  for (const cards::Card& card : cards) {
    EXPECT_EQ(_game.Get<cards::CardContext>().GetEntityWithId(card.cardId)->Experience().Value,
              card.experience);
  }
}

TEST_F(LootboxPlayTest, AStartAfterAFailureBringsWhatWasInIt) {
  Begin(0, {{Iron, 1}});
  OpenInfo(Iron);
  _game.Server().Delay(OpenLootbox);
  _game.Tap("LootboxInfoView.buyButton");
  _game.Wait(0.5);
  _game.Server().HangUp();
  // Too short for the game to recover by itself, so the new start has to bring the news.
  _game.Wait(0.1);
  _game.StartOver();
  EXPECT_EQ(Lootbox(Iron).Amount().Value, 0);
}

TEST_F(LootboxPlayTest, AnOpenedCapsuleCountsThoughTheGameIsKilled) {
  Begin(0, {{Iron, 1}});
  OpenInfo(Iron);
  _game.Tap("LootboxInfoView.buyButton");
  _game.Wait(1);
  // The counters have to be written out before the kill, or the check would depend on how far the
  // writing had come.
  _game.Get<engine::Preferences>().FlushAndWait();
  _game.Kill();
  for (const char* counter : {"game.lootboxopen", "game.openchest.1", "game.getcard"}) {
    EXPECT_GE(_game.Get<quests::IGameEventManager>().GetKeyValue(quests::EventLifeType::Day, counter), 1)
        << counter;
  }
}

TEST_F(LootboxPlayTest, ReadsWellOnEveryPhone) {
  // With 12 diamond lootboxes and none of iron, the pictures show both a window that opens and one
  // that sells, and a number of two digits.
  Begin(15, {{Diamond, 12}});
  OnEveryPhone(_game, [this](const std::string& phone) {
    OpenShop();
    LookAt(_game, "InappView", phone);
    for (const int id : {Wooden, Iron, Diamond}) {
      OpenInfo(id);
      LookAt(_game, "LootboxInfoView", phone + "-" + std::to_string(id));
      _game.Tap("LootboxInfoView.closeButton");
      _game.WaitForEnd("LootboxInfoView");
    }
  });
}

}  // namespace
