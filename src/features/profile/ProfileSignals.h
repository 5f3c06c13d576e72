#pragma once

#include "features/profile/ProfileValues.h"

namespace profile {

// Whatever the reply's status.
struct SignalAdventureMapStats {
  AdventureMapStatsValue Value;
};
// The server agreed to the move to the next location.
struct SignalOnAdventureMapLevelUp {};

}  // namespace profile
