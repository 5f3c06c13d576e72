#pragma once

#include "engine/Json.h"

namespace boss_fight {

// Pictures of what boss and cats stand on.
struct BossFightPlatformsDatabase {
  std::string BossPlatformSprite;
  std::string BattlePlatformSprite;
  std::string CommonPlatformSprite;

  void Describe(engine::json::Fields& f) {
    f("BossPlatformSprite", BossPlatformSprite);
    f("BattlePlatformSprite", BattlePlatformSprite);
    f("CommonPlatformSprite", CommonPlatformSprite);
  }
};

}  // namespace boss_fight
