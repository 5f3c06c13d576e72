#pragma once

#include "features/profile/ProfileValues.h"

namespace profile {

// Whatever the reply's status.
struct SignalAdventureMapStats {
  AdventureMapStatsValue Value;
};
// The server agreed to the move to the next location.
struct SignalOnAdventureMapLevelUp {};

// The player has earned experience.
struct SignalAddExperience {
  std::int64_t Experience = 0;
};

}  // namespace profile
