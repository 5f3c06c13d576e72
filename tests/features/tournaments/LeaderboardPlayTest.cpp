/*
 * Plays the hard and soft leaderboards of the tournament window through a driven game. The tests
 * push standings from the test server or change the player's profile, walk to a tab by tapping and
 * then read the texts on the screen. The content has to be unlocked first, which the fixture does
 * for the game it starts with; a test that restarts the game does it again. Standings may arrive
 * before or after the tab is opened, and both orders are played here.
 */
#include <gmock/gmock.h>

#include "core/ITimeProvider.h"
#include "core/StringExtensions.h"
#include "features/profile/PlayerProfileContext.h"
#include "features/tournaments/TournamentValues.h"
#include "server/Holdings.h"
#include "session/server/Catalogue.h"
#include "tests/EveryPhone.h"
#include "ui/GameContent.h"

namespace {

using namespace session::calls;

class LeaderboardPlayTest : public testing::Test {
 protected:
  LeaderboardPlayTest() {
    _game.Get<engine::SignalBus>().Fire(ui::SignalContentUnlocked{{.Key = ui::EGameContentType::Tournament}});
  }
  void Open(const char* tab) {
    _game.Tap("Cup");
    _game.WaitFor("TournamentView");
    _game.Tap(tab);
    _game.Wait(0.5);
  }
  // Texts come back in the order in which the driver finds them. The cast is unchecked, so the
  // name must lead to text nodes and nothing else.
  std::vector<std::string> Shown(const std::string& element) {
    std::vector<std::string> texts;
    for (ui::Node* text : _game.FindAll(element)) texts.push_back(static_cast<ui::Text*>(text)->Value());
    return texts;
  }

