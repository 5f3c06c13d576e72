/*
 * Works out the current season from the time alone, by laying the table's seasons and pauses end
 * to end from FirstDay and repeating them. It stores no state between calls.
 */
#include "server/BingoSeasons.h"

#include "server/Call.h"
#include "settings/Assets.h"
#include "settings/Rows.h"

namespace server {

namespace {

constexpr std::int64_t FirstDay = 19723 * Call::DayMs;  // the 1st of January 2024, a Monday

}  // namespace

BingoSeasons::BingoSeasons() : _table(settings::Load<bingo::BingoSeasonsDatabase>()) {}

bingo::BingoSeasonInfo BingoSeasons::At(std::int64_t now) const {
  using bingo::ESeasonState;
  const std::vector<bingo::BingoSeasonVo>& seasons = _table.BingoSeasonsSettings;
  std::int64_t round = 0;
  for (const bingo::BingoSeasonVo& season : seasons) round += season.DurationMs + season.StartDelayMs;
  // The start of the current round, also before FirstDay: with a round of 10 and now 3 before
  // FirstDay, -3 becomes 7, and the round began 10 before FirstDay.
  std::int64_t began = now - ((now - FirstDay) % round + round) % round;
  for (size_t i = 0;; i = (i + 1) % seasons.size()) {
    const std::int64_t duration = seasons[i].DurationMs;
    // A season's delay precedes it, so the last season's pause is the first one's.
    const std::int64_t pause = seasons[(i + 1) % seasons.size()].StartDelayMs;
    if (now < began + duration)
      return {seasons[i].SeasonId, ESeasonState::InProgress, began, duration, pause};
    began += duration;
    if (now < began + pause)
      return {seasons[i].SeasonId, ESeasonState::AfterActivity, began, duration, pause};
    began += pause;
  }
}

const bingo::BingoRecipeVo* BingoSeasons::FindRecipe(int seasonId, int recipeId) const {
  return settings::RowOrNull(_table.GetSeasonVo(seasonId).RecipeVos, &bingo::BingoRecipeVo::RecipeId,
                             recipeId);
}

}  // namespace server
