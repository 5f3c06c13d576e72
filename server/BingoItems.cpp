/*
 * Draws a lootbox's bingo items by the weights of the season in progress and merges repeated draws
 * into one entry with a higher amount.
 */
#include "server/BingoItems.h"

#include "server/BingoSeasons.h"
#include "server/Draw.h"
#include "settings/Assets.h"

namespace server {

std::vector<lootboxes::BingoItemReward> DrawBingoItems(Call& call, core::Random& random,
                                                       const lootboxes::LootboxSettingsVo& lootbox) {
  static const BingoSeasons seasons;
  static const auto weights = settings::Load<bingo::BingoItemWeightsDatabase>();
  const bingo::BingoSeasonInfo season = seasons.At(call.Now);
  // In the pause between seasons a lootbox simply holds no bingo items.
  if (season.SeasonState != bingo::ESeasonState::InProgress) return {};

  const lootboxes::BingoItemRewardSettingsVo& reward = lootbox.Rewards.BingoItemReward;
  int count = reward.ObligatoryAmount;
  // The comparison counts as 0 or 1, so an obligatory 2 with two chances gives 2 to 4 draws.
  for (const float chance : reward.AdditionalItemChances) count += random.Value() < chance;
  std::vector<lootboxes::BingoItemReward> drawn;
  for (; count > 0; --count) {
    const int id = DrawByWeight(random, weights.GetBySeason(season.SeasonId))->Id;
    const auto before =
        std::find_if(drawn.begin(), drawn.end(), [id](const auto& item) { return item.id == id; });
    if (before == drawn.end()) {
      drawn.push_back({id, 1});
    } else {
      ++before->amount;
    }
  }
  return drawn;
}

}  // namespace server
