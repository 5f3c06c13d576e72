#pragma once

#include "engine/Json.h"
#include "settings/Rows.h"

namespace profile {

// What the player learns from merging two units of a level.
struct UnitExperience {
  int Level = 0;
  std::int64_t Experience = 0;

  void Describe(engine::json::Fields& f) {
    f("Level", Level);
    f("Experience", Experience);
  }
};

struct UnitExperienceDatabase {
  std::vector<UnitExperience> _unitExperiences;

  const UnitExperience& GetExperience(int level) const {
    return settings::FindRow(_unitExperiences, &UnitExperience::Level, level,
                             "[UnitExperienceDatabase] Model not found level: ");
  }

  void Describe(engine::json::Fields& f) { f("_unitExperiences", _unitExperiences); }
};

}  // namespace profile
