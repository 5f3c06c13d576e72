#pragma once

#include "features/streak/StreakRecords.h"
#include "net/Values.h"

namespace streak {

enum class EStreakRewardType { Soft, FreezeDay, Income, Status, Hard };

struct StreakDayInfoValue {
  DayOfWeek day = DayOfWeek::Sunday;
  EStreakDayStatus status = EStreakDayStatus::NotCompleted;

  JSON_FIELDS(day, status)
};

struct StreakInfoValue : net::AValue {
  std::int64_t updateDate = 0;  // when to ask again, in server milliseconds
  int statusLeftDays = 0;       // until the status reward; 0: today
  int incomeLeftDays = 0;       // until the income reward; 0: today, -1: the bonus can't grow
  StreakDayInfoValue currentDay;
  int streak = 0;
  bool isStreakLost = false;  // and may still be saved
  std::string incomeBonus;    // a decimal number, in percent
  std::string incomeReward;
  int freezeDays = 0;
  engine::Decimal saveStreakPrice;
  std::vector<StreakDayInfoValue> nextDays;  // of this week
  std::vector<StreakDayInfoValue> prevDays;

  JSON_FIELDS_WITH(AValue, updateDate, statusLeftDays, incomeLeftDays, currentDay, streak, isStreakLost,
                   incomeBonus, incomeReward, freezeDays, saveStreakPrice, nextDays, prevDays)
};

struct StreakRewardValue : net::AValue {
  int day = 0;  // counted from 1970. It comes again until the day is over, and pays once
  std::vector<EStreakRewardType> rewards;
  bool isHaveMaxBonus = false;

  JSON_FIELDS_WITH(AValue, day, rewards, isHaveMaxBonus)
};

}  // namespace streak
