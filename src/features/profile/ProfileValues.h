#pragma once

#include "net/Values.h"

namespace profile {

struct AdventureMapStatsValue : net::AValue {
  int Level = 0;  // of the player's location
  std::vector<int> AvailableChests;

  void Describe(engine::json::Fields& f) {
    AValue::Describe(f);
    f("Level", Level);
    f("AvailableChests", AvailableChests);
  }
};

}  // namespace profile
