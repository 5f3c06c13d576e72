#pragma once

#include "engine/Json.h"
#include "settings/Rows.h"

namespace profile {

// What the player learns from merging two units of a level.
struct UnitExperience {
  int Level = 0;
  std::int64_t Experience = 0;

  JSON_FIELDS(Level, Experience)
};

struct UnitExperienceDatabase {
  std::vector<UnitExperience> _unitExperiences;

  const UnitExperience& GetExperience(int level) const {
    return settings::FindRow(_unitExperiences, &UnitExperience::Level, level,
                             "[UnitExperienceDatabase] Model not found level: ");
  }

  JSON_FIELDS(_unitExperiences)
};

}  // namespace profile
