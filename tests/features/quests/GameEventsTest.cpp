/*
 * Covers the counters behind quests, achievements and tutorials, which run over three spans: all
 * time, the session and the day. The first tests drive the manager alone on preferences in a
 * temporary folder and look at totals, subscriptions and storage. The last ones play the whole
 * game and check that actions reach the counters and that replies from the server start a new day.
 */
#include <gmock/gmock.h>

#include <QTemporaryDir>

#include "core/DataService.h"
#include "core/PreferenceKeys.h"
#include "engine/Preferences.h"
#include "features/board/IHangarsService.h"
#include "features/board/IItemService.h"
#include "features/economy/IWorkingUnitService.h"
#include "features/economy/WorkingUnitContext.h"
#include "features/quests/QuestSignals.h"
#include "features/quests/inside/DisplayEventStrategies.h"
#include "features/quests/inside/GameEventManager.h"
#include "server/Holdings.h"
#include "tests/GameDriver.h"

namespace {

using quests::EventLifeType;
using testing::ElementsAre;
using testing::IsEmpty;

// Values returns its numbers in this order, so ElementsAre(4, 0, 0) means 4 for all time and
// nothing for the session and the day.
constexpr EventLifeType LifeTypes[] = {EventLifeType::PlayerLife, EventLifeType::Session, EventLifeType::Day};

class GameEventManagerTest : public testing::Test {
 protected:
  std::vector<int> Values(const std::string& key) {
    std::vector<int> values;
    for (const EventLifeType type : LifeTypes) values.push_back(_events.GetKeyValue(type, key));
    return values;
  }

  // Each member is built from the one before it, so the order of the declarations matters.
  QTemporaryDir _folder;
  engine::Preferences _preferences{_folder.path().toStdString()};
  core::DataService _data{_preferences};
  quests::GameEventManager _events{_data};
};

TEST_F(GameEventManagerTest, TellsSubscribersEachNewTotal) {
  std::vector<int> told, toldLater;
  engine::Subscription later;
  engine::Subscription first =
      _events.Subscribe(EventLifeType::Day, "merge", [&](const std::string&, int value) {
        told.push_back(value);
        if (value < 2) return;
        // As a tutorial does whose next step counts the same thing.
        first.End();
        // The new subscriber hears neither the total being told, 2, nor the current one on
        // joining; its first call is the next change, 3.
        later = _events.Subscribe(EventLifeType::Day, "merge",
                                  [&](const std::string&, int total) { toldLater.push_back(total); });
      });
  EXPECT_THAT(Values("merge"), ElementsAre(0, 0, 0));
  for (int i = 0; i < 3; ++i) _events.AddValueAllCollectors("merge", 1);
  EXPECT_THAT(Values("merge"), ElementsAre(3, 3, 3));
  EXPECT_THAT(told, ElementsAre(1, 2));
  EXPECT_THAT(toldLater, ElementsAre(3));

  // Resetting or removing a counter makes it read 0 without telling the subscribers. The total for
  // all time is untouched.
  _events.ResetValueCollector(EventLifeType::Day, "merge");
  _events.RemoveValueCollector(EventLifeType::Session, "merge");
  EXPECT_THAT(Values("merge"), ElementsAre(3, 0, 0));
  EXPECT_THAT(toldLater, ElementsAre(3));
  EXPECT_THROW(_events.GetKeyValue(static_cast<EventLifeType>(3), "merge"), std::out_of_range);
}

TEST_F(GameEventManagerTest, ANewDayEmptiesTheDayAndTheSession) {
  std::vector<int> told;
  const auto day = _events.Subscribe(EventLifeType::Day, "merge",
                                     [&](const std::string&, int value) { told.push_back(value); });
  _events.AddValueAllCollectors("merge", 4);
  // Unlike a single reset, this tells the day's subscriber of the 0 and keeps the subscription, so
  // the next merge arrives as 1.
  _events.ClearAllCollectors();
  EXPECT_THAT(Values("merge"), ElementsAre(4, 0, 0));
  _events.AddValueAllCollectors("merge", 1);
  EXPECT_THAT(told, ElementsAre(4, 0, 1));
}

TEST_F(GameEventManagerTest, KeepsTheDayAndAllTimeOnTheDevice) {
  _events.AddValueAllCollectors("merge", 4);
  // Counted for all time alone, which puts a second key into that record.
  _events.AddValueCollector(EventLifeType::PlayerLife, "buy", 1);
  _events.SaveCollectors();
  // Keys and values are two lists matched by position, so they must keep the same order and
  // length.
  EXPECT_EQ(_data.GetString(core::PreferenceKeys::AllTimeEvents),
            R"({"Keys":["merge","buy"],"Values":[4,1]})");
  _data.SetString(core::PreferenceKeys::AllTimeEvents, R"({"Keys":["merge","buy"],"Values":[4]})");
  // The constructor reads what is stored, so a second manager on the same data stands for a
  // restart. The session is not stored and begins at 0.
  quests::GameEventManager restarted(_data);
  EXPECT_EQ(restarted.GetKeyValue(EventLifeType::PlayerLife, "merge"), 4);
  EXPECT_EQ(restarted.GetKeyValue(EventLifeType::PlayerLife, "buy"), 0) << "its value is missing";
  EXPECT_EQ(restarted.GetKeyValue(EventLifeType::Session, "merge"), 0);
  EXPECT_EQ(restarted.GetKeyValue(EventLifeType::Day, "merge"), 4);

  // Unreadable data counts as empty instead of stopping the game.
  _data.SetString(core::PreferenceKeys::DayEvents, "{broken");
  EXPECT_EQ(quests::GameEventManager(_data).GetKeyValue(EventLifeType::Day, "merge"), 0);
}

TEST(DisplayEventStrategyTest, ShowsNoMoreThanIsAskedFor) {
  EXPECT_EQ(quests::DefaultDisplayEventStrategy().GetValues(7, 10), "7/ 10");
  EXPECT_EQ(quests::DefaultDisplayEventStrategy().GetValues(7, 5), "5/ 5");
  // Seconds are shown as full minutes: 150 gives 2, with the half minute dropped, and 600 gives
  // 10.
  EXPECT_EQ(quests::SessionTimeDisplayEventStrategy().GetValues(150, 600), "2/ 10");
}

// What quests, achievements and tutorials ask for must be counted by playing.
class GameEventsPlayTest : public testing::Test {
 protected:
  int Get(const std::string& key, EventLifeType type = EventLifeType::Session) {
    return _game.Get<quests::IGameEventManager>().GetKeyValue(type, key);
  }
  // Sends the reply by which the server announces the end of a day. Status 0 is success.
  void StartDay(std::int64_t end, int status = 0) {
    quests::SignalQuestsReply reply;
    reply.Value.status = net::ErrorCode(std::int64_t(status));
    reply.Value.EndDateMM = end;
    _game.Get<engine::SignalBus>().Fire(reply);
  }

