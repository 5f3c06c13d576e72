/*
 * Checks the sums and choices that LootboxSettingsDatabase makes from its settings, on small
 * databases filled by hand, without a game or a server.
 */
#include <gtest/gtest.h>

#include "features/lootboxes/LootboxSettingsDatabase.h"

namespace {

using cards::ECardRarity;
using lootboxes::LootboxSettingsDatabase;

int CheapestOf(std::initializer_list<std::int64_t> prices) {
  LootboxSettingsDatabase database;
  for (const std::int64_t price : prices) {
    // The id is the place in the list counted from 1, as the size is read before the row is added.
    database.LootboxSettingsVos.push_back(
        {.Id = static_cast<int>(database.LootboxSettingsVos.size()) + 1, .Price = price});
  }
  return database.GetCheapLootbox().Id;
}

TEST(LootboxSettingsTest, TheCheapestIsOneThatCostsSomething) {
  // Of two equal prices the first wins, so the answer is 3 and not 4.
  EXPECT_EQ(CheapestOf({0, 300, 100, 100}), 3);
  EXPECT_EQ(CheapestOf({300, 0, 100}), 3);
  EXPECT_EQ(CheapestOf({0, 0, 5}), 3);
  // When nothing costs anything there is still an answer, the last one.
  EXPECT_EQ(CheapestOf({0, 0}), 2);
}

TEST(LootboxSettingsTest, TellsCertainCardsFromPossibleOnes) {
  LootboxSettingsDatabase database;
  auto& rewards = database.LootboxSettingsVos.emplace_back(lootboxes::LootboxSettingsVo{.Id = 7}).Rewards;
  EXPECT_THROW(database.GetMostRareCardLimits(7), std::out_of_range);
  rewards.CardRewards = {{ECardRarity::Common, 2, 1, 0.5F, 5, 10},
                         {ECardRarity::Epic, 0, 1, 0.125F, 1, 2},
                         {ECardRarity::Rare, 1, 0, 0, 3, 4}};
  const auto summary = database.GetSummaryObligatoryCardLimits(7);
  // Two common cards at 5 and one rare at 3 make 13. The upper sum also takes in the possible
  // third common one: 3 times 10 and 4 make 34. Epic has no certain card and stays out.
  EXPECT_EQ(summary.LowerLimit, 13);
  EXPECT_EQ(summary.UpperLimit, 34);
  EXPECT_EQ(database.GetMostRareCardLimits(7).Rarity, ECardRarity::Rare);
  EXPECT_EQ(database.GetObligatoryCardLimits(7, {ECardRarity::Common}).size(), 1u);
  ASSERT_EQ(database.GetPossibleCardChances(7).size(), 1u);
  EXPECT_EQ(database.GetPossibleCardChances(7)[0].Chance, 0.125F);
  // The rarities given here are left out of the result, not picked.
  EXPECT_TRUE(database.GetPossibleCardChances(7, {ECardRarity::Epic}).empty());

  EXPECT_EQ(database.GetChanceToAdditionalBingoItem(7), 0);
  rewards.BingoItemReward.AdditionalItemChances = {0.333F};
  // 33.3 percent is rounded up.
  EXPECT_EQ(database.GetChanceToAdditionalBingoItem(7), 34);
  rewards.BingoItemReward.AdditionalItemChances = {0.25F, 0.3F};
  EXPECT_EQ(database.GetChanceToAdditionalBingoItem(7), 27);
}

}  // namespace
