#pragma once

#include "features/lootboxes/LootboxSettingsDatabase.h"

namespace lootboxes {

class ILootboxService {
 public:
  virtual ~ILootboxService() = default;
  virtual void ShowLootboxInfo(int id) = 0;
  // One request for each.
  virtual void BuyLootbox(int id, int amount) = 0;
  virtual void OpenLootbox(int id, ELootboxRarity rarity) = 0;
  // A present, which the server has booked already. Nothing for an amount of 0 or less.
  virtual void AddLootbox(int lootboxId, int amount) = 0;
  // One opening in how many wins the jackpot; {1, 0} where none does. The first lootbox is the cheapest.
  virtual std::pair<int, int> GetChanceRatio(const LootboxSettingsVo& cheapLootbox,
                                             const LootboxSettingsVo& currentLootbox) const = 0;
};

}  // namespace lootboxes
