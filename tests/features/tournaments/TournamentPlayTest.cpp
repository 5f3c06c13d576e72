#include <gmock/gmock.h>

#include "tests/EveryPhone.h"
#include "ui/GameContent.h"

namespace {

using session::calls::GetMyPull;
using tournaments::EGroupTournamentLeagueType;

// A player who may take part.
class TournamentPlayTest : public testing::Test {
 protected:
  TournamentPlayTest() {
    _game.Get<engine::SignalBus>().Fire(ui::SignalContentUnlocked{{.Key = ui::EGameContentType::Tournament}});
  }
  void OpenTab(const std::string& name) {
    _game.Tap(name);
    _game.WaitFor("TournamentView");
    _game.Wait(0.5);
  }
  // The player is at this place of twenty.
  void ShowPool(int ownPlace, EGroupTournamentLeagueType league = EGroupTournamentLeagueType::Silver) {
    const char* names[] = {"MilaPaw", "oleg_jet", "Turbo", "Kira42", "Captain Fluff"};
    tournaments::PoolValue pool;
    pool.nextUpdateLeaderboardDateMs = _game.Clock().UnixMilliseconds() + 60000;
    pool.isPullStarted = true;
    pool.leagueType = league;
    pool.myPlace.place = ownPlace;
    for (int place = 1; place <= 20; ++place) {
      pool.places.push_back({place, 2000 / place, std::to_string(place), names[place % 5]});
    }
    _game.Server().Push(GetMyPull, pool);
    _game.Wait(0.3);
  }

  GameDriver _game;
};

TEST_F(TournamentPlayTest, TheTabWaitsForRivals) {
  OpenTab("Cup");
  EXPECT_TRUE(_game.Sees("Looking for rivals"));
  _game.Picture("waiting");
  ShowPool(8);
  EXPECT_TRUE(_game.Sees("Place 6 or better takes you to Gold"));
  _game.Picture("pool");
}

TEST_F(TournamentPlayTest, AResultIsToldPageByPage) {
  tournaments::TournamentRewardValue result;
  result.place = 1;
  result.oldLeagueType = EGroupTournamentLeagueType::Silver;
  result.newLeagueType = EGroupTournamentLeagueType::Gold;
  result.rewardType = economy::ERewardType::Hard_Currency;
  result.tournamentReward = {{.rewardAmount = 25}};
  _game.Server().Push(session::calls::GetTournamentReward, result);
  _game.WaitFor("GroupTournamentOverView");
  _game.Wait(1.5);
  EXPECT_TRUE(_game.Sees("1ST PLACE"));
  _game.Picture("place");
  _game.Tap("continueButton");
  _game.Wait(0.9);
  _game.Picture("rising");
  _game.Wait(1.5);
  EXPECT_TRUE(_game.Sees("Gold league"));
  _game.Picture("league");
  _game.Tap("continueButton");
  _game.Wait(1.5);
  EXPECT_TRUE(_game.Sees("25 QARN"));
  _game.Picture("reward");
  _game.Tap("continueButton");
  _game.WaitForEnd("GroupTournamentOverView");
}

TEST_F(TournamentPlayTest, ALeagueTellsWhatItsPlacesWin) {
  ShowPool(8);
  OpenTab("Cup");
  _game.Tap("infoButton#2");
  _game.WaitFor("GroupTournamentLeaguesRewardInfoView");
  _game.Wait(0.6);
  _game.Picture("gold");
}

}  // namespace
