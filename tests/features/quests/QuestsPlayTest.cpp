/*
 * Plays the game through a GameDriver, with taps, waits and restarts, and checks how daily quests
 * and achievements are shown, reached, claimed and replaced. Progress enters either through real
 * merges on the board or straight through IGameEventManager's counters; the window is then opened
 * and its cards are read as text. Rewards go through the server that the driver carries, and tests
 * make it hold back, lose or refuse answers to see what the player is left with. The fixture's
 * helpers follow an order: Begin sets up the player, MergeUntil needs the board in view, and Cards
 * needs the quests window open.
 */
#include <gmock/gmock.h>

#include "core/IDataService.h"
#include "core/ITimeProvider.h"
#include "core/PreferenceKeys.h"
#include "engine/Preferences.h"
#include "features/economy/ICurrencyService.h"
#include "features/profile/PlayerProfileContext.h"
#include "features/quests/IGameEventManager.h"
#include "features/quests/inside/QuestsService.h"
#include "features/quests/view/QuestRoads.h"
#include "server/Membership.h"
#include "session/server/Catalogue.h"
#include "tests/EveryPhone.h"
#include "tests/Newcomer.h"
#include "ui/NotificationSignals.h"
#include "ui/WindowNames.h"
#include "ui/WindowSignals.h"

namespace {

using economy::ECurrencyType;
using quests::EventLifeType;

// Each test gets a game of its own, since gtest constructs the fixture anew for every TEST_F.
class QuestsPlayTest : public testing::Test {
 protected:
  QuestsPlayTest() { Begin(); }

  // Quests are open, and merges bring neither a new cat nor a new level.
  void Begin() {
    // Tests that need this state again after a restart or a kill call Begin once more. The
    // 50,000,000 coins pay for the cats that MergeUntil buys.
    _game.Get<profile::PlayerProfileContext>().ReplaceMaxUnitLevel(8).ReplacePlayerLevel(9);
    _game.Get<economy::ICurrencyService>().SetCurrency(ECurrencyType::Soft, 50'000'000);
    _game.Wait(1);
  }
  // This sets the flag on the running game's player entity and tells the server nothing. Tests in
  // which the server must know the player keep a RegisteredAccount there instead.
  void Register() { _game.Get<profile::PlayerProfileContext>().PlayerLevelEntity()->IsAuthorized(true); }
  // The same key is counted separately for each lifetime, so the Day counter can begin anew while
  // the PlayerLife one goes on.
  int Merges(EventLifeType type = EventLifeType::Day) {
    return _game.Get<quests::IGameEventManager>().GetKeyValue(type, "game.mergeunit");
  }
  // The count is the day's total and not a number of further merges: MergeUntil(7) followed by
  // MergeUntil(10) merges three more times. A failed ASSERT here ends this helper but not the test
  // that called it.
  void MergeUntil(int count) {
    Newcomer player(_game);
    // When no pair can be merged, the turn is spent on buying a cat instead. Purchases and merges
    // share the 200 turns, so a board that yields nothing ends the loop after about 60 seconds of
    // game time rather than hanging the test.
    for (int i = 0; i < 200 && Merges() < count; ++i) {
      if (!player.Merge()) _game.Tap("FastBuyButtonView");
      _game.Wait(0.3);
    }
    // Equality also catches a merge that is counted twice and so jumps over the goal.
    ASSERT_EQ(Merges(), count);
  }
  void OpenQuests() {
    _game.Tap("Quests");
    _game.WaitFor("QuestsView");
    _game.Wait(0.5);
  }
  core::BigInteger Coins() {
    return _game.Get<economy::ICurrencyService>().GetCurrency(ECurrencyType::Soft).CurrencyAmount().Value;
  }
  // Gives the descriptions as copies, in the order of the list, so they can still be compared
  // after the cards have been rebuilt. Tests take the front one for the card whose button a tap on
  // claimButton hits.
  std::vector<std::string> Cards() {
    std::vector<std::string> texts;
    for (ui::Node* text : _game.FindAll("QuestAchievementView.description")) {
      texts.push_back(static_cast<ui::Text*>(text)->Value());
    }
    return texts;
  }

