#pragma once

#include "features/board/BoardRecords.h"
#include "settings/Rows.h"

namespace board {

struct BoxSettingVo {
  int MaxLevelUnit = 0;  // the highest unit the player ever had
  int DropBox = 0;       // the level of the units that come in boxes then

  void Describe(engine::json::Fields& f) {
    f("MaxLevelUnit", MaxLevelUnit);
    f("DropBox", DropBox);
  }
};

struct BoxesSettings {
  std::vector<BoxSettingVo> Boxes;

  const BoxSettingVo& GetBox(int level) const {
    return settings::FindRow(Boxes, &BoxSettingVo::MaxLevelUnit, level,
                             "[BoxesSettings] Model not found level: ");
  }

  void Describe(engine::json::Fields& f) { f("Boxes", Boxes); }
};

// How many levels more a box may hold.
struct BoxChanceVo {
  EBoxType Type = EBoxType::Simple;
  float LowBoxChance = 0;  // what the high one leaves, for the reader alone
  float HighBoxChance = 0;
  int LowBoxLevel = 0;
  int HighBoxLevel = 0;

  void Describe(engine::json::Fields& f) {
    f("Type", Type);
    f("LowBoxChance", LowBoxChance);
    f("HighBoxChance", HighBoxChance);
    f("LowBoxLevel", LowBoxLevel);
    f("HighBoxLevel", HighBoxLevel);
  }
};

struct BoxesChances {
  std::vector<BoxChanceVo> Boxes;

  const BoxChanceVo& GetBoxChance(EBoxType type) const {
    return settings::FindRow(Boxes, &BoxChanceVo::Type, type, "[BoxesChances] Model not found type: ");
  }

  void Describe(engine::json::Fields& f) { f("Boxes", Boxes); }
};

}  // namespace board
