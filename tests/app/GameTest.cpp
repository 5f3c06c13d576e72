#include "app/Game.h"

#include <gtest/gtest.h>

#include "tests/GameDriver.h"

TEST(GameTest, ShowsItsSplashFromTheFirstFrames) {
  GameDriver game;
  game.WaitFor("SplashView", 0.1);
  game.Picture("splash");
}

TEST(GameTest, PausesBeforeItEndsAndKeepsWhatThePauseWrote) {
  GameDriver game;
  auto& preferences = game.Get<engine::Preferences>();
  const auto pause = game.Game().Lifecycle().OnPause([&](bool isPaused) {
    if (isPaused) preferences.SetInt("written at the pause", 7);
  });
  game.Restart();
  EXPECT_EQ(game.Get<engine::Preferences>().GetInt("written at the pause"), 7);
}
