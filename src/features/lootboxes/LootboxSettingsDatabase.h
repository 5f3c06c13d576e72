#pragma once

#include "features/cards/CardRecords.h"
#include "features/lootboxes/LootboxRecords.h"

namespace lootboxes {

enum class ELootboxType { FreeLootbox, PaidLootbox };

struct ScienceRewardSettingsVo {
  int ScienceMin = 0;
  int ScienceMax = 0;

  JSON_FIELDS(ScienceMin, ScienceMax)
};

// One of the amounts of hard currency that an opening may give, before the price coefficient.
struct NuvelRewardSettingsVo {
  int Amount = 0;
  float Weight = 0;

  JSON_FIELDS(Amount, Weight)
};

// The cards of one rarity: so many for certain, and each further one by chance.
struct CardRewardSettingsVo {
  cards::ECardRarity Rarity = cards::ECardRarity::Common;
  int ObligatoryAmount = 0;
  int AdditionalAmount = 0;
  float AdditionalDropProbability = 0;  // 0 to 1
  int DropAmountMin = 0;                // the experience that each brings
  int DropAmountMax = 0;

  JSON_FIELDS(Rarity, ObligatoryAmount, AdditionalAmount, AdditionalDropProbability, DropAmountMin,
              DropAmountMax)
};

struct BingoItemRewardSettingsVo {
  int ObligatoryAmount = 0;
  std::vector<float> AdditionalItemChances;  // 0 to 1, one for each further item

  JSON_FIELDS(ObligatoryAmount, AdditionalItemChances)
};

struct LootboxRewardVo {
  ScienceRewardSettingsVo ScienceReward;
  std::vector<NuvelRewardSettingsVo> NuvelRewards;
  std::vector<CardRewardSettingsVo> CardRewards;
  BingoItemRewardSettingsVo BingoItemReward;

  JSON_FIELDS(ScienceReward, NuvelRewards, CardRewards, BingoItemReward)
};

struct LootboxSettingsVo {
  int Id = 0;
  std::string Name;  // the end of its text's key
  ELootboxRarity Rarity = ELootboxRarity::Common;
  ELootboxType Type = ELootboxType::FreeLootbox;
  std::int64_t Price = 0;     // before the price coefficient
  std::int64_t Cooldown = 0;  // in milliseconds; 0 for whatever has to be bought
  int MaxAvailable = 0;       // the stock; of the free kind, how many can be opened in a period
  LootboxRewardVo Rewards;

  JSON_FIELDS(Id, Name, Rarity, Type, Price, Cooldown, MaxAvailable, Rewards)
};

struct CardRewardLimitsVo {
  int LowerLimit = 0;
  int UpperLimit = 0;
};

struct RarityCardRewardLimitsVo {
  cards::ECardRarity Rarity = cards::ECardRarity::Common;
  CardRewardLimitsVo Limits;
};

struct RarityCardRewardChanceVo {
  cards::ECardRarity Rarity = cards::ECardRarity::Common;
  float Chance = 0;
};

// The kinds of lootboxes and what may be in them. Looking up what isn't there throws.
struct LootboxSettingsDatabase {
  using Rarities = std::vector<cards::ECardRarity>;

  std::vector<LootboxSettingsVo> LootboxSettingsVos;

  const LootboxSettingsVo& Get(int id) const;
  const LootboxSettingsVo& GetByType(ELootboxType type) const;
  // The first with the lowest price; free ones don't count unless there is nothing else.
  const LootboxSettingsVo& GetCheapLootbox() const;
  const ScienceRewardSettingsVo& GetScienceReward(int id) const { return Get(id).Rewards.ScienceReward; }

  // How much experience the cards bring that are in it for certain.
  std::vector<RarityCardRewardLimitsVo> GetObligatoryCardLimits(int id, const Rarities& exclude = {}) const;
  CardRewardLimitsVo GetSummaryObligatoryCardLimits(int id) const;
  RarityCardRewardLimitsVo GetMostRareCardLimits(int id) const;
  // Of the rarities that come by chance alone.
  std::vector<RarityCardRewardChanceVo> GetPossibleCardChances(int id, const Rarities& exclude = {}) const;

  int GetObligatoryBingoCardAmount(int id) const { return Get(id).Rewards.BingoItemReward.ObligatoryAmount; }
  const std::vector<float>& GetPossibleBingoCardChances(int id) const {
    return Get(id).Rewards.BingoItemReward.AdditionalItemChances;
  }
  // The average of the chances, in percent.
  int GetChanceToAdditionalBingoItem(int lootboxId) const;

  void Describe(engine::json::Fields& f) { f("lootboxSettingsVo", LootboxSettingsVos); }
};

}  // namespace lootboxes
