#pragma once

#include "features/gamble/GambleValues.h"

namespace board {
class ItemEntity;
}

namespace gamble {

// Both whatever the reply's status.
struct SignalSpinRewardsGame {
  SpinStatsValue Value;
};
struct SignalSpinRewardWin {
  UseSpinValue Value;
};

// The player offers a unit as the stake.
struct SignalUnitGambleOpened {
  board::ItemEntity& Value;
};

}  // namespace gamble
