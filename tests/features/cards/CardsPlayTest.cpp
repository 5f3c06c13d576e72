/*
 * Plays the card collection through its screens and its service, against a server whose holdings
 * and answers the tests control. Begin() leaves science and cards with that server and restarts
 * the game, which takes them up as for a returning player. A test then raises a card, by the
 * upgrade button or LevelUpCard(), and compares what views, card entities and science say
 * afterwards. Several tests hold back, refuse or lose answers, to see that a level is paid for
 * once and neither forgotten nor repeated. They share a price: card 1 goes from level 3 to 4 for
 * 320 science and 100 experience.
 */
#include <gmock/gmock.h>

#include "features/cards/CardContext.h"
#include "features/cards/CardDatabases.h"
#include "features/cards/ICardService.h"
#include "features/cards/view/CardsListController.h"
#include "features/economy/EconomySignals.h"
#include "features/economy/ICurrencyService.h"
#include "features/home/HomeSignals.h"
#include "features/lootboxes/ILootboxService.h"
#include "features/profile/PlayerProfileContext.h"
#include "features/quests/IGameEventManager.h"
#include "server/Holdings.h"
#include "tests/EveryPhone.h"
#include "ui/NotificationSignals.h"

namespace {

using session::calls::UpgradeCard;

class CardsPlayTest : public testing::Test {
 protected:
  // The player comes back to these.
  void Begin(std::int64_t science, std::vector<cards::Card> owned) {
    // The record has to be with the server before the restart, because the game takes over its
    // holdings when it starts.
    server::HoldingsRecord record;
    record.Science = science;
    record.Cards = std::move(owned);
    _game.Server().Keep(record);
    Restart();
  }
  void Restart() {
    _game.Restart();
    // Set after the start and before the wait, so that what runs in those 0.2 seconds already sees
    // level 9.
    _game.Get<profile::PlayerProfileContext>().ReplacePlayerLevel(9);
    _game.Wait(0.2);
  }
  void OpenList() {
    if (_game.Sees("dropDownButton")) _game.Tap("dropDownButton");
    _game.Tap("cardsButton");
    _game.WaitFor("CardsListView");
    _game.Wait(0.5);
    _game.Picture("list");  // Only what was drawn has its place.
  }
  void OpenCard(const std::string& item = "CardsListItemView") {
    _game.Tap(item);
    _game.WaitFor("CardInfoView");
    _game.Wait(0.5);
  }
  std::int64_t Science() {
    // The game's own amount, not the server's record: a test learns from it whether the game took
    // over what the server holds.
    return _game.Get<economy::ICurrencyService>()
        .GetCurrency(economy::ECurrencyType::Science)
        .CurrencyAmount()
        .Value.To<std::int64_t>();
  }
  // Looks the card up on each call, so a test may restart the game between two reads. The result
  // is dereferenced unchecked, so the id must have an entity.
  cards::CardEntity& Card(int id) { return *_game.Get<cards::CardContext>().GetEntityWithId(id); }

