/*
 * Plays the show that follows the opening of a lootbox: a tap for each reward, then the jackpot,
 * then all rewards together. The tests change _opened and push it as the server's reply, so no
 * lootbox has to be owned or bought first. Open waits until the show is on the screen and Tap
 * takes it one step on. The rewards are credited when the reply comes, and the show only tells of
 * them.
 */
#include <gmock/gmock.h>

#include "features/economy/ICurrencyService.h"
#include "features/lootboxes/LootboxSignals.h"
#include "features/lootboxes/view/AnimationLootboxOpenController.h"
#include "server/Holdings.h"
#include "tests/EveryPhone.h"

namespace {

using testing::ElementsAre;

class OpeningPlayTest : public testing::Test {
 protected:
  OpeningPlayTest() {
    _opened.LootboxId = 3;
    _opened.ScienceReward = 40;
    _opened.CardRewards = {{6, 12}, {105, 5}};
    _opened.HardReward = 500000;
    _opened.JackpotPool = "1234.5";
  }
  // What the server says after the player has pressed the button.
  void Open() {
    _game.Server().Push(session::calls::OpenLootbox, _opened);
    _game.WaitFor("AnimationLootboxOpenView");
  }
  // A currency has either a whole or a fractional amount, and reading the one it lacks has to be
  // avoided, hence the question first.
  std::string Balance(economy::ECurrencyType type) {
    const economy::CurrencyEntity& balance = _game.Get<economy::ICurrencyService>().GetCurrency(type);
    return balance.HasCurrencyAmount() ? balance.CurrencyAmount().Value.ToString()
                                       : balance.FractionalCurrencyAmount().Value.ToString();
  }
  // The next step, and time for it.
  void Tap() {
    _game.Tap("AnimationLootboxOpenView.continueButton");
    _game.Wait(4);
  }

