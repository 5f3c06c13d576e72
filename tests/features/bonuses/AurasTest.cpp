#include "features/bonuses/Auras.h"

#include <gtest/gtest.h>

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
