#pragma once

#include "engine/Json.h"

namespace boss_fight {

// Pictures of what boss and cats stand on.
struct BossFightPlatformsDatabase {
  std::string BossPlatformSprite;
  std::string BattlePlatformSprite;
  std::string CommonPlatformSprite;

  JSON_FIELDS(BossPlatformSprite, BattlePlatformSprite, CommonPlatformSprite)
};

}  // namespace boss_fight
