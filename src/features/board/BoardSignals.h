#pragma once

#include "core/Uid.h"

namespace board {

// Two units have merged into one of this level.
struct SignalMergeUnit {
  int Level = 0;
};
// The merged unit is higher than any the player had before. The window that shows it is open already.
struct SignalNewUnitLevel {
  int Level = 0;
};
// Follows it, for those who count. Also fired at each start of a player who owns the highest unit there is.
struct SignalNewUnitMerged {};

// A merge in a common hangar has been seen to its end.
struct SignalHangarUprgade {
  core::Uid UpgradedHangar;
};

struct SignalOpenBox {};
struct SignalTrashBinUse {};
struct SignalUnclockAutoMergeSwitcher {};

}  // namespace board
