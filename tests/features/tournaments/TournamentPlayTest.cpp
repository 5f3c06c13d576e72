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

}  // namespace
