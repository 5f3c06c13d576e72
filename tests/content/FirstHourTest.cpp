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

  int before = 2;
  // In the end it takes some luck to meet one in ten minutes, but not in twenty.
  for (const int minute : {10, 20, 30, 40, 60}) {
    const int best = player.BestCat(), purchases = player.Purchases();
    player.Play((minute - before) * 60);
    game.Picture(std::to_string(minute) + " minutes");
    EXPECT_GT(player.BestCat(), best) << "after " << minute << " minutes";
    EXPECT_GE(player.Purchases() - purchases, (minute - before) / 2) << "after " << minute << " minutes";
    before = minute;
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
