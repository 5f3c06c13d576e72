#pragma once

#include "net/Values.h"

namespace profile {

struct AdventureMapStatsValue : net::AValue {
  int Level = 0;  // of the player's location
  std::vector<int> AvailableChests;

  JSON_FIELDS_WITH(AValue, Level, AvailableChests)
};

}  // namespace profile
