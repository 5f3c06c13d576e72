// The tables of the cards: which there are, what their levels cost, and how long coaches work. Looking up
// what isn't there throws.
#pragma once

#include "engine/Json.h"
#include "features/cards/CardTypes.h"

namespace cards {

struct CardSettingsVo {
  int Id = 0;
  std::string Name;
  ECardType Type = ECardType::Coach;
  ECardRarity Rarity = ECardRarity::Common;
  int MaxLevel = 0;
  int RequiredMapLevel = 0;   // the location from which on the card can be had
  int SkillId = 0;            // a skill of its own, shared with nothing
  bool Notification = false;  // not in use: the device knows what the player has seen

  JSON_FIELDS(Id, Name, Type, Rarity, MaxLevel, RequiredMapLevel, SkillId, Notification)
};

struct CardSettingsDatabase {
  std::vector<CardSettingsVo> CardSettingsVos;

  const CardSettingsVo& Get(int id) const;

  void Describe(engine::json::Fields& f) { f("cardSettingsVos", CardSettingsVos); }
};

struct CardUpgradeScienceCostVo {
  ECardRarity Rarity = ECardRarity::Common;
  std::int64_t Science = 0;

  JSON_FIELDS(Rarity, Science)
};

// What it takes to come to this level from the one before.
struct CardUpgradeVo {
  int Level = 0;
  std::int64_t Experience = 0;
  std::vector<CardUpgradeScienceCostVo> Rarities;

  JSON_FIELDS(Level, Experience, Rarities)
};

struct CardUpgradePricesVo {
  std::int64_t Experience = 0;
  std::int64_t Science = 0;
};

struct CardsUpgradeDatabase {
  std::vector<CardUpgradeVo> CardUpgradeVos;

  const CardUpgradeVo& GetByLevel(int level) const;
  // What a card of the level below pays.
  CardUpgradePricesVo GetPrices(int level, ECardRarity rarity) const;

  void Describe(engine::json::Fields& f) { f("cardUpgradeVos", CardUpgradeVos); }
};

// In seconds.
struct CoachTimersItemVo {
  int Level = 0;
  std::int64_t ActiveTime = 0;
  std::int64_t Cooldown = 0;

  JSON_FIELDS(Level, ActiveTime, Cooldown)
};

struct CoachTimersVo {
  int CardId = 0;
  std::vector<CoachTimersItemVo> Levels;

  JSON_FIELDS(CardId, Levels)
};

struct CoachTimersDatabase {
  std::vector<CoachTimersVo> CoachTimersVos;

  const CoachTimersItemVo& GetByLevel(int id, int level) const;

  void Describe(engine::json::Fields& f) { f("coachTimersVos", CoachTimersVos); }
};

}  // namespace cards
