#pragma once

#include "core/Random.h"
#include "features/cards/CardDatabases.h"
#include "features/lootboxes/LootboxSettingsDatabase.h"

namespace server {

// Draws what is in an opened lootbox, as its settings promise.
class LootboxContents {
 public:
  LootboxContents(const cards::CardSettingsDatabase& cards, core::Random& random)
      : _cards(cards), _random(random) {}

  // Cards come from the places that the player knows. Of a rarity that isn't found there, he gets those of
  // the nearest place.
  lootboxes::OpenLootboxValue Draw(const lootboxes::LootboxSettingsVo& lootbox, int location) const;

 private:
  void DrawCards(const lootboxes::CardRewardSettingsVo& row, int location,
                 std::vector<lootboxes::CardReward>& drawn) const;
  std::vector<int> CardsToFind(cards::ECardRarity rarity, int location) const;

  const cards::CardSettingsDatabase& _cards;
  core::Random& _random;
};

}  // namespace server
