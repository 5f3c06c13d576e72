// The tables of quests and achievements. Looking up what isn't there throws.
#pragma once

#include "engine/Json.h"
#include "features/economy/EconomyTypes.h"
#include "features/quests/QuestRecords.h"
#include "settings/Rows.h"

namespace quests {

// A counter and how far it has to come.
struct QuestEventVo {
  // The key of a counter in IGameEventManager. It is matched letter for letter, so a misspelt key
  // reads as 0 for good.
  std::string EventKey;
  // The same key has a separate total for each lifetime, so changing this moves the quest to
  // another total. A Day counter falls back to 0 when the quest day turns, a PlayerLife one goes
  // on.
  EventLifeType EventLifeKey = EventLifeType::Day;
  int EventCount = 0;

  JSON_FIELDS(EventKey, EventLifeKey, EventCount)
};

struct QuestVo {
  int QuestId = 0;
  std::string LocalizationKey;
  // Each entry brings its own key and lifetime, so one quest can mix counts of the day with
  // lifelong ones.
  std::vector<QuestEventVo> Events;

  JSON_FIELDS(QuestId, LocalizationKey, Events)
};

// From where on a level or a place counts. Each of several thresholds has a counter of its own.
struct QuestsDataVo {
  // GameEventsCollector compares the cards with it after each successful list of quests. One card
  // at this level or above is enough.
  int UpgradeCardLevel = 0;
  // A card level counts from the threshold upwards: with 5 here, levels 5 and 6 count and 4
  // doesn't.
  int CardLevelUpgradeForFirstQuest = 0;
  int CardLevelUpgradeForSecondQuest = 0;
  int CardLevelUpgradeForThirdQuest = 0;
  // Places count the other way round, from the threshold down to the first: with 10 here, place 7
  // counts and place 11 doesn't.
  int LeaderboardUserPlaceForFirstQuest = 0;
  int LeaderboardUserPlaceForSecondQuest = 0;
  int LeaderboardUserPlaceForThirdQuest = 0;
  int LeaderboardUserPlaceForFourthQuest = 0;
  int LeaderboardUserPlaceForFifthQuest = 0;
  int TournamentLeaderboardUserPlaceForFirstQuest = 0;
  int TournamentLeaderboardUserPlaceForSecondQuest = 0;
  // Skills whose offers are told apart.
  int AutoMergeId = 0;
  int OfflineEarningId = 0;
  int DoubleIncomeId = 0;

  // The order is part of the meaning: GameEventsCollector numbers the counters by position, so the
  // second level feeds "game.upgradecoach.2" or "game.upgradeartefact.2". Putting a new level
  // anywhere but at the end would shift the later ones to other counters.
  std::vector<int> CardLevels() const {
    return {CardLevelUpgradeForFirstQuest, CardLevelUpgradeForSecondQuest, CardLevelUpgradeForThirdQuest};
  }
  // Position gives the number here too: the first place feeds "game.leaderboardtop.1", the fifth
  // "game.leaderboardtop.5".
  std::vector<int> LeaderboardPlaces() const {
    return {LeaderboardUserPlaceForFirstQuest, LeaderboardUserPlaceForSecondQuest,
            LeaderboardUserPlaceForThirdQuest, LeaderboardUserPlaceForFourthQuest,
            LeaderboardUserPlaceForFifthQuest};
  }
  // GameEventsCollector::OnNewLeague reads entries 0 and 1 directly, without asking for the size,
  // so there must be at least two.
  std::vector<int> TournamentPlaces() const {
    return {TournamentLeaderboardUserPlaceForFirstQuest, TournamentLeaderboardUserPlaceForSecondQuest};
  }

