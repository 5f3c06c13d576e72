/*
 * Looks up rows in the lootbox settings and style tables and derives figures from them: card
 * amounts, chances and colours. The card questions go through one filter that splits a lootbox's
 * card rows into guaranteed and merely possible ones, and the sums and the rarest row are built on
 * the guaranteed list. Nothing here changes the tables, so the methods can be called in any order
 * once the rows are filled.
 */
#include <cmath>

#include "engine/EnumNames.h"
#include "features/lootboxes/LootboxSettingsDatabase.h"
#include "features/lootboxes/LootboxStyles.h"
#include "settings/Rows.h"

namespace lootboxes {

using cards::ECardRarity;
using settings::FindRow;

namespace {

// Calls back for each card row, guaranteed or not, whose rarity isn't excluded.
template <class TUse>
void ForEachCardRow(const LootboxSettingsVo& lootbox, bool isObligatory,
                    const LootboxSettingsDatabase::Rarities& exclude, TUse use) {
  for (const CardRewardSettingsVo& row : lootbox.Rewards.CardRewards) {
    const bool isExcluded = std::find(exclude.begin(), exclude.end(), row.Rarity) != exclude.end();
    // The comparison with 0 binds first, so a row is taken when "has a guaranteed amount" equals
    // isObligatory. A row with ObligatoryAmount 0 therefore counts as possible, and no row is in
    // both groups.
    if (row.ObligatoryAmount > 0 == isObligatory && !isExcluded) use(row);
  }
}

}  // namespace

const LootboxSettingsVo& LootboxSettingsDatabase::Get(int id) const {
  return FindRow(LootboxSettingsVos, &LootboxSettingsVo::Id, id,
                 "[LootboxSettingsDatabase] Not found lootbox settings with id:");
}

const LootboxSettingsVo& LootboxSettingsDatabase::GetByType(ELootboxType type) const {
  return FindRow(LootboxSettingsVos, &LootboxSettingsVo::Type, type,
                 "[LootboxSettingsDatabase] Not found lootbox settings with type:");
}

const LootboxSettingsVo& LootboxSettingsDatabase::GetCheapLootbox() const {
  // A price of 0 marks a free lootbox, which must not win as the cheapest. at(0) throws when there
  // are no rows.
  const LootboxSettingsVo* cheapest = &LootboxSettingsVos.at(0);
  for (const LootboxSettingsVo& lootbox : LootboxSettingsVos) {
    const bool isCheaper = lootbox.Price != 0 && lootbox.Price < cheapest->Price;
    // A free candidate gives way to whatever row comes next, and a priced one only to a lower
    // price above 0. Prices 0, 300, 200 go from 0 to 300 to 200. If every row is free, the last
    // one is returned.
    if (isCheaper || cheapest->Price == 0) cheapest = &lootbox;
  }
  return *cheapest;
}

std::vector<RarityCardRewardLimitsVo> LootboxSettingsDatabase::GetObligatoryCardLimits(
    int id, const Rarities& exclude) const {
  std::vector<RarityCardRewardLimitsVo> limits;
  ForEachCardRow(Get(id), true, exclude, [&](const CardRewardSettingsVo& row) {
    // The lower limit leaves out the additional drops, since they may not come, while the upper
    // one counts them all at their largest. With 2 obligatory, 1 additional and 3 to 5 cards a
    // drop, the limits are 6 and 15.
    limits.push_back({row.Rarity,
                      {row.ObligatoryAmount * row.DropAmountMin,
                       row.DropAmountMax * (row.ObligatoryAmount + row.AdditionalAmount)}});
  });
  return limits;
}

CardRewardLimitsVo LootboxSettingsDatabase::GetSummaryObligatoryCardLimits(int id) const {
  CardRewardLimitsVo sum;
  for (const RarityCardRewardLimitsVo& row : GetObligatoryCardLimits(id)) {
    sum.LowerLimit += row.Limits.LowerLimit;
    sum.UpperLimit += row.Limits.UpperLimit;
  }
  return sum;
}

RarityCardRewardLimitsVo LootboxSettingsDatabase::GetMostRareCardLimits(int id) const {
  const std::vector<RarityCardRewardLimitsVo> rows = GetObligatoryCardLimits(id);
  // Rarity is compared by the order of the enum's values, so a new rarity must be placed there by
  // how rare it is. Without a guaranteed row there is nothing to return, and the method throws.
  const auto rarest = std::max_element(rows.begin(), rows.end(),
                                       [](const auto& a, const auto& b) { return a.Rarity < b.Rarity; });
  if (rarest != rows.end()) return *rarest;
  throw std::out_of_range("[LootboxSettingsDatabase] Not found card reward settings with rarity:" +
                          engine::EnumName(ECardRarity::Common));
}

std::vector<RarityCardRewardChanceVo> LootboxSettingsDatabase::GetPossibleCardChances(
    int id, const Rarities& exclude) const {
  std::vector<RarityCardRewardChanceVo> chances;
  ForEachCardRow(Get(id), false, exclude, [&](const CardRewardSettingsVo& row) {
    chances.push_back({row.Rarity, row.AdditionalDropProbability});
  });
  return chances;
}

int LootboxSettingsDatabase::GetChanceToAdditionalBingoItem(int lootboxId) const {
  const std::vector<float>& chances = GetPossibleBingoCardChances(lootboxId);
  if (chances.empty()) return 0;
  const float sum = std::accumulate(chances.begin(), chances.end(), 0.f);
  // The average chance in whole percent. The sum is rounded up before the division and the
  // quotient is cut: 0.25 and 0.5 give 75, then 37.5, then 37. The check for an empty list above
  // keeps the divisor from being 0.
  return static_cast<int>(std::ceil(sum * 100) / static_cast<double>(chances.size()));
}

const LootboxStyleVo& LootboxesStyleDatabase::GetLootboxStyle(int id) const {
  return FindRow(LootboxStyles, &LootboxStyleVo::Id, id,
                 "[LootboxesStyleDatabase] Not found lootbox style with id:");
}

const LootboxRewardStyleVo& LootboxesStyleDatabase::GetLootboxRewardStyle(ELootboxRewardType type) const {
  return FindRow(LootboxRewardStyles, &LootboxRewardStyleVo::Type, type,
                 "[LootboxesStyleDatabase] Not found lootbox reward style with type:");
}

const engine::Color& LootboxesStyleDatabase::GetButtonColor(bool isAvailable, bool isReadyToBuy) const {
  // A lootbox that can be opened looks so whether or not another could be bought.
  // GetButtonTextColor decides in the same order, so change them together.
  if (isAvailable) return CommonStyle.OpenLootboxButtonColor;
  return isReadyToBuy ? CommonStyle.BuyLootboxButtonColor : CommonStyle.UnavailableLootboxButtonColor;
}

const engine::Color& LootboxesStyleDatabase::GetButtonTextColor(bool isAvailable, bool isReadyToBuy) const {
  if (isAvailable) return CommonStyle.OpenLootboxTextColor;
  return isReadyToBuy ? CommonStyle.BuyLootboxTextColor : CommonStyle.UnavailableLootboxTextColor;
}

const engine::Color& LootboxesStyleDatabase::GetRewardTextColor(ECardRarity rarity) const {
  if (rarity == ECardRarity::Common) return CommonStyle.CommonCardTextColor;
  // Whatever is neither common nor rare gets the epic colour.
  return rarity == ECardRarity::Rare ? CommonStyle.RareCardTextColor : CommonStyle.EpicCardTextColor;
}

}  // namespace lootboxes
