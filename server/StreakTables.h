#pragma once

#include "features/streak/StreakValues.h"

// What the server gives for playing day after day.
namespace server {

struct StreakRewardVo {
  streak::EStreakRewardType Type = streak::EStreakRewardType::Soft;
  int EveryDays = 1;

  JSON_FIELDS(Type, EveryDays)
};

struct StreakRewardsDatabase {
  std::vector<StreakRewardVo> Rewards;
  int HardReward = 0;   // in price units
  int IncomeBonus = 0;  // percent on top for each reward of this kind, as long as the streak lasts
  int MaxIncomeBonus = 0;
  int StatusId = 0;                 // a membership; a member keeps his own longer instead
  engine::Decimal SaveStreakPrice;  // in hard currency

  JSON_FIELDS(Rewards, HardReward, IncomeBonus, MaxIncomeBonus, StatusId, SaveStreakPrice)
};

}  // namespace server
