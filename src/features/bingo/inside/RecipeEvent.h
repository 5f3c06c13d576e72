/*
 * Sends one analytics event about a recipe, nested by season, event and recipe.
 */
#pragma once

#include "engine/Json.h"
#include "net/IAnalyticsWrapper.h"

namespace bingo {

// What has become of a recipe: EventKey::BingoReadyForCraft or BingoCrafted.
inline void TellOfRecipe(net::IAnalyticsWrapper& analytics, const std::string& what, int season,
                         int recipeId) {
  using Recipe = std::map<std::string, std::optional<int>>;
  // Season 3 and recipe 12 give the key seasonId3, whose JSON has recipeId12 under the event's
  // name, with no value.
  const std::map<std::string, Recipe> event{{what, {{"recipeId" + std::to_string(recipeId), {}}}}};
  analytics.Event(net::EventKey::BingoBySeason,
                  {{"seasonId" + std::to_string(season), engine::json::Write(event)}});
}

}  // namespace bingo
