/*
 * Tells the game a streak bonus by signal, lets a frame pass and compares the income and offline
 * earning multipliers with those read after the start. The bonus is told in percent and added as a
 * fraction, and one below zero counts as nothing.
 */
#include "features/economy/ParameterContext.h"
#include "features/streak/StreakBindings.h"
#include "features/streak/StreakSignals.h"
#include "tests/features/FeatureTest.h"

namespace {

using economy::EParameterType;

class StreakTest : public FeatureTest {
 protected:
  StreakTest() { streak::BindStreakProject(Project); }
  void Tell(const std::string& incomeBonus) {
    streak::StreakInfoValue info;
    info.updateDate = 4'000'000'000'000;
    info.incomeBonus = incomeBonus;
    Fire(streak::SignalGetStreakInfo{info});
    Frame();
  }
  double Factor(EParameterType type) {
    return Contexts.Parameter.GetEntityWithType(type)->Multiplier().Value.ToDouble();
  }
};

TEST_F(StreakTest, TheIncomeFollowsTheStreak) {
  Start();
  const double income = Factor(EParameterType::Income);
  const double offline = Factor(EParameterType::OfflineEarning);
  const struct {
    const char* Told;
    double Bonus;
  } replies[] = {{"-5", 0}, {"10", 0.1}, {"10", 0.1}, {"12.5", 0.125}, {"0", 0}, {"15", 0.15}};
  // The order matters: a second 10 still gives 0.1 and the 0 after 12.5 takes the bonus away, so a
  // new bonus replaces the former one.
  for (const auto& reply : replies) {
    Tell(reply.Told);
    EXPECT_NEAR(Factor(EParameterType::Income), income + reply.Bonus, 1e-9) << reply.Told;
    EXPECT_NEAR(Factor(EParameterType::OfflineEarning), offline + reply.Bonus, 1e-9) << reply.Told;
  }
  Tell("much");
  EXPECT_NEAR(Factor(EParameterType::Income), income + 0.15, 1e-9) << "what can't be read changes nothing";
}

}  // namespace
