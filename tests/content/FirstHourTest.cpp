#include <gtest/gtest.h>

#include "tests/Newcomer.h"

namespace {

TEST(FirstHourTest, BringsNewCatsAndNeverADeadEnd) {
  GameDriver game;
  game.Game().Stage().Window().resize(320, 568);
  Newcomer player(game);
  player.Play(60);
  game.Picture("one minute");
  EXPECT_GE(player.BestCat(), 4);
  player.Play(60);
  game.Picture("two minutes");
  EXPECT_GE(player.BestCat(), 5);
  EXPECT_LE(player.BestCat(), 8) << "too fast to enjoy each";

  int earlier = 0;
  for (int minute = 10; minute <= 60; minute += 10) {
    const int best = player.BestCat(), purchases = player.Purchases();
    player.Play(600 - (minute == 10 ? 120 : 0));
    game.Picture(std::to_string(minute) + " minutes");
    // In the end it takes some luck to meet one in ten minutes, but not in twenty.
    EXPECT_GT(player.BestCat(), minute < 60 ? best : earlier) << "after " << minute << " minutes";
    earlier = best;
    EXPECT_GE(player.Purchases() - purchases, 5) << "after " << minute << " minutes";
  }
  EXPECT_LE(player.LongestWait(), 90);

  // The next evening goes on from here.
  const int best = player.BestCat();
  game.Pause();
  game.Resume();
  game.Restart();
  Newcomer again(game);
  EXPECT_EQ(again.BestCat(), best);
  again.Play(60);
  game.Picture("the next evening");
}

}  // namespace
