#pragma once

#include "features/bingo/BingoDatabases.h"

namespace server {

// The seasons follow each other by the clock alone, whether the server runs or not, and after the last the
// first comes again.
class BingoSeasons {
 public:
  BingoSeasons();

  bingo::BingoSeasonInfo At(std::int64_t now) const;
  // nullptr for a recipe that this season doesn't have.
  const bingo::BingoRecipeVo* FindRecipe(int seasonId, int recipeId) const;

 private:
  const bingo::BingoSeasonsDatabase _table;
};

}  // namespace server
