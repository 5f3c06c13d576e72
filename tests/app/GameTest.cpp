/*
 * A value written in the pause callback must be found after a restart, so the restart has to pause
 * the game and keep its preferences.
 */
#include "app/Game.h"

#include <gtest/gtest.h>

#include "tests/GameDriver.h"

TEST(GameTest, PausesBeforeItEndsAndKeepsWhatThePauseWrote) {
  GameDriver game;
  auto& preferences = game.Get<engine::Preferences>();
  const auto pause = game.Game().Lifecycle().OnPause([&](bool isPaused) {
    if (isPaused) preferences.SetInt("written at the pause", 7);
  });
  game.Restart();
  EXPECT_EQ(game.Get<engine::Preferences>().GetInt("written at the pause"), 7);
}
