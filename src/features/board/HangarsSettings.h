#pragma once

#include "engine/Json.h"
#include "engine/Log.h"

namespace board {

// How many hangars the board has at a player level. Bonuses add to the minimum, up to the maximum.
struct HangarLevelVo {
  int Level = 0;
  int MinimalAmount = 0;
  int MaximalAmount = 0;

  JSON_FIELDS(Level, MinimalAmount, MaximalAmount)
};

struct HangarsSettings {
  std::vector<HangarLevelVo> Level;

  // The last row, and a line in the log, for a level that has none.
  const HangarLevelVo& Get(int level) const {
    for (const HangarLevelVo& row : Level)
      if (row.Level == level) return row;
    engine::Log::Error("[HangarsSettings] There is no such level: " + std::to_string(level) +
                       ". Returning last!");
    return Level.back();
  }

  JSON_FIELDS(Level)
};

}  // namespace board
