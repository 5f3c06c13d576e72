#pragma once

#include "features/quests/QuestValues.h"

namespace quests {

// Whatever the reply's status.
struct SignalQuestsReply {
  CurrentTaskValue Value;
};
struct SignalAchievementsListReply {
  AllAchievementValue Value;
};

// Successful replies only.
struct SignalCompletedQuests {
  CompletedTasksValue Reply;
};
struct SignalQuestReward {
  int Id = 0;
};
struct SignalCompletedAchievementsListReply {
  UsersAchievementsValue Value;
};
struct SignalOnAchievementComplete {
  AchievementCompleteValue Value;
};
struct SignalTelegramDataReply {
  TelegramDataValue Value;
};

}  // namespace quests
