// What the player does with bonuses, for whoever counts it.
#pragma once

#include "features/economy/EconomyTypes.h"

namespace bonuses {

struct SignalEarnOfflineEarnings {};
// A boost was cast. It may add less than these seconds to one that runs.
struct SignalSpeedBoost {
  std::int64_t Seconds = 0;
};
struct SignalUpgradeUnitEvent {};

// Which bonus the visitor of the home screen brings, and how the player takes it: free, for a video or for
// hard currency.
struct SignalMewBonusDate {
  std::string Bonus;
};
struct SignalMewBonusReward {
  std::string Key;
  economy::ECurrencyType Type = economy::ECurrencyType::Free;
};

}  // namespace bonuses
