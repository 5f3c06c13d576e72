#pragma once

#include "features/quests/QuestValues.h"

// What the server gives the players to do.
namespace server {

// A day's quests. The days come in turn, and then again.
struct QuestDayVo {
  std::vector<quests::CurrentTask> Tasks;

  void Describe(engine::json::Fields& f) { f("Tasks", Tasks); }
};

struct QuestDaysDatabase {
  std::vector<QuestDayVo> Days;

  void Describe(engine::json::Fields& f) { f("Days", Days); }
};

struct AchievementListDatabase {
  std::vector<quests::Achievement> Achievements;

  void Describe(engine::json::Fields& f) { f("Achievements", Achievements); }
};

}  // namespace server
