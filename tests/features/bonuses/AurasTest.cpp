/*
 * Checks how auras add up, run out and are restored from a saved state, first on bare objects with
 * made-up settings, then on the cats of a running game.
 */
#include "features/bonuses/Auras.h"

#include <gtest/gtest.h>

#include "tests/GameDriver.h"

using namespace bonuses;

TEST(AurasTest, OnlyASpeedBoostTakesTheTimeThatItIsGiven) {
  const struct {
    AuraType Type;
    float Left, Added, Sum;
  } cases[] = {{AuraType::SpeedBoost, 50, 30, 80},
               {AuraType::SpeedBoost, 50, 0, 60},
               {AuraType::SpeedBoost, 100, 30, 120},
               {AuraType::Income, 50, 30, 60},
               {AuraType::Income, 115, 1, 120}};
  for (const auto& [type, left, added, sum] : cases) {
    // With a duration of 10, a boost of 50 given 30 reaches 80, but given 0 it falls back to 10
    // and reaches 60. Income gets 10 whatever is given, and 115 + 10 stops at 120.
    Aura aura({.Type = type, .Duration = 10, .Max = 120}, {type, left});
    EXPECT_TRUE(aura.IsActive());
    aura.Stack(added);
    EXPECT_EQ(aura.Serialize().EndTime, sum);
    aura.Refresh(sum);
    EXPECT_TRUE(aura.IsActive()) << "through its last moment";
    aura.Refresh(0.1F);
    EXPECT_FALSE(aura.IsActive());
  }
}

TEST(AurasTest, ASavedOneGoesOnAndTakesItsMarkAlong) {
  const AuraDatabase settings{{{.Type = AuraType::SpeedBoost, .Duration = 10, .Max = 120}}};
  const AuraFactory auras(settings);
  EXPECT_FALSE(auras.Create(AuraType::SpeedBoost).IsActive());
  EXPECT_THROW(auras.Create(AuraType::Income), std::out_of_range);
  const Aura aura = auras.Create(AuraState{AuraType::SpeedBoost, 45});
  EXPECT_EQ(aura.EndTime(), 45);

  GameDriver game;
  game.Tap("FastBuyButtonView");
  game.Wait(0.2);
  auto& items = game.Get<board::ItemContext>();
  const auto cats = board::GetUnitGroup(items);
  for (board::ItemEntity& cat : cats) cat.IsBoosted(true);
  aura.Remove(items);
  // Without any cats the loop below would pass without checking anything.
  EXPECT_GT(cats.Count(), 0);
  for (const board::ItemEntity& cat : cats) EXPECT_FALSE(cat.IsBoosted());
}
