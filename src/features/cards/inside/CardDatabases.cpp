#include "features/cards/CardDatabases.h"

#include "engine/EnumNames.h"
#include "features/cards/CardStyles.h"

namespace cards {

namespace {

template <class TRow, class TKey>
const TRow* Find(const std::vector<TRow>& rows, TKey TRow::*key, const TKey& wanted) {
  const auto row = std::find_if(rows.begin(), rows.end(), [&](const TRow& r) { return r.*key == wanted; });
  return row == rows.end() ? nullptr : &*row;
}

}  // namespace

const CardSettingsVo& CardSettingsDatabase::Get(int id) const {
  if (const auto* card = Find(CardSettingsVos, &CardSettingsVo::Id, id)) return *card;
  throw std::out_of_range("[CardSettingsDatabase] Card with id: " + std::to_string(id) + " not found");
}

const CardUpgradeVo& CardsUpgradeDatabase::GetByLevel(int level) const {
  if (const auto* row = Find(CardUpgradeVos, &CardUpgradeVo::Level, level)) return *row;
  throw std::out_of_range("[CardsUpgradeDatabase] Card upgrade with level: " + std::to_string(level) +
                          " not found");
}

CardUpgradePricesVo CardsUpgradeDatabase::GetPrices(int level, ECardRarity rarity) const {
  const CardUpgradeVo& row = GetByLevel(level);
  if (const auto* cost = Find(row.Rarities, &CardUpgradeScienceCostVo::Rarity, rarity)) {
    return {row.Experience, cost->Science};
  }
  throw std::out_of_range("[CardsUpgradeDatabase] Card upgrade prices with level: " + std::to_string(level) +
                          " and rarity: " + engine::EnumName(rarity) + " not found");
}

const CoachTimersItemVo& CoachTimersDatabase::GetByLevel(int id, int level) const {
  for (const CoachTimersVo& coach : CoachTimersVos) {
    if (coach.CardId != id) continue;
    if (const auto* row = Find(coach.Levels, &CoachTimersItemVo::Level, level)) return *row;
  }
  throw std::out_of_range("[CoachTimersDatabase] Coach timer with id: " + std::to_string(id) +
                          " and level: " + std::to_string(level) + " not found");
}

const CardRarityStyleVo& CardStyleDatabase::GetByRarity(ECardRarity rarity) const {
  if (const auto* style = Find(CardRarityStyleVos, &CardRarityStyleVo::Rarity, rarity)) return *style;
  throw std::out_of_range("[CardStyleDatabase] Style for card rarity: " + engine::EnumName(rarity) +
                          " not found");
}

const CardStyleVo& CardStyleDatabase::GetByCardId(int id) const {
  if (const auto* style = Find(CardStyleVos, &CardStyleVo::Id, id)) return *style;
  throw std::out_of_range("[CardStyleDatabase] Style for card id: " + std::to_string(id) + " not found");
}

}  // namespace cards