  GameDriver _game;
};

TEST_F(CardsPlayTest, ACardRisesALevelForExperienceAndScience) {
  Begin(500, {{.cardId = 1, .experience = 130, .level = 3}});
  OpenList();
  OpenCard();
  _game.Picture("before");
  EXPECT_EQ(_game.Text("levelProgress"), "130/100");
  const std::string power = _game.Text("skillPower");
  _game.Tap("upgradeButton");
  _game.WaitFor("CardLevelUpView");
  _game.Wait(0.5);
  _game.Picture("level up");
  EXPECT_EQ(_game.Text("bonusNumberText"), power);
  EXPECT_NE(_game.Text("bonusNumberUpText"), power);
  EXPECT_EQ(_game.Text("experienceText"), "30/200");
  _game.Tap("CardLevelUpView.closeButton");
  _game.Wait(0.5);
  EXPECT_EQ(_game.Text("level"), "Level 4");
  // 30 of the 200 experience for level 5 is too little to offer another upgrade.
  EXPECT_FALSE(_game.Sees("upgradeButton"));

  // The first pass looks at the running game, the second at what is there after the restart that
  // ends the first. Both must find 500 - 320 = 180 science and 130 - 100 = 30 experience.
  for (const char* when : {"at once", "after a restart"}) {
    SCOPED_TRACE(when);
    EXPECT_EQ(Science(), 180);
    EXPECT_EQ(Card(1).Level().Value, 4);
    EXPECT_EQ(Card(1).Experience().Value, 30);
    EXPECT_EQ(Card(1).ExperienceForLevelUp().Value, 200);
    Restart();
  }
}

// The server may be newer than the game.
TEST_F(CardsPlayTest, ACardThatTheGameDoesntKnowCostsOnlyItself) {
  constexpr int Young = 99;
  // At the first start the game has no settings for card 99, at the second it has settings but no
  // style, hence two messages to allow.
  for (const char* trouble : {"Style for card id: 99 not found", "knows a card 99"}) _game.Allow(trouble);
  Begin(0, {{.cardId = 1, .level = 1}, {.cardId = Young, .level = 1}});
  auto& all = _game.Get<cards::CardSettingsDatabase>().CardSettingsVos;
  // Taken before the insertion, so card 99 isn't in this count.
  const size_t known = all.size();
  // A copy of the first card's settings under the new id, put at the very front: the card that
  // can't be shown comes before those that still must be.
  all.insert(all.begin(), all.front())->Id = Young;
  _game.StartOver();
  _game.Get<profile::PlayerProfileContext>().ReplacePlayerLevel(9);
  int counted = 0;
  _game.On<home::SignalNotificationImage>([&](const home::SignalNotificationImage& badge) {
    if (badge.Place == home::NotificationImagePlace::Card) counted = badge.Count;
  });
  _game.Wait(0.2);
  OpenList();
  EXPECT_EQ(
      _game.Get<cards::CardsListView>().Coaches.Count() + _game.Get<cards::CardsListView>().Artifacts.Count(),
      static_cast<int>(known));
  // The server holds two cards for the player, but the badge may count card 1 alone.
  EXPECT_EQ(counted, 1);
}

TEST_F(CardsPlayTest, WhatTheCardCantPayIsNotAskedFor) {
  // 320 is exactly the price for card 1 and 180 short of the 500 for card 5, so one amount serves
  // both halves of the test.
  Begin(320, {{.cardId = 1, .experience = 100, .level = 3}, {.cardId = 5, .experience = 100, .level = 3}});
  std::int64_t missing = 0;
  _game.On<economy::SignalNotEnoughScience>(
      [&](const economy::SignalNotEnoughScience& signal) { missing = signal.MissingAmount; });
  OpenList();
  OpenCard("CardsListItemView#4");
  _game.Tap("upgradeButton");
  _game.Wait(0.5);
  _game.Picture("short of science");
  EXPECT_EQ(missing, 180);
  // The game has to notice the lack by itself, before any request goes out.
  EXPECT_TRUE(_game.Server().Received(UpgradeCard).empty());

  _game.Tap("NotEnoughCurrencyView.close");
  _game.Wait(0.3);

  // The next card's turn, which the server refuses at first.
  _game.Tap("CardInfoView.closeButton");
  _game.Wait(4);
  OpenCard();
  _game.Allow("Status code: 128");
  // Holds for one request: the second tap below goes through with nothing changed here.
  _game.Server().Refuse(UpgradeCard, net::ErrorCode::NotEnoughCardExperience);
  std::vector<std::string> arguments;
  _game.On<ui::SignalGameplayNotification>(
      [&](const ui::SignalGameplayNotification& notice) { arguments = notice.Arguments; });
  _game.Tap("upgradeButton");
  _game.Wait(1);
  EXPECT_THAT(arguments, testing::ElementsAre("128"));
  // A refusal has to end the waiting and leave science and level untouched, or the second tap
  // would have nothing to pay with.
  EXPECT_FALSE(_game.Sees("WaitingView"));
  EXPECT_EQ(Science(), 320);
  EXPECT_EQ(Card(1).Level().Value, 3);
  _game.Tap("upgradeButton");
  _game.WaitFor("CardLevelUpView");
  EXPECT_EQ(_game.Server().Received(UpgradeCard).size(), 2u);
}

// The second achievement for coaches is for level 5.
TEST_F(CardsPlayTest, OnlyALevelThatWasReachedIsAnAchievement) {
  const auto counted = [this](const char* what = "game.upgradecoach.2") {
    return _game.Get<quests::IGameEventManager>().GetKeyValue(quests::EventLifeType::Day, what);
  };
  Begin(5000, {{.cardId = 1, .experience = 5000, .level = 4}});
  EXPECT_EQ(counted("game.upgradecoach"), 0) << "the day's quest takes a new level";
  OpenList();
  OpenCard();
  _game.Allow("the test says no");
  _game.Server().Refuse(UpgradeCard, net::ErrorCode::UnknownError);
  _game.Tap("upgradeButton");
  _game.Wait(1);
  // The refused tap asked for level 5 just as the next one does, so counting at the request
  // instead of at the answer would show up here.
  EXPECT_EQ(counted(), 0);
  _game.Tap("upgradeButton");
  _game.WaitFor("CardLevelUpView");
  EXPECT_EQ(counted(), 1);
}

TEST_F(CardsPlayTest, WhatTheServerTellsWithALevelUpIsntCountedTwice) {
  Begin(500, {{.cardId = 1, .experience = 130, .level = 3}});
  // The level up stays unanswered while two more questions go out, whose answers can already
  // include it. When all of them arrive together, the game must not take another 320 science and
  // 100 experience for the same level.
  _game.Server().Delay(UpgradeCard);
  _game.Get<cards::ICardService>().LevelUpCard(Card(1));
  _game.Wait(0.2);
  _game.Server().Delay(session::calls::GetUserInfo);
  _game.Get<net::IWebSockets>().GetUserInfo();
  _game.Wait(0.2);
  // A capsule that can't be bought makes the game ask for everything.
  _game.FailNext(session::calls::BuyLootbox, false);
  _game.Server().Delay(session::calls::GetUsersCards);
  _game.Get<economy::ICurrencyService>().Addition(
      economy::FractionalCurrency{economy::ECurrencyType::Game, 100});
  _game.Get<lootboxes::ILootboxService>().BuyLootbox(2, 1);
  _game.Wait(0.2);
  _game.Server().SendDelayed();
  _game.Wait(0.2);
  EXPECT_EQ(Science(), 180);
  EXPECT_EQ(Card(1).Level().Value, 4);
  EXPECT_EQ(Card(1).Experience().Value, 30);
}

TEST_F(CardsPlayTest, ARefusedLevelUpBringsWhatTheServerHas) {
  Begin(5000, {{.cardId = 1, .experience = 130, .level = 3}});
  server::HoldingsRecord record;  // It was raised on another device.
  record.Science = 180;
  record.Cards = {{.cardId = 1, .experience = 30, .level = 4}};
  _game.Server().Keep(record);
  // No refusal is ordered here: the server's new record has 30 of 200 experience, while the game
  // still believes in 130 of 100.
  _game.Allow("upgradeCard");
  _game.Get<cards::ICardService>().LevelUpCard(Card(1));
  _game.Wait(0.5);
  EXPECT_EQ(Science(), 180);
  EXPECT_EQ(Card(1).Level().Value, 4);
  EXPECT_FALSE(Card(1).IsReadyForLevelUp());
}

TEST_F(CardsPlayTest, AnOlderAnswerSaysNothingOfALostLevelUp) {
  Begin(5000, {{.cardId = 1, .experience = 5000, .level = 3}});
  auto& service = _game.Get<cards::ICardService>();
  // Asked before the level up, so this answer can tell only of level 3. Taken for news of the lost
  // one, it would make the game believe that the card was never raised, and ask a second time.
  _game.Server().Delay(session::calls::GetUsersCards);
  _game.Get<net::IWebSockets>().GetUsersCards();
  _game.Server().Delay(UpgradeCard);
  service.LevelUpCard(Card(1));
  _game.Wait(0.2);
  _game.Server().Lose(session::calls::GetUsersCards);
  constexpr double TooLong = 21;
  _game.Wait(TooLong);
  _game.Server().SendDelayed();
  _game.Wait(0.2);
  // With 5000 experience the card could well be raised again, so only the open question about the
  // first level up holds this one back.
  service.LevelUpCard(Card(1));
  _game.Wait(0.2);
  EXPECT_EQ(_game.Server().Received(UpgradeCard).size(), 1u) << "first the lost one has to be found";
  EXPECT_EQ(Card(1).Level().Value, 4);
}

TEST_F(CardsPlayTest, ALevelUpWhoseAnswerGotLostIsFoundAgain) {
  Begin(2000, {{.cardId = 1, .experience = 400, .level = 3}});
  OpenList();
  OpenCard();
  _game.Server().Delay(UpgradeCard);
  _game.Tap("upgradeButton");
  _game.Wait(0.5);
  // The server has already raised the card and only its answer is held, so hanging up loses the
  // answer and not the level.
  _game.Server().HangUp();
  _game.WaitUntil("the card as the server has it", [&] { return Card(1).Level().Value == 4; });
  // Paid once: 2000 - 320 and 400 - 100. The 300 left are more than the 200 for level 5, so the
  // next tap must work unless the lost request still blocks the card.
  EXPECT_EQ(Science(), 1680);
  EXPECT_EQ(Card(1).Experience().Value, 300);
  _game.Wait(1);
  _game.Tap("upgradeButton");
  _game.WaitUntil("the next level", [&] { return Card(1).Level().Value == 5; });
}

TEST_F(CardsPlayTest, AStartAfterALostLevelUpTakesTheNextOne) {
  Begin(5000, {{.cardId = 1, .experience = 5000, .level = 3}});
  _game.Server().Delay(UpgradeCard);
  _game.Get<cards::ICardService>().LevelUpCard(Card(1));
  _game.Wait(0.5);
  _game.Server().HangUp();
  _game.Wait(0.1);
  _game.StartOver();
  // Checked without a wait, since the start itself has to bring the level that the server gave.
  EXPECT_EQ(Card(1).Level().Value, 4);
  _game.Get<cards::ICardService>().LevelUpCard(Card(1));
  _game.Wait(0.5);
  EXPECT_EQ(Card(1).Level().Value, 5);
}

TEST_F(CardsPlayTest, TheCollectionReadsWellOnEveryPhone) {
  Begin(500, {{.cardId = 1, .experience = 130, .level = 3},
              {.cardId = 2, .experience = 12'000, .level = 10},
              {.cardId = 10, .experience = 2'999, .level = 8},
              {.cardId = 104, .experience = 5, .level = 1}});
  // Each round closes the list again, because OpenList() begins at the buttons outside it.
  OnEveryPhone(_game, [this](const std::string& phone) {
    OpenList();
    LookAt(_game, "CardsListView", phone);
    for (const char* card : {"CardsListItemView", "CardsListItemView#1", "CardsListItemView#3"}) {
      _game.Tap(card);
      // "CardsListItemView" has 17 letters, so this leaves "", "#1" or "#3" and each picture gets
      // its own name. substr() accepts a start equal to the length but throws beyond it.
      LookAt(_game, "CardInfoView", phone + std::string(card).substr(17));
      _game.Tap("CardInfoView.closeButton");
      _game.Wait(0.5);
    }
    _game.Tap("CardsListView.closeButton");
    _game.Wait(0.5);
  });
}

}  // namespace
