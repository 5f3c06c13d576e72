#pragma once

#include "engine/Json.h"

namespace offers {

// A bonus that the player bought for good: this skill, cast at this level.
struct PermanentSkill {
  int skillId = 0;
  int skillLevel = 0;

  void Describe(engine::json::Fields& f) {
    f("skillId", skillId);
    f("skillLevel", skillLevel);
  }
};

}  // namespace offers
