#pragma once

#include "features/streak/StreakRecords.h"
#include "net/Values.h"

namespace streak {

enum class EStreakRewardType { Soft, FreezeDay, Income, Status, Hard };

struct StreakDayInfoValue {
  DayOfWeek day = DayOfWeek::Sunday;
  EStreakDayStatus status = EStreakDayStatus::NotCompleted;

  void Describe(engine::json::Fields& f) {
    f("day", day);
    f("status", status);
  }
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

  void Describe(engine::json::Fields& f) {
    AValue::Describe(f);
    f("updateDate", updateDate);
    f("statusLeftDays", statusLeftDays);
    f("incomeLeftDays", incomeLeftDays);
    f("currentDay", currentDay);
    f("streak", streak);
    f("isStreakLost", isStreakLost);
    f("incomeBonus", incomeBonus);
    f("incomeReward", incomeReward);
    f("freezeDays", freezeDays);
    f("saveStreakPrice", saveStreakPrice);
    f("nextDays", nextDays);
    f("prevDays", prevDays);
  }
};

struct StreakRewardValue : net::AValue {
  int day = 0;  // counted from 1970. It comes again until the day is over, and pays once
  std::vector<EStreakRewardType> rewards;
  bool isHaveMaxBonus = false;

  void Describe(engine::json::Fields& f) {
    AValue::Describe(f);
    f("day", day);
    f("rewards", rewards);
    f("isHaveMaxBonus", isHaveMaxBonus);
  }
};

}  // namespace streak
