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

}  // namespace streak
