/*
 * Plays the game through the driver to check a timed boost: casting it again adds to its time but
 * not to its strength, and a restart keeps both. A cat has to earn on the track before the first
 * cast, because later incomes are compared with the one measured there as a percentage.
 */
#include <gmock/gmock.h>

#include "features/economy/IBonusCatService.h"
#include "features/economy/ICurrencyService.h"
#include "features/profile/PlayerProfileContext.h"
#include "features/progress/CommandContext.h"
#include "features/skills/SkillContext.h"
#include "features/skills/SkillVariables.h"
#include "tests/GameDriver.h"

namespace {

TEST(SkillsPlayTest, ABoostAddsUpInTimeCountsOnceAndSurvivesARestart) {
  GameDriver game;
  const auto setBoost = [&] {
    for (auto& row : game.Get<skills::SkillsVariablesDatabase>().variables) {
      if (row.skillId == 1) row.variables = R"({"Duration":600,"MaxDuration":1800})";
    }
  };
  const auto income = [&] { return game.Get<economy::IBonusCatService>().GetIncomePerSec(); };
  const auto left = [&] {
    return game.Get<skills::SkillContext>().GetEntityWithId(1)->TimerTimeLeft().Seconds;
  };
  setBoost();
  game.Get<profile::PlayerProfileContext>().ReplaceMaxUnitLevel(11).ReplacePlayerLevel(3);
  game.Get<economy::ICurrencyService>().SetCurrency(economy::ECurrencyType::Soft, 1'000'000'000'000);
  game.Wait(0.2);
  game.Tap("FastBuyButtonView");
  game.Wait(0.5);
  game.Drag("HangarItemView", "CurveTrackView.runway");
  game.Wait(0.5);
  const core::BigInteger usual = income();
  ASSERT_GT(usual, 0);

  std::vector<std::int64_t> times;
  // Casts are 100 s apart: 600, then 500 + 600 = 1100, then 1000 + 600 = 1600, and 1500 + 600 =
  // 2100 is cut to 1800.
  for (int cast = 0; cast < 4; ++cast) {
    game.Get<progress::CommandContext>().CreateEntity().AddUseSkill(1, 1);
    game.Wait(0.05);
    times.push_back(left());
    EXPECT_NEAR((income() * 100 / usual).To<int>(), 200, 1);
    game.Wait(99.95);
  }
  EXPECT_THAT(times, testing::ElementsAre(600, 1100, 1600, 1800));

  game.Restart();
  EXPECT_NEAR((income() * 100 / usual).To<int>(), 200, 1);
  EXPECT_NEAR(static_cast<double>(left()), 1695, 10);
  // At most 1705 s were left by the check above, so this outlasts the boost.
  game.Wait(1710);
  EXPECT_EQ(income(), usual);
}

}  // namespace