  GameDriver _game;
};

// Five rivals stand at places 1 to 5, and a place of -1 means that the player has none.
tournaments::TournamentLeaderboardStatsValue Standings(int myPlace) {
  tournaments::TournamentLeaderboardStatsValue stats;
  stats.MyPlace = {myPlace, "0"};
  for (int place = 1; place <= 5; ++place) {
    stats.Top.push_back({"Rival" + std::to_string(place), place, place == 1 ? 4 : 0, "12.505"});
  }
  stats.OverallSpentSum = "1000";
  stats.HardCurrencyRewardsPercentage = {40, 35, 12};
  stats.GoldMembershipDaysRewardAmount = 7;
  return stats;
}

TEST_F(LeaderboardPlayTest, GemsAreSharedByPlace) {
  Open("hardToggle");
  _game.Server().Push(GetTournamentLeaderboardStats, Standings(-1));
  _game.Wait(0.5);
  // The prizes are shares of the 1000 spent: 40, 35 and 12 percent make 400, 350 and 120.
  EXPECT_THAT(Shown("HardLeaderboardRewardInfoView.hardRewardAmount"),
              testing::ElementsAre("400", "350", "120"));
  // 12.505 loses its third decimal and then the zero at its end.
  EXPECT_THAT(Shown("HardLeaderboardItemView.score"), testing::Each("12.5"));
  EXPECT_FALSE(_game.Sees("HardLeaderboardTabView.myLeaderboardPlace")) << "without a place";
  EXPECT_EQ(Shown("HardLeaderboardItemView.nickName").size(), 5u);

  _game.Server().Push(GetTournamentLeaderboardStats, Standings(40));
  _game.Wait(0.5);
  EXPECT_TRUE(_game.Sees("HardLeaderboardTabView.myLeaderboardPlace"));
}

TEST_F(LeaderboardPlayTest, ANewNameStandsInBothListsAtOnce) {
  _game.Server().Push(GetTournamentLeaderboardStats, Standings(2));
  // The player's row is the second in both lists. Here it comes without a name and in the hard
  // standings as Rival2, so either way the name has to come from the profile.
  _game.Server().Push(GetSoftLeaderboardStats, {{}, {2, "7"}, {{"Rival1", 1, "9"}, {"", 2, "7"}}});
  Open("hardToggle");
  _game.Tap("Home");
  _game.Wait(0.5);
  _game.Get<profile::PlayerProfileContext>().ReplaceNick("Admiral");
  Open("hardToggle");
  EXPECT_EQ(Shown("HardLeaderboardItemView.nickName").at(1), "Admiral");
  _game.Tap("softToggle");
  _game.Wait(0.5);
  EXPECT_EQ(Shown("LeaderboardItemView.nickName").at(1), "Admiral");
  EXPECT_FALSE(_game.Sees("Guest pilot"));
}

TEST_F(LeaderboardPlayTest, TheNextPeriodIsAskedForWhenOneHasEnded) {
  auto stats = Standings(-1);
  // The extra second and a half keeps the countdown from slipping to 29 minutes during the short
  // wait.
  stats.UpdateAt = _game.Get<core::ITimeProvider>().NetworkTimeMM().Value() + 90 * 60 * 1000 + 1500;
  Open("hardToggle");
  _game.Server().Push(GetTournamentLeaderboardStats, stats);
  _game.Wait(0.1);
  EXPECT_EQ(_game.Text("HardLeaderboardTabView.timeLeft"), "00d 01h 30m");

  // What is left is under two seconds, so the period runs out within the next wait.
  stats.UpdateAt -= 90 * 60 * 1000;
  _game.Server().Push(GetTournamentLeaderboardStats, stats);
  _game.Wait(4);
  EXPECT_EQ(_game.Text("HardLeaderboardTabView.timeLeft"), "00d 00h 00m");
  // Counted after the end has passed, so exactly one more question may follow in the next twelve
  // seconds. Its answer brings a new end, which sets the countdown going again.
  const size_t asked = _game.Server().Received(GetTournamentLeaderboardStats).size();
  _game.Wait(12);
  EXPECT_EQ(_game.Server().Received(GetTournamentLeaderboardStats).size(), asked + 1);
  EXPECT_NE(_game.Text("HardLeaderboardTabView.timeLeft"), "00d 00h 00m");
}

TEST_F(LeaderboardPlayTest, FarPlacesAreShortInTheListAndWholeOnTheCup) {
  tournaments::SoftLeaderboardStatsValue stats;
  stats.MyPlace = {1000, "1234567"};
  stats.Top = {{"Somebody", 999, "2000000"}, {"Nobody", 0, "5"}};
  Open("softToggle");
  _game.Server().Push(GetSoftLeaderboardStats, stats);
  _game.Wait(0.5);
  EXPECT_EQ(_game.Text("SoftLeaderboardTabView.cupPlace"), "1 000");
  // The player's own row is listed although Top doesn't hold it. Place 999 is the last one written
  // out, 1000 becomes "999+", and a place of 0 is a dash.
  EXPECT_THAT(Shown("LeaderboardItemView.place"), testing::UnorderedElementsAre("999", "-", "999+"));
  EXPECT_FALSE(_game.Sees("LeaderboardItemView.medal"));
}

TEST_F(LeaderboardPlayTest, TheCareerLeadsToThePlaceInTheWorld) {
  _game.Tap("playerLevel");
  _game.WaitFor("CareerRowView");
  _game.Wait(0.5);
  _game.Tap("CareerRowView.value#1");
  // The row only tells its condition until the profile has reached level 13; after that the same
  // tap leads to the cup. The escape takes exactly four hex digits, so the 13 behind it stays
  // text.
  EXPECT_TRUE(_game.WaitFor("Opens with your first level\u00A013 cat"));
  _game.Get<profile::PlayerProfileContext>().ReplaceMaxUnitLevel(13);
  _game.Tap("CareerRowView.value#1");
  EXPECT_TRUE(_game.WaitFor("SoftLeaderboardTabView"));

  // From the cup itself, too.
  _game.Tap("profileButton");
  _game.WaitFor("CareerRowView");
  _game.Wait(0.5);
  _game.Tap("CareerRowView.value#1");
  // The cup is already open below, so it is enough that the career closes.
  EXPECT_TRUE(_game.WaitForEnd("CareerView"));
  EXPECT_TRUE(_game.Sees("SoftLeaderboardTabView"));
}

TEST_F(LeaderboardPlayTest, WhoOnlyPlaysForAMinuteHasAPlaceToo) {
  _game.Get<profile::PlayerProfileContext>()
      .ReplaceMaxUnitLevel(5)
      .ReplacePlayerLevel(3)
      .ReplaceTotalEarningSoftCurrency(engine::BigInteger(1'000'000'000));
  _game.Pause();
  _game.Restart();
  _game.Wait(1);
  // The signal from the constructor reached only the game before the restart.
  _game.Get<engine::SignalBus>().Fire(ui::SignalContentUnlocked{{.Key = ui::EGameContentType::Tournament}});
  Open("softToggle");
  EXPECT_NE(_game.Text("SoftLeaderboardTabView.cupPlace"), "-");
}

TEST_F(LeaderboardPlayTest, WhoHasSpentTheMostIsPaidWhenTheWeekIsOver) {
  _game.Server().Keep(RegisteredAccount());
  server::HoldingsRecord rich;
  rich.Hard = 2000;
  _game.Server().Keep(rich);
  // A thousand skills at half a gem leave 1500 of the 2000 gems, so whatever is above that after
  // the week has been won.
  for (int i = 0; i < 1000; ++i) _game.Get<net::IWebSockets>().BuySkill("speedboost");
  _game.Wait(1);
  _game.Server().SetTime(_game.Clock().UnixMilliseconds() + 7 * server::Call::DayMs);
  _game.Server().Watch();
  _game.Wait(1);
  const std::string balance = _game.Text("hardCurrency");
  EXPECT_GT(std::stod(balance), 1500) << "half a gem each";

  Open("hardToggle");
  _game.Tap("lastTournamentButton");
  _game.WaitFor("LastTournamentView");
  _game.Wait(0.5);
  EXPECT_EQ(_game.Text("LastTournamentItemView.nickName"), "Captain");
  // The prize listed for the former period has to explain the whole difference.
  EXPECT_EQ(std::stod(balance), 1500 + std::stod(_game.Text("LastTournamentItemView.scoreEarning")));
}

TEST_F(LeaderboardPlayTest, IsSeenOnEveryPhone) {
  Open("hardToggle");
  // A negative way drags from right to left and brings up the later prizes, a positive one goes
  // back. Eight drags of 240 are made so that the row reaches its end.
  const auto swipePrizes = [this](double way) {
    const engine::Vector2 middle = _game.Place("HardLeaderboardTabView.scroll"), half{way / 2, 0};
    for (int i = 0; i < 8; ++i) _game.DragBetween(middle - half, middle + half, 0.1);
  };
  OnEveryPhone(_game, [&](const std::string& phone) {
    _game.Tap("hardToggle");
    LookAt(_game, "HardLeaderboardTabView", phone);
    swipePrizes(-240);
    LookAt(_game, "HardLeaderboardTabView", phone + "-last-prizes");
    EXPECT_EQ(Shown("HardLeaderboardRewardInfoView.placeText").back(), "20");
    EXPECT_EQ(Shown("HardLeaderboardRewardInfoView.statusRewardAmount").back(),
              core::Format(_game.Get<ui::ILocalizationProvider>().Find("UI.Tournament.Day"), {"3"}));
    // Back to the first prizes, as the next phone is looked at with the same window.
    swipePrizes(240);
    _game.Tap("softToggle");
    LookAt(_game, "SoftLeaderboardTabView", phone);
  });
}

}  // namespace
