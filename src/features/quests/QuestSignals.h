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
  std::string RequestId;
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

// The player follows a quest to our other game.
struct SignalEngageOmbrel {};

// Turns the quests window to the day's quests.
struct SignalOpenDailyQuests {};
// For the phone's own notifications: the player leaves while a reward is waiting.
struct SignalQuestRewardAppNotification {};

}  // namespace quests
