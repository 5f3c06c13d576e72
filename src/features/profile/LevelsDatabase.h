#pragma once

#include "engine/Json.h"
#include "settings/Rows.h"

namespace profile {

// A level of the player.
struct LevelModel {
  engine::BigInteger Experience;  // how much in all it takes to get here
  int Level = 0;
  engine::BigInteger Reward;  // in coins

  JSON_FIELDS(Experience, Level, Reward)
};

struct LevelsDatabase {
  std::vector<LevelModel> Levels;  // ascending, from level 1 on

  // The level that this much experience leads to.
  const LevelModel& GetLevel(const engine::BigInteger& experience) const {
    const auto beyond = std::find_if(Levels.begin(), Levels.end(),
                                     [&](const LevelModel& row) { return row.Experience > experience; });
    return beyond == Levels.begin() ? Levels.at(0) : *std::prev(beyond);
  }
  // Of the highest level it is that level itself.
  const LevelModel& GetNextLevel(int level) const {
    return GetLevelModel(std::min(level + 1, GetMaximumLevel()));
  }
  int GetMaximumLevel() const { return Levels.at(Levels.size() - 1).Level; }
  const LevelModel& GetLevelModel(int level) const {
    return settings::FindRow(Levels, &LevelModel::Level, level, "[LevelsDatabase] Model not found level: ");
  }

  void Describe(engine::json::Fields& f) { f("_levelsModel", Levels); }
};

}  // namespace profile