  GameDriver _game;
};

TEST_F(GameEventsPlayTest, WhatThePlayerDoesIsCounted) {
  _game.Tap("FastBuyButtonView");
  _game.Tap("FastBuyButtonView");
  _game.Wait(1);
  _game.Drag("HangarItemView#0", "HangarItemView#1");
  _game.Wait(3);
  _game.Tap("UnitUnlockView.close");
  _game.Wait(1);
  _game.Tap("unitShopButton");
  _game.Wait(1);
  _game.Tap("UnitShopView.close");
  _game.Wait(1);
  // Two cats are bought and merged into one, hence two purchases and one merge.
  const std::map<std::string, int> counts = {
      {"game.mergeunit", 1},        {"game.mergeunit.3", 1},     {"game.newunitmerge", 1},
      {"game.buyunit", 2},          {"game.tutorialunitbuy", 2}, {"Window.UnitShop.Open", 1},
      {"Window.UnitShop.Close", 1},
  };
  for (const auto& [key, count] : counts) EXPECT_EQ(Get(key), count) << key;
  // The waits above add up to 7 seconds of play, so 5 leaves some room.
  EXPECT_GE(Get("game.sessiontimeS", EventLifeType::PlayerLife), 5);
  // Windows count for the session but not for the day.
  EXPECT_EQ(Get("Window.UnitShop.Open", EventLifeType::Day), 0);
}

TEST_F(GameEventsPlayTest, WhatThePlayerHasAlreadyCountsForEachDay) {
  server::HoldingsRecord has;
  has.Cards = {{.cardId = 1, .level = 10}};
  _game.Server().Keep(has);
  // The cards are on the server now; the restart makes the game fetch them.
  _game.Restart();
  _game.Wait(0.5);
  EXPECT_GE(Get("game.upgradecoach", EventLifeType::Day), 1) << "at the start";
  EXPECT_EQ(Get("game.trackisfull", EventLifeType::Day), 0);

  board::ItemEntity& cat = _game.Get<board::IItemService>().CreateUnitByLevel(1);
  _game.Get<board::IHangarsService>().Occupy(*_game.Get<board::IHangarsService>().FindFreeDefaultHangar(),
                                             cat, board::EItemAdditionType::None);
  // With a single place, one working cat is enough to fill the track.
  _game.Get<economy::WorkingUnitContext>().ReplaceMaxWorkingPlacesAmount(1);
  _game.Get<economy::IWorkingUnitService>().CreateWorkingUnit(cat.ItemUid().Value, 0);
  _game.Wait(0.5);
  // The end has to lie after the stored one, or the reply would not begin a new day. The day's
  // counters are emptied, and what the player already has is counted once more, giving exactly 1
  // each.
  StartDay(_game.Get<core::IDataService>().GetLong(core::PreferenceKeys::DayEnd) + 1000);
  for (const char* quest : {"game.upgradecoach", "game.trackisfull"}) {
    EXPECT_EQ(Get(quest, EventLifeType::Day), 1) << quest;
  }
}

TEST_F(GameEventsPlayTest, ADayEndsWhenTheServerSaysSo) {
  const std::int64_t today = _game.Get<core::IDataService>().GetLong(core::PreferenceKeys::DayEnd);
  EXPECT_GT(today, 0) << "the server has told of the first day at the start";
  const auto merge = [this] { _game.Get<quests::IGameEventManager>().AddValueAllCollectors("merge", 1); };
  struct {
    std::int64_t End;
    int Status;
    int Merges;
  } const replies[] = {{1000, 1, 1}, {1000, 0, 0}, {1000, 0, 1}, {2000, 0, 0}, {1500, 0, 1}};
  for (const auto& reply : replies) {
    merge();
    StartDay(today + reply.End, reply.Status);
    EXPECT_EQ(Get("merge", EventLifeType::Day), reply.Merges) << reply.End;
  }
  // The new days leave the total for all time alone, so all five merges are there.
  EXPECT_EQ(Get("merge", EventLifeType::PlayerLife), 5);
}

}  // namespace