  GameDriver _game;
  lootboxes::OpenLootboxValue _opened;
};

TEST_F(OpeningPlayTest, ShowsEachRewardUntilTheNextTapAndThenAllOfThem) {
  std::vector<std::int64_t> counted;
  // Has to listen before Open, because the cards are counted as soon as the reply arrives and not
  // when they are shown.
  _game.On<lootboxes::SignalCardGet>(
      [&](const lootboxes::SignalCardGet& signal) { counted.push_back(signal.Amount); });
  Open();
  EXPECT_THAT(counted, ElementsAre(12, 5));
  EXPECT_EQ(Balance(economy::ECurrencyType::Science), "90") << "all is the player's before he sees it";
  // The reward of 500000 leaves a balance of 5, so HardReward is not given in whole gems.
  EXPECT_EQ(Balance(economy::ECurrencyType::Game), "5");
  _game.Wait(5);
  std::vector<std::string> seen;
  for (int i = 0; i < 3; ++i) {
    Tap();
    seen.push_back(_game.Text("LootboxRewardView.nameText"));
  }
  EXPECT_THAT(seen, ElementsAre("SCIENCE POINTS", "JACKPOT JACK", "FISH BANK"));
  Tap();
  auto& view = _game.Get<lootboxes::AnimationLootboxOpenView>();
  EXPECT_EQ(view.LootboxJackpotView->SlotElements()[1].CurrentText(), "5");
  Tap();
  // Science, two cards and the gems make four; the jackpot has no item here.
  EXPECT_EQ(_game.FindAll("CardViewItemLootboxView").size(), 4u);
  EXPECT_TRUE(_game.Sees("AnimationLootboxOpenView"));
  _game.Tap("allRewardsContinueButton");
  _game.Wait(2);
  EXPECT_FALSE(_game.Sees("AnimationLootboxOpenView"));
}

TEST_F(OpeningPlayTest, ACardAtItsHighestLevelHasItsPlaceInTheShow) {
  server::HoldingsRecord record;
  record.Cards = {{.cardId = 6, .experience = 30, .level = 10}};
  _game.Server().Keep(record);
  // The game reads its cards from the server when it starts, so the record has to be kept before
  // this.
  _game.Restart();
  Open();
  _game.Wait(5);
  Tap();
  Tap();
  EXPECT_EQ(_game.Text("LootboxRewardView.nameText"), "JACKPOT JACK");
  EXPECT_EQ(_game.Text("LootboxRewardView.cardAvailableText"), "Top level");
}

TEST_F(OpeningPlayTest, WhoCantWaitIsThroughInAFewSeconds) {
  Open();
  int taps = 0;
  // The limit of 100 ends the loop if the last button never comes, and the check below then fails
  // instead of the test hanging.
  while (!_game.Sees("allRewardsContinueButton") && taps < 100) {
    _game.Tap("AnimationLootboxOpenView.continueButton");
    _game.Wait(0.15);
    ++taps;
    // With quick taps the effects of the science step could still be running when the card
    // appears.
    EXPECT_FALSE(_game.Sees("Jackpot Jack") && _game.Sees("ScienceFxView")) << "that was the reward before";
  }
  // 40 taps with 0.15 seconds between them take 6 seconds.
  EXPECT_LT(taps, 40) << "six seconds";
  _game.Tap("allRewardsContinueButton");
  _game.WaitForEnd("AnimationLootboxOpenView", 2);
}

TEST_F(OpeningPlayTest, GoesOnAfterALostConnection) {
  Open();
  _game.Wait(1.2);
  // The connection breaks just after a tap, in the middle of a step, and the show has to go on
  // from there without a new reply.
  _game.Tap("AnimationLootboxOpenView.continueButton");
  _game.Server().HangUp();
  _game.WaitFor("ReconnectView");
  _game.WaitForEnd("ReconnectView");
  for (int i = 0; i < 5; ++i) Tap();
  _game.Tap("allRewardsContinueButton");
  _game.WaitForEnd("AnimationLootboxOpenView", 2);
  EXPECT_TRUE(_game.Sees("HomeView"));
}

// The server may be newer than the game.
TEST_F(OpeningPlayTest, WhatTheGameDoesntKnowIsLeftOut) {
  for (const char* trouble : {"there is no card 999", "bingo item with id: 999"}) _game.Allow(trouble);
  // A reward of zero gets no step, and neither does the unknown card, so the first tap already
  // leads to card 6.
  _opened.ScienceReward = 0;
  _opened.CardRewards = {{999, 1}, {6, 12}};
  _opened.BingoItemRewards = {{999, 1}};
  Open();
  _game.Wait(5);
  Tap();
  EXPECT_EQ(_game.Text("LootboxRewardView.nameText"), "JACKPOT JACK");
  Tap();
  Tap();
  EXPECT_EQ(_game.FindAll("CardViewItemLootboxView").size(), 2u) << "the card and the gems";
}

TEST_F(OpeningPlayTest, AShowThatFailsClosesAndLeavesNothingForTheNextOne) {
  _game.Allow("there is no lootbox 999");
  _game.Allow("lootbox style with id:999");
  const int known = std::exchange(_opened.LootboxId, 999);
  // Pushed directly, since Open would wait for a view that is not going to stay.
  _game.Server().Push(session::calls::OpenLootbox, _opened);
  _game.Wait(0.5);
  EXPECT_FALSE(_game.Sees("AnimationLootboxOpenView"));

  _opened.LootboxId = known;
  // Only the gems are left in the second reply. Science or cards kept from the failed show would
  // add a step before the jackpot and raise the count of 1 at the end.
  _opened.CardRewards.clear();
  _opened.ScienceReward = 0;
  Open();
  _game.Wait(2);
  Tap();
  EXPECT_TRUE(_game.Sees("LootboxJackpotView")) << "nothing else was in it";
  Tap();
  EXPECT_EQ(_game.FindAll("CardViewItemLootboxView").size(), 1u);
}

TEST_F(OpeningPlayTest, ReadsWellOnEveryPhone) {
  _opened.JackpotReward = "98765.4";
  _opened.BingoItemRewards = {{101, 2}};
  OnEveryPhone(_game, [this](const std::string& phone) {
    Open();
    _game.Wait(1);
    LookAt(_game, "AnimationLootboxOpenView", phone + "-closed");
    // The names only label the pictures, so their order has to follow the steps of the show:
    // science, two cards, the jackpot, two steps for the bingo item, and all together.
    for (const char* step : {"science", "coach", "card", "jackpot", "back", "front", "all"}) {
      Tap();
      LookAt(_game, "AnimationLootboxOpenView", phone + "-" + step);
    }
    // Closes the show, so that the next phone begins with a new one.
    _game.Tap("allRewardsContinueButton");
    _game.Wait(2);
  });
}

}  // namespace
