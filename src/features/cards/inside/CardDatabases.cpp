/*
 * Looks up rows of the card, upgrade, timer and style tables by their keys. Where one key is
 * enough, FindRow does the search and is given the words for the error. Where a level and a second
 * key are needed, RowOrNull searches the inner list, and the method throws an error that names
 * both.
 */
#include "features/cards/CardDatabases.h"

#include "engine/EnumNames.h"
#include "features/cards/CardStyles.h"
#include "settings/Rows.h"

namespace cards {

using settings::FindRow;
using settings::RowOrNull;

// The result refers to a row inside the vector, so don't hold on to it when the table may be
// filled anew.
const CardSettingsVo& CardSettingsDatabase::Get(int id) const {
  return FindRow(CardSettingsVos, &CardSettingsVo::Id, id,
                 "[CardSettingsDatabase] Card with id: ", " not found");
}

const CardUpgradeVo& CardsUpgradeDatabase::GetByLevel(int level) const {
  return FindRow(CardUpgradeVos, &CardUpgradeVo::Level, level,
                 "[CardsUpgradeDatabase] Card upgrade with level: ", " not found");
}

CardUpgradePricesVo CardsUpgradeDatabase::GetPrices(int level, ECardRarity rarity) const {
  // A missing level already throws here, with its own message; the error at the end is for a
  // missing rarity.
  const CardUpgradeVo& row = GetByLevel(level);
  if (const auto* cost = RowOrNull(row.Rarities, &CardUpgradeScienceCostVo::Rarity, rarity)) {
    return {row.Experience, cost->Science};
  }
  throw std::out_of_range("[CardsUpgradeDatabase] Card upgrade prices with level: " + std::to_string(level) +
                          " and rarity: " + engine::EnumName(rarity) + " not found");
}

const CoachTimersItemVo& CoachTimersDatabase::GetByLevel(int id, int level) const {
  for (const CoachTimersVo& coach : CoachTimersVos) {
    if (coach.CardId != id) continue;
    // A missing level doesn't end the search: if two entries share a card id, the second is tried
    // as well.
    if (const auto* row = RowOrNull(coach.Levels, &CoachTimersItemVo::Level, level)) return *row;
  }
  throw std::out_of_range("[CoachTimersDatabase] Coach timer with id: " + std::to_string(id) +
                          " and level: " + std::to_string(level) + " not found");
}

const CardRarityStyleVo& CardStyleDatabase::GetByRarity(ECardRarity rarity) const {
  return FindRow(CardRarityStyleVos, &CardRarityStyleVo::Rarity, rarity,
                 "[CardStyleDatabase] Style for card rarity: ", " not found");
}

const CardStyleVo& CardStyleDatabase::GetByCardId(int id) const {
  return FindRow(CardStyleVos, &CardStyleVo::Id, id, "[CardStyleDatabase] Style for card id: ", " not found");
}

}  // namespace cards
