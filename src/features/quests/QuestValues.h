// What the server replies about quests (it calls them tasks), achievements and the Telegram quests.
#pragma once

#include "features/quests/QuestRecords.h"
#include "net/Values.h"

namespace quests {

struct CurrentTask {
  int QuestId = 0;
  int QuestRewardId = 0;
  std::int64_t RewardAmount = 0;

  JSON_FIELDS(QuestId, QuestRewardId, RewardAmount)
};

struct CurrentTaskValue : net::AValue {
  std::vector<CurrentTask> Tasks;
  std::int64_t EndDateMM = 0;  // of the quest day, in server milliseconds

  JSON_FIELDS_WITH(AValue, Tasks, EndDateMM)
};

struct CompletedTasksValue : net::AValue {
  std::vector<int> Tasks;  // the quests' ids

  JSON_FIELDS_WITH(AValue, Tasks)
};

struct CompleteTaskValue : net::AValue {
  int TaskId = 0;

  JSON_FIELDS_WITH(AValue, TaskId)
};

// What an achievement pays. Other rewards have economy::ERewardType.
enum class ERewardType { Soft, Hard };

struct Translation {
  std::string Language;
  std::string Text;

  JSON_FIELDS(Language, Text)
};

struct GameEvent {
  std::string EventKey;
  EventLifeType LifeType = EventLifeType::PlayerLife;
  int Count = 0;

  bool operator==(const GameEvent&) const = default;

  JSON_FIELDS(EventKey, LifeType, Count)
};

struct Achievement {
  std::string Key;  // a whole number
  int Reward = 0;
  ERewardType RewardType = ERewardType::Soft;
  std::vector<Translation> Description;
  std::vector<GameEvent> GameEvents;

  JSON_FIELDS(Key, Reward, RewardType, Description, GameEvents)
};

struct AllAchievementValue : net::AValue {
  std::vector<Achievement> Achievements;

  JSON_FIELDS_WITH(AValue, Achievements)
};

struct UsersAchievementsValue : net::AValue {
  std::vector<std::string> Achievements;  // the keys of those that are done

  JSON_FIELDS_WITH(AValue, Achievements)
};

struct AchievementCompleteValue : net::AValue {
  std::string Key;

  JSON_FIELDS_WITH(AValue, Key)
};

struct CompletedTelegramQuests {
  int id = 0;

  JSON_FIELDS(id)
};

struct TelegramDataValue : net::AValue {
  std::vector<CompletedTelegramQuests> completedTelegramQuests;

  JSON_FIELDS_WITH(AValue, completedTelegramQuests)
};

}  // namespace quests
