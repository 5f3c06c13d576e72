// What the server replies about quests (it calls them tasks), achievements and the Telegram quests.
#pragma once

#include "features/quests/QuestRecords.h"
#include "net/Values.h"

namespace quests {

struct CurrentTask {
  int QuestId = 0;
  int QuestRewardId = 0;
  std::int64_t RewardAmount = 0;

  void Describe(engine::json::Fields& f) {
    f("QuestId", QuestId);
    f("QuestRewardId", QuestRewardId);
    f("RewardAmount", RewardAmount);
  }
};

struct CurrentTaskValue : net::AValue {
  std::vector<CurrentTask> Tasks;
  std::int64_t EndDateMM = 0;  // of the quest day, in server milliseconds

  void Describe(engine::json::Fields& f) {
    AValue::Describe(f);
    f("Tasks", Tasks);
    f("EndDateMM", EndDateMM);
  }
};

struct CompletedTasksValue : net::AValue {
  std::vector<int> Tasks;  // the quests' ids

  void Describe(engine::json::Fields& f) {
    AValue::Describe(f);
    f("Tasks", Tasks);
  }
};

struct CompleteTaskValue : net::AValue {
  int TaskId = 0;

  void Describe(engine::json::Fields& f) {
    AValue::Describe(f);
    f("TaskId", TaskId);
  }
};

// What an achievement pays. Other rewards have economy::ERewardType.
enum class ERewardType { Soft, Hard };

struct Translation {
  std::string Language;
  std::string Text;

  void Describe(engine::json::Fields& f) {
    f("Language", Language);
    f("Text", Text);
  }
};

struct GameEvent {
  std::string EventKey;
  EventLifeType LifeType = EventLifeType::PlayerLife;
  int Count = 0;

  bool operator==(const GameEvent&) const = default;

  void Describe(engine::json::Fields& f) {
    f("EventKey", EventKey);
    f("LifeType", LifeType);
    f("Count", Count);
  }
};

struct Achievement {
  std::string Key;  // a whole number
  int Reward = 0;
  ERewardType RewardType = ERewardType::Soft;
  std::vector<Translation> Description;
  std::vector<GameEvent> GameEvents;

  void Describe(engine::json::Fields& f) {
    f("Key", Key);
    f("Reward", Reward);
    f("RewardType", RewardType);
    f("Description", Description);
    f("GameEvents", GameEvents);
  }
};

struct AllAchievementValue : net::AValue {
  std::vector<Achievement> Achievements;

  void Describe(engine::json::Fields& f) {
    AValue::Describe(f);
    f("Achievements", Achievements);
  }
};

struct UsersAchievementsValue : net::AValue {
  std::vector<std::string> Achievements;  // the keys of those that are done

  void Describe(engine::json::Fields& f) {
    AValue::Describe(f);
    f("Achievements", Achievements);
  }
};

struct AchievementCompleteValue : net::AValue {
  std::string Key;

  void Describe(engine::json::Fields& f) {
    AValue::Describe(f);
    f("Key", Key);
  }
};

struct CompletedTelegramQuests {
  int id = 0;

  void Describe(engine::json::Fields& f) { f("id", id); }
};

struct TelegramDataValue : net::AValue {
  std::vector<CompletedTelegramQuests> completedTelegramQuests;

  void Describe(engine::json::Fields& f) {
    AValue::Describe(f);
    f("completedTelegramQuests", completedTelegramQuests);
  }
};

}  // namespace quests
