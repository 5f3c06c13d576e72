#pragma once

#include "core/DateTimeHelper.h"
#include "features/events/EventStyles.h"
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

// How the wheel stands: with free spins left, or waiting for the next one.
struct SignalFreeSpinAvailable {
  events::EEventStyleButton EventStyleButton = events::EEventStyleButton::OpenState;
};
// Each second while it waits.
struct SignalSpinTimer {
  core::DateTime NextSpinTimer;  // on the device's clock
};

// The player offers a unit as the stake.
struct SignalUnitGambleOpened {
  board::ItemEntity& Value;
};

}  // namespace gamble
