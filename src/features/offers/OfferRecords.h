#pragma once

#include "engine/Json.h"

namespace offers {

// A bonus that the player bought for good: this skill, cast at this level.
struct PermanentSkill {
  int skillId = 0;
  int skillLevel = 0;

  JSON_FIELDS(skillId, skillLevel)
};

}  // namespace offers