  JSON_FIELDS(UpgradeCardLevel, CardLevelUpgradeForFirstQuest, CardLevelUpgradeForSecondQuest,
              CardLevelUpgradeForThirdQuest, LeaderboardUserPlaceForFirstQuest,
              LeaderboardUserPlaceForSecondQuest, LeaderboardUserPlaceForThirdQuest,
              LeaderboardUserPlaceForFourthQuest, LeaderboardUserPlaceForFifthQuest,
              TournamentLeaderboardUserPlaceForFirstQuest, TournamentLeaderboardUserPlaceForSecondQuest,
              AutoMergeId, OfflineEarningId, DoubleIncomeId)
};

struct QuestsDatabase {
  std::vector<QuestVo> Quests;
  QuestsDataVo QuestsData;

  const QuestVo& GetQuest(int id) const {
    return settings::FindRow(Quests, &QuestVo::QuestId, id, "[QuestsDatabase] Not found quest with id: ");
  }

  // Written out because the names in the JSON differ from those of the members.
  void Describe(engine::json::Fields& f) {
    f("quests", Quests);
    f("_questsData", QuestsData);
  }
};

// What a quest pays. The server says how much.
struct QuestRewardVo {
  int Id = 0;
  economy::ERewardType RewardType = economy::ERewardType::Soft_Currency;
  int StatusLevel = 0;            // the membership that it takes, 0 is none
  int RewardId = 0;               // which capsule
  std::int64_t RewardAmount = 0;  // as promised to members
  std::string RewardIconName;

  JSON_FIELDS(Id, RewardType, StatusLevel, RewardId, RewardAmount, RewardIconName)
};

struct QuestsRewardsDatabase {
  std::vector<QuestRewardVo> QuestRewards;

  const QuestRewardVo& GetQuestRewardById(int id) const {
    return settings::FindRow(QuestRewards, &QuestRewardVo::Id, id,
                             "[QuestsRewardsDatabase] Not found quest rewards with id: ");
  }
  // Level 0 asks for the row that takes no membership.
  const QuestRewardVo& GetQuestRewardByStatusLevel(int level) const {
    return settings::FindRow(QuestRewards, &QuestRewardVo::StatusLevel, level,
                             "[QuestsRewardsDatabase] Not found quest rewards with level: ");
  }

  void Describe(engine::json::Fields& f) { f("questRewards", QuestRewards); }
};

// What achievements are about, which decides where their buttons lead.
enum class EAchievementType {
  TrackUnit,
  GetUnit,
  RollSpin,
  OpenChest,
  ActivateSpeedBoost,
  BossWin,
  GainStreak,
  SpendScience,
  LeaderboardTop,
  GainBingo,
  UpgradeArtefact,
  UpgradeCoach,
  AllAchievements,
  BuyAutoMerge,
  MergeUnit,
  GoldStatusAvailable,
  SilverStatusAvailable,
  PlatinumStatusAvailable,
  OfflineIncomeAvailable,
  DoubleIncomeAvailable,
  GetLeague,
  LeaguePlace,
  LeagueFirstPlaceAnywhere,
  LeagueFirstPlace,
  LeagueOneUp,
  SpendQarn,
  BuyQarnOrOffer,
  ChangeNickname,
  AllCardsAvailableByType,
  SessionTime,
};

struct AchievementsVo {
  std::string Key;  // a family of counters: "game.rollspin" stands for "game.rollspin.1" too
  EAchievementType Type = EAchievementType::TrackUnit;

  JSON_FIELDS(Key, Type)
};

struct AchievementsDatabase {
  std::vector<AchievementsVo> Achievements;

  // The match is exact, although a key stands for a family. For the counter "game.rollspin.1" the
  // caller has to ask for "game.rollspin", or this throws. If two rows share a key, the first
  // wins. The reference points into the table and ends with it, or with a change to the list.
  const AchievementsVo& GetAchievementData(const std::string& key) const {
    for (const AchievementsVo& row : Achievements) {
      if (row.Key == key) return row;
    }
    throw std::out_of_range("[AchievementsDatabase] Not found achievement with key: " + key);
  }

  void Describe(engine::json::Fields& f) { f("achievements", Achievements); }
};

}  // namespace quests
