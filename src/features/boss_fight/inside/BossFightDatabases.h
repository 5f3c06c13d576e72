#pragma once

#include "engine/Color.h"
#include "engine/Json.h"
#include "settings/Rows.h"

namespace boss_fight {

struct BossInfoVo {
  int id = 0;  // the location whose end it guards
  std::string bossName;
  int hpBoss = 0;

  JSON_FIELDS(id, bossName, hpBoss)
};

struct BossInfoDatabase {
  std::vector<BossInfoVo> Bosses;

  const BossInfoVo& GetById(int id) const {
    return settings::FindRow(Bosses, &BossInfoVo::id, id, "[BossInfoDatabase] Model not found id: ");
  }

  void Describe(engine::json::Fields& f) { f("_array", Bosses); }
};

struct BossVo {
  int Id = 0;
  std::string Sprite;

  JSON_FIELDS(Id, Sprite)
};

struct BossSpriteDatabase {
  std::vector<BossVo> BossSprites;

  const std::string& GetSprite(int id) const {
    return settings::FindRow(BossSprites, &BossVo::Id, id,
                             "[BossSpriteDatabase] There is no Sprite with id: ")
        .Sprite;
  }

  JSON_FIELDS(BossSprites)
};

struct UnitDamageVo {
  int level = 0;
  int damagePerSecond = 0;

  JSON_FIELDS(level, damagePerSecond)
};

struct UnitsDamageDatabase {
  std::vector<UnitDamageVo> Units;

  // 0 for a level without a row.
  int GetDamage(int level) const {
    const auto row = std::find_if(Units.begin(), Units.end(),
                                  [level](const UnitDamageVo& unit) { return unit.level == level; });
    return row == Units.end() ? 0 : row->damagePerSecond;
  }

  void Describe(engine::json::Fields& f) { f("_array", Units); }
};

// How the fight moves. Durations are seconds; those of a kick are stretched by its own factor. Distances are
// pixels where nothing else is said.
struct BossFightAnimationDatabase {
  // The flight to the boss and back before the fight.
  float MoveCameraDuration = 0;  // each way
  float ShakeDuration = 0;
  float ShakeStrength = 0;
  float BackgroundBlackout = 0;  // how dark it is there, 0 to 1
  float DelayBetweenCameraApproachAndDistance = 0;
  int ScaleCameraPosZ = 0;            // how near it comes; see BossFightCamera
  int DeltaBossTextShift = 0;         // how far the titles fly on, each to its side
  int DeltaCameraScaleY = 0;          // how far below the boss's middle it looks
  float DarkBackgroundFadeDepth = 0;  // how dark it is during the fight
  float MergeToWinTextInterval = 0;
  float MergeToWinTextFadingDuration = 0;

  float BossReddingDuration = 0;
  float BossShakingDuration = 0;
  int BossShakingStrength = 0;
  // A platform kicks once in this time, multiplied by a factor from KickRandom to MaxKickFrequency that is
  // its own in each fight. Each kick is stretched by a factor from MinKickFrequency to the platform's.
  float DelayBetweenTicks = 0;
  float MinKickFrequency = 0;
  float MaxKickFrequency = 0;
  float KickRandom = 0;
  float FireballFlyingDuration = 0;
  float FireballSize = 0;
  float FireballAppearingDuration = 0;
  float FireballDisappearingDuration = 0;
  double FireballDeflection = 0;  // not in use
  float UnitJumpHeight = 0;       // in heights of its platform
  float UnitJumpingDuration = 0;

  int BossDeathRiseDuration = 0;
  float BossDeathFallDuration = 0;
  int BossDeathFallDepth = 0;
  int BossDeathFallHeight = 0;
  float BossDeathInterval = 0;

  // Of the platforms and the units on them.
  engine::Color HangarDefaultColor;
  engine::Color HangarFadeColor;  // while one looks at the boss

  JSON_FIELDS(MoveCameraDuration, ShakeDuration, ShakeStrength, BackgroundBlackout,
              DelayBetweenCameraApproachAndDistance, ScaleCameraPosZ, DeltaBossTextShift, DeltaCameraScaleY,
              DarkBackgroundFadeDepth, MergeToWinTextInterval, MergeToWinTextFadingDuration,
              BossReddingDuration, BossShakingDuration, BossShakingStrength, DelayBetweenTicks,
              MinKickFrequency, MaxKickFrequency, KickRandom, FireballFlyingDuration, FireballSize,
              FireballAppearingDuration, FireballDisappearingDuration, FireballDeflection, UnitJumpHeight,
              UnitJumpingDuration, BossDeathRiseDuration, BossDeathFallDuration, BossDeathFallDepth,
              BossDeathFallHeight, BossDeathInterval, HangarDefaultColor, HangarFadeColor)
};

}  // namespace boss_fight
