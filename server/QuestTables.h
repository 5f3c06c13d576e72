#pragma once

#include "features/quests/QuestValues.h"

// What the server gives the players to do.
namespace server {

// A day's quests. The days come in turn, and then again.
struct QuestDayVo {
  std::vector<quests::CurrentTask> Tasks;

  JSON_FIELDS(Tasks)
};

struct QuestDaysDatabase {
  std::vector<QuestDayVo> Days;

  JSON_FIELDS(Days)
};

struct AchievementListDatabase {
  std::vector<quests::Achievement> Achievements;

  JSON_FIELDS(Achievements)
};

}  // namespace server
