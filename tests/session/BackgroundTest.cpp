/*
 * Checks the moving background: the arithmetic of its drift, a view built by hand on the driver's
 * stage, and the coin rain inside the running game. The last two let GameDriver pass the time and
 * then read positions from the drawn items.
 */
#include <gtest/gtest.h>

#include <QQuickItem>

#include "features/profile/ProfileSignals.h"
#include "session/view/BackgroundView.h"
#include "tests/GameDriver.h"

TEST(BackgroundTest, TheSkyDriftsAlongItsDirection) {
  using session::BackgroundView;
  // The direction {3, 4} has length 5 and counts as {0.6, 0.8}; times 10 * 2 = 20 that gives {12,
  // 16}. Without a direction the offset stays zero.
  EXPECT_EQ(BackgroundView::ScrollOffset(10, 2, {3, 4}), (engine::Vector2{12, 16}));
  EXPECT_EQ(BackgroundView::ScrollOffset(10, 2, {}), engine::Vector2{});
}

TEST(BackgroundTest, ShowsThePlayersPlaceBehindTheScene) {
  GameDriver driver;
  engine::SignalBus bus;
  bus.Declare<profile::SignalLocationSettings>();
  ui::Node& scene = driver.Game().Stage().Root();
  session::BackgroundView view(&scene, bus, driver.Game().Stage().Loop());
  view.Initialize();
  EXPECT_EQ(view.SiblingIndex(), 0);
  bus.Fire(profile::SignalLocationSettings{{}, {.GameLocationBackground = "backgrounds/meadow"}});
  view.IncomeParticle(true);
  view.SetSiblingIndex(100);  // over the splash, to be seen
  driver.Wait(1);
  view.Tick();
  EXPECT_GT(dynamic_cast<ui::RepeatingImage&>(*driver.Find("sky")).Offset().X, 0);
  driver.Picture("meadow");
}

TEST(BackgroundTest, CoinsRainOnlyWhereTheyAreSeen) {
  GameDriver game;
  auto& background = game.Get<ui::IBackgroundView>();
  const QQuickItem& rain = *game.Find("BackgroundView")->Item()->childItems().last();
  // Half a second lets a change of screen settle before the first coin's height is compared over a
  // tenth of a second.
  const auto falls = [&] {
    game.Wait(0.5);
    const double before = rain.childItems().first()->y();
    game.Wait(0.1);
    return rain.childItems().first()->y() != before;
  };
  background.IncomeParticle(true);
  EXPECT_TRUE(falls());
  game.Tap("Shop");
  EXPECT_FALSE(falls());
  EXPECT_EQ(rain.opacity(), 0) << "no coin hangs in the air";
  // Switched off and on behind the shop, the rain must still start again at home.
  background.IncomeParticle(false);
  background.IncomeParticle(true);
  game.Tap("Home");
  EXPECT_TRUE(falls());
}
