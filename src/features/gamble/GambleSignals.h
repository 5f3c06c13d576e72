#pragma once

#include "features/gamble/GambleValues.h"

namespace gamble {

// Both whatever the reply's status.
struct SignalSpinRewardsGame {
  SpinStatsValue Value;
};
struct SignalSpinRewardWin {
  UseSpinValue Value;
};

}  // namespace gamble
