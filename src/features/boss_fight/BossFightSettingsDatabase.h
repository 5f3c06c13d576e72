#pragma once

#include "engine/Json.h"

namespace boss_fight {

struct BossFightSettingVo {
  int BattlePlatformsCount = 0;
  int CommonPlatformsCount = 0;
  float UnitSpawnFrequencyS = 0;  // not in use
  int BossFightDurationTimeS = 0;
  int SoftRewardCoefficient = 0;
  // How far the levels of the fighting units lie below the one that opens the next location.
  int MinLevelDifference = 0;
  int MaxLevelDifference = 0;

  JSON_FIELDS(BattlePlatformsCount, CommonPlatformsCount, UnitSpawnFrequencyS, BossFightDurationTimeS,
              SoftRewardCoefficient, MinLevelDifference, MaxLevelDifference)
};

struct BossFightSettingsDatabase {
  BossFightSettingVo BossFightSetting;

  void Describe(engine::json::Fields& f) { f("bossFight", BossFightSetting); }
};

}  // namespace boss_fight
