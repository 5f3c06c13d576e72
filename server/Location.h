#pragma once

#include "engine/Json.h"

namespace server {

// How far a player has come on the map.
struct Location {
  static constexpr const char* Kind = "location";
  int Level = 1;

  JSON_FIELDS(Level)
};

}  // namespace server
