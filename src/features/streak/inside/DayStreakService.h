#pragma once

#include "engine/Hooks.h"
#include "engine/SignalBus.h"
#include "features/progress/CommandContext.h"
#include "features/streak/DayStreakContext.h"
#include "features/streak/StreakSignals.h"
#include "features/streak/inside/StreakSettingsDatabase.h"

namespace streak {

// Mirrors what the server says of the streak.
class DayStreakService : public engine::IInitializable {
 public:
  DayStreakService(engine::SignalBus& bus, DayStreakContext& streak, progress::CommandContext& commands,
                   const StreakSettingsDatabase& settings)
      : _bus(bus), _streak(streak), _commands(commands), _settings(settings) {}

  void Initialize() override;

  // Of completed days, until the game scene hands them out. They may come before there is one.
  std::vector<StreakRewardValue> Rewards;

 private:
  void OnGetStreakInfo(const SignalGetStreakInfo& signal);
  void UpdateData(const StreakInfoValue& info);
  DayStreakEntity& UpdateDay(const StreakDayInfoValue& info);
  void SetCurrentDay(DayStreakEntity& day);
  void RemovePrevDays();

  engine::SignalBus& _bus;
  DayStreakContext& _streak;
  progress::CommandContext& _commands;
  const StreakSettingsDatabase& _settings;
  engine::Subscriptions _subscriptions;
};

}  // namespace streak