  GameDriver _game;
};

// Follows one quest from 7 of 10 merges to its claim, first as a guest and then as a registered
// player. The guest is offered registration and no request leaves the game; the quest must still
// be there to be claimed afterwards.
TEST_F(QuestsPlayTest, ADoneQuestIsClaimedOnce) {
  MergeUntil(7);
  OpenQuests();
  _game.Picture("on the way");
  EXPECT_EQ(_game.Text("QuestAchievementView.progressText"), "7/ 10");
  _game.Tap("Home");
  _game.Wait(0.5);
  MergeUntil(10);
  EXPECT_EQ(_game.FindAll("HudTabView.notification").size(), 3u)
      << "a free capsule, free spins and the quest";

  OpenQuests();
  _game.Picture("done");
  _game.Tap("QuestAchievementView.claimButton");
  EXPECT_TRUE(_game.WaitFor("AuthorizationOfferView", 2)) << "for a guest";
  EXPECT_TRUE(_game.Server().Received(session::calls::CompleteTask).empty());
  _game.Tap("AuthorizationOfferView.close");
  _game.Wait(0.5);

  Register();
  // Taken just before the claim, so that the merges and purchases above don't enter into the
  // difference.
  const core::BigInteger before = Coins();
  const std::string done = Cards()[0];
  const std::string next = Cards()[1];
  _game.Tap("QuestAchievementView.claimButton");
  _game.WaitFor("CongratulationView", 2);
  _game.Picture("reward");
  EXPECT_EQ(_game.Server().Received(session::calls::CompleteTask).size(), 1u);
  // A level 8 cat brings 1,280 coins in a lap.
  EXPECT_TRUE(_game.Sees("x38,400")) << _game.Texts();
  // The reward is 30 laps of 1,280 coins, which makes 38,400. The cats may earn something
  // meanwhile, so the gain is held between bounds instead of being compared exactly; the upper one
  // is twice the reward, so paying it twice fails.
  EXPECT_GE(Coins() - before, 38'400);
  EXPECT_LT(Coins() - before, 76'800);
  _game.Tap("CongratulationView.close");
  _game.Wait(0.5);
  // The same matcher serves before and after the restart. It asks for the next quest as well,
  // since an empty list would otherwise pass for a claimed one.
  const auto isClaimed = testing::AllOf(testing::Not(testing::Contains(done)), testing::Contains(next));
  EXPECT_THAT(Cards(), isClaimed);
  // One fewer than the three above: the quest's mark is gone, those of the capsule and the spins
  // remain.
  EXPECT_EQ(_game.FindAll("HudTabView.notification").size(), 2u);

  _game.Restart();
  _game.Wait(1);
  OpenQuests();
  EXPECT_THAT(Cards(), isClaimed) << "gone for the day";
}

// Here another goal comes to stand above the one that is pressed.
TEST_F(QuestsPlayTest, ATapOnCollectCountsForWhatItHitThoughTheListChanges) {
  Register();
  OpenQuests();
  auto& counters = _game.Get<quests::IGameEventManager>();
  // Reaches the goal of the key seen, presses its button, and reaches the goal of the key above
  // while the finger is still down. The card that was at the front when the press began is the one
  // that must be claimed, and the newcomer must keep its button.
  const auto claim = [&](const char* tab, const std::string& seen, const std::string& above) {
    SCOPED_TRACE(tab);
    _game.Tap(tab);
    counters.AddValueAllCollectors(seen, 1000);
    _game.Wait(0.5);
    const std::string pressed = Cards().front();
    _game.Press(_game.Place("QuestAchievementView.claimButton"));
    counters.AddValueAllCollectors(above, 1000);
    _game.Wait(0.1);
    // Proves that the list really changed under the finger; without that the rest would show
    // nothing.
    EXPECT_NE(Cards().front(), pressed);
    _game.Release(_game.Place("QuestAchievementView.claimButton"));
    _game.WaitFor("CongratulationView", 2);
    _game.Tap("CongratulationView.close");
    _game.Wait(0.5);
    EXPECT_THAT(Cards(), testing::Not(testing::Contains(pressed)));
    EXPECT_TRUE(_game.Sees("QuestAchievementView.claimButton")) << "of the other";
  };
  // The second quest is finished first and the first one second, because a finished quest that
  // stands earlier in the list moves in above the other. The achievement keys are passed in the
  // same order.
  const auto& quests = _game.Get<quests::QuestsService>().Quests();
  claim("questsToggle", quests[1].Events[0].Key, quests[0].Events[0].Key);
  claim("achieveToggle", "game.mergeunit.2", "game.mergeunit.1");
}

// The answer to the claim is held back and the game restarts without it. The reward must then be
// shown and paid by the next start, and by that one alone.
TEST_F(QuestsPlayTest, ALostRewardComesOnceWithTheNextStart) {
  Register();
  MergeUntil(10);
  OpenQuests();
  _game.Server().Delay(session::calls::CompleteTask);
  _game.Tap("QuestAchievementView.claimButton");
  _game.Wait(0.5);
  // From zero, the later balance consists of the reward and of what the cats earn, so it can be
  // checked without a value from before the restart.
  _game.Get<economy::ICurrencyService>().SetCurrency(ECurrencyType::Soft, 0);
  _game.Pause();
  _game.Restart();
  _game.Wait(2);
  _game.Picture("reward");
  EXPECT_TRUE(_game.Sees("x38,400")) << _game.Texts();
  const core::BigInteger coins = Coins();
  EXPECT_GE(coins, 38'400);
  EXPECT_LT(coins, 76'800);
  // A second start must not pay again. With another 38,400 the balance would reach at least
  // 76,800.
  _game.Pause();
  _game.Restart();
  _game.Wait(2);
  EXPECT_LT(Coins(), 76'800);
}

// The answer to the claim stays away for longer than the game is willing to wait. The player must
// read a message, and once the reward has arrived no waiting window may be left over the game.
TEST_F(QuestsPlayTest, WhoWaitedInVainForARewardHearsOfIt) {
  Register();
  MergeUntil(10);
  OpenQuests();
  _game.Server().Delay(session::calls::CompleteTask);
  _game.Tap("QuestAchievementView.claimButton");
  constexpr double TooLong = 21;
  _game.Wait(TooLong);
  EXPECT_TRUE(_game.Sees("Something went wrong. Let's try that again.")) << _game.Texts();
  _game.Tap("CongratulationView.close");  // the reward has come after all
  _game.Wait(0.5);
  EXPECT_FALSE(_game.Sees("WaitingView"));
}

// Covers three ways in which a goal can be gone by the time its button is tapped. In each the card
// has to vanish without a notice, and the waiting window with it.
TEST_F(QuestsPlayTest, WhatIsNoLongerThereToBeClaimedGoesWithoutAWord) {
  Register();
  _game.Server().Keep(RegisteredAccount());  // a refusal asks it what the player has
  auto& counters = _game.Get<quests::IGameEventManager>();
  // Finishes the daily quest and the achievement for merges in one go, so that both tabs have
  // something to claim at the front.
  for (const char* merges : {"game.mergeunit", "game.mergeunit.1"})
    counters.AddValueAllCollectors(merges, 100);
  // These log lines belong to the refusals that the test provokes.
  _game.Allow("claimed already");
  _game.Allow("the test says no");
  // Gathers the notices of all three cases; the single check at the end expects none.
  std::vector<std::string> notices;
  _game.On<ui::SignalGameplayNotification>(
      [&](const ui::SignalGameplayNotification& notice) { notices.push_back(notice.Message); });
  OpenQuests();
  // The callback claims the goal past the window, as another device would, between reading the
  // front card and tapping its button.
  const auto claim = [&](const char* tab, const auto& claimOnAnotherDevice) {
    SCOPED_TRACE(tab);
    _game.Tap(tab);
    _game.Wait(0.3);
    const std::string goal = Cards().front();
    claimOnAnotherDevice(_game.Get<net::IWebSockets>());
    _game.Wait(0.3);
    _game.Tap("QuestAchievementView.claimButton");
    _game.Wait(1);
    EXPECT_THAT(Cards(), testing::Not(testing::Contains(goal)));
    EXPECT_FALSE(_game.Sees("WaitingView"));
  };
  claim("questsToggle", [](net::IWebSockets& server) { server.CompleteTask(1); });
  // Here the server refuses the claim, and its next list of tasks is empty. The list carries the
  // day's end that the game has already stored, so it differs in its quests and not in its day.
  claim("questsToggle", [&](net::IWebSockets&) {
    _game.Server().Refuse(session::calls::CompleteTask, net::ErrorCode::NoSuchTask);
    quests::CurrentTaskValue others;
    others.EndDateMM = _game.Get<core::IDataService>().GetLong(core::PreferenceKeys::DayEnd);
    _game.Server().Reply(session::calls::GetCurrentTasks, others);
  });
  claim("achieveToggle", [](net::IWebSockets& server) { server.CompleteAchievement("2"); });
  EXPECT_THAT(notices, testing::IsEmpty());
}

// Two merges are made today so that the change of day can be told apart in the counters: the daily
// one must fall back to 0, the lifelong one must stay at 2.
TEST_F(QuestsPlayTest, ANewDayBringsNewQuests) {
  MergeUntil(2);
  OpenQuests();
  const std::vector<std::string> today = Cards();
  auto& time = _game.Get<core::ITimeProvider>();
  const std::int64_t end = _game.Get<core::IDataService>().GetLong(core::PreferenceKeys::DayEnd);
  // Both clocks are moved to one second past the day's end, as the game compares its own network
  // time while the server decides by its clock.
  _game.Server().SetTime(end + 1000);
  time.NetworkTimeMM().Set(end + 1000);
  // All players ask in that second.
  _game.FailNext(session::calls::GetCurrentTasks, false);
  // With this request failing too, the new quests can come only when the game asks again, which is
  // why the wait below allows 180 seconds.
  _game.FailNext(session::calls::GetCompletedTasks, true);
  _game.WaitUntil(
      "the new quests", [&] { return Cards() != today; }, 180);
  _game.Picture("tomorrow");
  EXPECT_EQ(_game.Text("QuestAchievementView.progressText"), "0/ 10");
  EXPECT_EQ(Merges(EventLifeType::Day), 0);
  EXPECT_EQ(Merges(EventLifeType::PlayerLife), 2);
  EXPECT_GT(_game.Get<core::IDataService>().GetLong(core::PreferenceKeys::DayEnd), end);
  // Ten further merges finish the new quest of 10, which shows that the new cards follow the
  // counters and aren't just drawn.
  _game.Get<quests::IGameEventManager>().AddValueAllCollectors("game.mergeunit", 10);
  _game.WaitFor("QuestAchievementView.claimButton", 180);
}

// Loses first the list of all achievements and then the list of the claimed ones. Each time a new
// connection has to bring what was lost.
TEST_F(QuestsPlayTest, AchievementsThatWereLostComeWithTheNextConnection) {
  // Restarts the game, then breaks the connection, so that the lists must come with the one made
  // after it. Ten seconds are left for that.
  const auto reconnect = [this] {
    _game.Restart();
    Begin();
    _game.Server().HangUp();
    _game.Wait(10);
    OpenQuests();
    _game.Tap("QuestsView.achieveToggle");
    _game.Wait(0.5);
  };
  _game.Server().Lose(session::calls::GetAllAchievement);
  reconnect();
  EXPECT_TRUE(_game.Sees("Merge cats 100 times")) << _game.Texts();
  // Key 2 is the goal of 100 merges. Once it is claimed, the goal of 2,000 takes its place in the
  // list.
  _game.Get<net::IWebSockets>().CompleteAchievement("2");
  _game.Server().Lose(session::calls::GetUsersAchievements);
  reconnect();
  EXPECT_FALSE(_game.Sees("Merge cats 100 times")) << "claimed already";
  EXPECT_TRUE(_game.Sees("Merge cats 2,000 times")) << _game.Texts();

  // Days in a row are a matter of the day's quests.
  _game.Get<quests::QuestRoads>().ForAchievement("game.gainstreak.1")();
  _game.Wait(0.5);
  EXPECT_TRUE(_game.Sees("Merge cats 10 times")) << _game.Texts();
}

// The server tells of all that are claimed with each answer.
TEST_F(QuestsPlayTest, AnAchievementForAchievementsCountsEachOnce) {
  // Pushes the complete list, as the server does, and returns the counter afterwards. If each
  // answer were simply added up, the three calls below would give 1, 2 and 4 instead of 1, 1 and
  // 2.
  const auto countAfter = [this](const std::vector<std::string>& claimed) {
    quests::UsersAchievementsValue answer;
    answer.Achievements = claimed;
    _game.Server().Push(session::calls::GetUsersAchievements, answer);
    _game.Wait(0.1);
    return _game.Get<quests::IGameEventManager>().GetKeyValue(EventLifeType::PlayerLife,
                                                              "game.allachievements.");
  };
  EXPECT_EQ(countAfter({"2"}), 1);
  EXPECT_EQ(countAfter({"2"}), 1);
  EXPECT_EQ(countAfter({"2", "3"}), 2);
}

// As that of the minutes without a break does with each start.
TEST_F(QuestsPlayTest, AReachedAchievementStaysThoughItsCounterBeginsAnew) {
  _game.Get<quests::IGameEventManager>().AddValueAllCollectors("game.sessiontimeS.1", 30);
  // A kill leaves the game no time to save, so the reached goal must be on the disk before it.
  _game.Get<engine::Preferences>().FlushAndWait();
  // Two kills, because after the first start the counter has begun anew: the second start shows
  // that the goal was not lost while the counter was low.
  for (int kill = 0; kill < 2; ++kill) {
    _game.Kill();
    Begin();
  }
  OpenQuests();
  _game.Tap("achieveToggle");
  _game.Wait(0.5);
  _game.Picture("reached");
  EXPECT_EQ(_game.FindAll("QuestAchievementView.claimButton").size(), 1u);
}

// The list has to move to a newly reached goal when the tab is opened again, but must stay where
// it is when a mere window over it closes.
TEST_F(QuestsPlayTest, WhatIsNewToCollectIsInSight) {
  auto& counters = _game.Get<quests::IGameEventManager>();
  // Drags the list up by 250 and makes sure that no claim button is in sight, so that a button
  // seen later must have been scrolled to.
  const auto scrollDown = [this] {
    const engine::Vector2 card = _game.Place("QuestAchievementView#2");
    _game.DragBetween(card, card - engine::Vector2{0, 250});
    _game.Wait(1);
    EXPECT_FALSE(_game.Sees("QuestAchievementView.claimButton"));
  };
  OpenQuests();
  _game.Tap("achieveToggle");
  _game.Wait(0.5);
  scrollDown();
  _game.Tap("Home");
  _game.Wait(0.5);
  // Reached while the window is out of view, so opening it again has to bring the card into sight.
  counters.AddValueAllCollectors("game.mergeunit.1", 1000);
  OpenQuests();
  EXPECT_TRUE(_game.Sees("QuestAchievementView.claimButton"));

  // Nothing new is reached this time. Closing the offer must leave the list scrolled down.
  scrollDown();
  ui::OpenWindow(_game.Get<engine::SignalBus>(), ui::WindowNames::AUTHORIZATION_OFFER);
  _game.WaitFor("AuthorizationOfferView");
  _game.Tap("AuthorizationOfferView.close");
  _game.Wait(0.5);
  EXPECT_FALSE(_game.Sees("QuestAchievementView.claimButton")) << "he keeps his place";

  // A different goal is reached while the other tab is shown, so coming back must scroll once
  // more, although an older goal is still unclaimed.
  _game.Tap("questsToggle");
  counters.AddValueAllCollectors("game.rollspin.1", 1000);
  _game.Wait(0.5);
  _game.Tap("achieveToggle");
  _game.Wait(0.5);
  EXPECT_TRUE(_game.Sees("QuestAchievementView.claimButton")) << "of the next one";
}

// The server may be newer than the game.
TEST_F(QuestsPlayTest, WhatTheGameDoesntKnowCostsOnlyItself) {
  for (const char* trouble : {"Not found achievement with key", "A quest is left out"}) _game.Allow(trouble);
  // Changes the rewards in place in the game's database. The tasks are asked for again afterwards,
  // since the quests already built would not show the change.
  for (quests::QuestRewardVo& reward : _game.Get<quests::QuestsRewardsDatabase>().QuestRewards) {
    if (reward.StatusLevel == 1) reward.RewardType = economy::ERewardType::Jackpot;
  }
  _game.Get<net::IWebSockets>().GetCurrentTasks();
  // Three achievements need one merge each, and the middle one is then given an event that the
  // game has no counter for. One merge must therefore leave two buttons, not three and not none.
  quests::AllAchievementValue list;
  for (const char* key : {"2", "3", "4"}) {
    list.Achievements.push_back({.Key = key, .GameEvents = {{.EventKey = "game.mergeunit", .Count = 1}}});
  }
  list.Achievements[1].GameEvents[0].EventKey = "game.unknown";
  _game.Server().Push(session::calls::GetAllAchievement, list);
  _game.Get<quests::IGameEventManager>().AddValueAllCollectors("game.mergeunit", 1);
  _game.Wait(1);
  OpenQuests();
  _game.Picture("quests");
  EXPECT_GE(Cards().size(), 2u);
  _game.Tap("achieveToggle");
  _game.Wait(0.5);
  _game.Picture("achievements");
  EXPECT_EQ(_game.FindAll("QuestAchievementView.claimButton").size(), 2u);
}

// Claims the keys 1 to 100 through the server's own message, so the empty tab appears while the
// window is open. The pictures are taken last, in that state.
TEST_F(QuestsPlayTest, WhoHasAchievedAllIsToldSo) {
  OpenQuests();
  _game.Tap("achieveToggle");
  _game.Wait(0.5);
  EXPECT_FALSE(_game.Sees("AchievementsTabView.allDone"));
  quests::UsersAchievementsValue all;
  for (int key = 1; key <= 100; ++key) all.Achievements.push_back(std::to_string(key));
  _game.Server().Push(session::calls::GetUsersAchievements, all);
  _game.Wait(0.5);
  EXPECT_TRUE(_game.Sees("AchievementsTabView.allDone"));
  OnEveryPhone(_game, [this](const std::string& phone) { LookAt(_game, "QuestsView", phone); });
}

TEST_F(QuestsPlayTest, MembersHaveQuestsOfTheirOwn) {
  _game.Server().Keep(RegisteredAccount());
  // The membership runs for 1,000,000,000 milliseconds more, about eleven and a half days, so it
  // can't end during the test. Account and membership are kept before the restart, which is when
  // the game comes to know them.
  _game.Server().Keep(server::Membership{4, _game.Clock().UnixMilliseconds() + 1'000'000'000});
  _game.Restart();
  Begin();
  OpenQuests();
  _game.Picture("gold");
  EXPECT_FALSE(_game.Sees("QuestAchievementView.lockButton")) << "that for platinum comes last";
  // Both counters are raised, and the claim that follows must reach the server.
  _game.Get<quests::IGameEventManager>().AddValueAllCollectors("game.activatecoach", 1);
  _game.Get<quests::IGameEventManager>().AddValueAllCollectors("game.lootboxopen", 1);
  _game.Wait(0.5);
  _game.Tap("QuestAchievementView.claimButton");
  _game.WaitFor("CongratulationView", 2);
  EXPECT_FALSE(_game.Server().Received(session::calls::CompleteTask).empty());
  _game.Tap("CongratulationView.close");
  _game.Wait(0.5);

  // 9999 lies far beyond the list's length and stands for its end, where the locked card is.
  static_cast<ui::ScrollArea*>(_game.Find("QuestsTabView.scrollQuests"))->ScrollTo({0, 9999});
  _game.Wait(0.5);
  _game.Picture("platinum");
  ASSERT_TRUE(_game.Sees("QuestAchievementView.lockButton"));
  EXPECT_FALSE(_game.Sees("QuestAchievementView.claimButton"));
  _game.Tap("QuestAchievementView.lockButton");
  EXPECT_TRUE(_game.WaitFor("MembershipDetailsView", 2));
  EXPECT_TRUE(_game.Sees("x1"));
}

TEST_F(QuestsPlayTest, ReadsWellOnEveryPhone) {
  Register();
  MergeUntil(10);
  OpenQuests();
  _game.Get<profile::PlayerProfileContext>().ReplaceMaxUnitLevel(50);  // who earns most
  // Selects the tab anew for each picture, so it doesn't matter which one the previous phone or
  // language left open.
  const auto look = [this](const std::string& phone) {
    for (const char* tab : {"questsToggle", "achieveToggle"}) {
      _game.Tap(tab);
      LookAt(_game, "QuestsView", phone + "-" + tab);
    }
  };
  OnEveryPhone(_game, look);
  // Narrow, and so high that all are seen at once.
  _game.Game().Stage().Window().resize(320, 6500);
  InEveryLanguage(_game, [&](const std::string& language) { look("whole-" + language); });
}

}  // namespace
