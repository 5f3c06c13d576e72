#pragma once

#include "features/streak/StreakValues.h"

namespace streak {

// Whatever the reply's status.
struct SignalGetStreakInfo {
  StreakInfoValue Value;
};

// Successful replies only.
struct SignalOnSaveStreak {
  net::BaseValue Value;
};
struct SignalOnRefuseToSaveStreak {
  net::BaseValue Value;
};
// The server sends it unasked when a day is completed.
struct SignalOnStreakReward {
  StreakRewardValue Value;
};

// The player has got what a completed day brings.
struct SignalOnStreakRewardSuccess {
  std::vector<EStreakRewardType> Types;
  bool IsHaveMaxBonus = false;
  engine::BigInteger Soft;  // of one reward of this type
  bool IsFirst = false;     // day of all that the player has completed
  int Days = 0;             // in a row, with this one
};
// The day has been celebrated, its rewards come next.
struct SignalOnCompletedDayAnimationEnd {};

// For quests and achievements.
struct SignalCompleteStreak {};
struct SignalGainStreak {
  int Value = 0;  // days
};
struct SignalResetStreakAchievementsProgress {};

}  // namespace streak
