/*
 * Draws an opened lootbox: science from a range, gems by weight, and cards row by row. DrawCards
 * settles how many times a row draws and picks from the list that CardsToFind makes. Nothing is
 * credited here; the caller gets the result.
 */
#include "server/LootboxContents.h"

#include "server/Draw.h"

namespace server {

lootboxes::OpenLootboxValue LootboxContents::Draw(const lootboxes::LootboxSettingsVo& lootbox,
                                                  int location) const {
  const lootboxes::LootboxRewardVo& rewards = lootbox.Rewards;
  lootboxes::OpenLootboxValue drawn;
  drawn.LootboxId = lootbox.Id;
  // Range leaves out its upper end, hence the + 1 here and none for the index into left.
  drawn.ScienceReward = _random.Range(rewards.ScienceReward.ScienceMin, rewards.ScienceReward.ScienceMax + 1);
  if (const auto* hard = DrawByWeight(_random, rewards.NuvelRewards)) drawn.HardReward = hard->Amount;
  for (const auto& row : rewards.CardRewards) DrawCards(row, location, drawn.CardRewards);
  return drawn;
}

void LootboxContents::DrawCards(const lootboxes::CardRewardSettingsVo& row, int location,
                                std::vector<lootboxes::CardReward>& drawn) const {
  // With 2 obligatory and 3 additional draws, count ends between 2 and 5.
  int count = row.ObligatoryAmount;
  for (int i = 0; i < row.AdditionalAmount; ++i) count += _random.Value() < row.AdditionalDropProbability;
  // No card comes twice before each has come once.
  std::vector<int> left;
  for (; count > 0; --count) {
    // With three cards and five draws, each card comes once, and then two come again, adding to
    // their amounts.
    if (left.empty()) left = CardsToFind(row.Rarity, location);
    const auto card = left.begin() + _random.Range(0, static_cast<int>(left.size()));
    const int amount = _random.Range(row.DropAmountMin, row.DropAmountMax + 1);
    const auto before =
        std::find_if(drawn.begin(), drawn.end(), [&](const auto& reward) { return reward.id == *card; });
    if (before == drawn.end()) {
      drawn.push_back({*card, amount});
    } else {
      before->amount += amount;
    }
    left.erase(card);
  }
}

// At location 3, with cards of this rarity from levels 5 and 8, nearest is 5 and the card of level
// 5 is found. At location 6 it is the same one.
std::vector<int> LootboxContents::CardsToFind(cards::ECardRarity rarity, int location) const {
  int nearest = std::numeric_limits<int>::max();
  for (const cards::CardSettingsVo& card : _cards.CardSettingsVos) {
    if (card.Rarity == rarity) nearest = std::min(nearest, card.RequiredMapLevel);
  }
  std::vector<int> found;
  for (const cards::CardSettingsVo& card : _cards.CardSettingsVos) {
    if (card.Rarity == rarity && card.RequiredMapLevel <= std::max(location, nearest)) {
      found.push_back(card.Id);
    }
  }
  return found;
}

}  // namespace server
