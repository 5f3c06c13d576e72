#pragma once

#include "engine/Color.h"
#include "engine/Json.h"
#include "settings/Rows.h"

namespace quests {

// How the quests of a membership's rank look.
struct QuestStyleVo {
  int StatusLevel = 0;
  std::string LockIcon;  // for those who don't have it
  engine::Color BackgroundColor;

  JSON_FIELDS(StatusLevel, LockIcon, BackgroundColor)
};

struct QuestStylesDatabase {
  std::vector<QuestStyleVo> Styles;

  const QuestStyleVo& GetByType(int statusLevel) const {
    return settings::FindRow(Styles, &QuestStyleVo::StatusLevel, statusLevel,
                             "[QuestLockersDatabase] Not found style with status level: ");
  }

  void Describe(engine::json::Fields& f) { f("styles", Styles); }
};

}  // namespace quests
