/*
 * Answers two bingo calls: one reports the season and the player's bingo items, the other trades
 * items for a hard reward, with the jackpot on top for some recipes. Both take the season from the
 * same table at call.Now, so they agree on what is in progress.
 */
#include "features/economy/NuvelUtils.h"
#include "server/BingoSeasons.h"
#include "server/Holdings.h"
#include "server/Jackpots.h"
#include "server/Rules.h"

namespace server {

void AddBingoRules(Rules& rules) {
  using net::ErrorCode;
  const BingoSeasons seasons;

  rules.Add(session::calls::GetBingoData, [seasons](Call& call, auto&, auto& reply) {
    reply.BingoSeasonInfo = seasons.At(call.Now);
    reply.BingoItems = Holdings(call).Get().BingoItems;
  });

  rules.AddJournaled(session::calls::CraftBingoRecipe, [seasons](Call& call, auto& params, auto& reply) {
    const bingo::BingoSeasonInfo season = seasons.At(call.Now);
    if (season.SeasonState != bingo::ESeasonState::InProgress) {
      throw Refusal(ErrorCode::BingoSeasonIsNotActive, "the season is over");
    }
    const bingo::BingoRecipeVo* recipe = seasons.FindRecipe(season.SeasonId, params.recipeId);
    if (!recipe) throw Refusal(ErrorCode::InvalidRecipeId, "the season has no such recipe");
    Holdings holdings(call);
    // If a later step refuses the call, the items taken by then are undone with it.
    for (const bingo::BingoRecipeItemVo& item : recipe->RecipeItemVos) {
      holdings.TakeBingoItem(item.ItemId, item.NeededAmount);
    }
    engine::Decimal reward = ToHard(economy::NuvelUtils::ToDecimal(recipe->CraftReward));
    reply.BingoReceiptId = recipe->RecipeId;
    reply.HardRewardAmount = reward.ToString();
    if (recipe->IsJackpot) {
      // Reported apart: HardRewardAmount is already written and leaves the jackpot out, while
      // AddHard below pays both.
      const engine::Decimal jackpot = CutHard(Jackpots(call).Win(EJackpot::Bingo));
      reply.JackpotRewardAmount = jackpot.ToString();
      reward += jackpot;
    }
    holdings.AddHard(reward);
  });
}

}  // namespace server
