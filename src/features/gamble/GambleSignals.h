#pragma once

#include "core/DateTimeHelper.h"
#include "features/events/EventStyles.h"
#include "features/gamble/GambleValues.h"
#include "features/gamble/SpinRewardsDatabase.h"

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
// The player spins.
struct SignalRollSpin {};
// He has won this; each prize is told once.
struct SignalSendSpinAnalytics {
  std::string Key;
};
// Whose chances he wants to know.
struct SignalSpinTypeInfo {
  ESpinType SpinType = ESpinType::Ads;
};

// The player offers a unit as the stake.
struct SignalUnitGambleOpened {
  board::ItemEntity& Value;
};

}  // namespace gamble
