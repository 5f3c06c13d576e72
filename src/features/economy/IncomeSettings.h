#pragma once

#include "engine/Json.h"
#include "settings/Rows.h"

namespace economy {

// How many more units may run on the track from a player level on.
struct InclomeLevelPlace {
  int Level = 0;
  int Place = 0;

  JSON_FIELDS(Level, Place)
};

struct IncomeSettings {
  int MaxPlaces = 0;
  std::vector<InclomeLevelPlace> Levels;  // a row for every player level, ascending

  // All places at a player level.
  int GetPlaces(int level) const {
    int places = GetPlaceByLevel(level);
    for (const InclomeLevelPlace& row : Levels) {
      if (row.Level < level) places += row.Place;
    }
    return std::min(places, MaxPlaces);
  }
  // Those that the level itself brings.
  int GetPlaceByLevel(int level) const {
    return settings::FindRow(Levels, &InclomeLevelPlace::Level, level,
                             "[IncomeSettings] Model not found level: ")
        .Place;
  }

  void Describe(engine::json::Fields& f) {
    f("_maxPlaces", MaxPlaces);
    f("_levels", Levels);
  }
};

}  // namespace economy
