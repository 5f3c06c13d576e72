#pragma once

#include "engine/Json.h"
#include "features/board/BoardTypes.h"
#include "settings/Rows.h"

namespace board {

struct BoxSettingVo {
  int MaxLevelUnit = 0;  // the highest unit the player ever had
  int DropBox = 0;       // the level of the units that come in boxes then

  JSON_FIELDS(MaxLevelUnit, DropBox)
};

// How many levels more a box may hold.
struct BoxChanceVo {
  EBoxType Type = EBoxType::Simple;
  float LowBoxChance = 0;  // what the high one leaves, for the reader alone
  float HighBoxChance = 0;
  int LowBoxLevel = 0;
  int HighBoxLevel = 0;

  JSON_FIELDS(Type, LowBoxChance, HighBoxChance, LowBoxLevel, HighBoxLevel)
};

struct BoxesSettings {
  std::vector<BoxSettingVo> Boxes;

  const BoxSettingVo& GetBox(int level) const {
    return settings::FindRow(Boxes, &BoxSettingVo::MaxLevelUnit, level,
                             "[BoxesSettings] Model not found level: ");
  }
  // The level of the unit in a new box. Luck goes from 0 to 1, and alone it never brings the player's best
  // unit.
  int DrawLevel(int maxLevelUnit, const BoxChanceVo& chance, float luck) const {
    const int level = GetBox(maxLevelUnit).DropBox;
    const int bonus = luck <= chance.HighBoxChance ? chance.HighBoxLevel : chance.LowBoxLevel;
    return level + bonus < maxLevelUnit ? level + bonus : level;
  }

  JSON_FIELDS(Boxes)
};

struct BoxesChances {
  std::vector<BoxChanceVo> Boxes;

  const BoxChanceVo& GetBoxChance(EBoxType type) const {
    return settings::FindRow(Boxes, &BoxChanceVo::Type, type, "[BoxesChances] Model not found type: ");
  }

  JSON_FIELDS(Boxes)
};

}  // namespace board
