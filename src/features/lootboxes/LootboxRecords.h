#pragma once

#include "net/Values.h"

namespace lootboxes {

enum class ELootboxRarity { Common, Rare, Epic, Legendary };

// Experience for a card.
struct CardReward {
  int id = 0;
  int amount = 0;

  JSON_FIELDS(id, amount)
};

struct BingoItemReward {
  int id = 0;
  int amount = 0;

  JSON_FIELDS(id, amount)
};

// What the server says was in an opened lootbox.
struct OpenLootboxValue : net::AValue {
  int LootboxId = 0;
  std::int64_t ScienceReward = 0;
  std::int64_t HardReward = 0;  // Before the price coefficient.
  std::vector<CardReward> CardRewards;
  std::vector<BingoItemReward> BingoItemRewards;
  std::string JackpotReward;  // A decimal number; empty when no jackpot was won.
  std::string JackpotPool;    // A decimal number.

  JSON_FIELDS_WITH(AValue, LootboxId, ScienceReward, HardReward, CardRewards, BingoItemRewards, JackpotReward,
                   JackpotPool)
};

}  // namespace lootboxes
