/*
 * Looks up rows in the bingo settings by id, season, cell or rarity, and checks the seasons table
 * while it is being read. That check lets the recipe lookup stop at its first match. Single rows
 * are handed out as references into the tables, so they hold only as long as the tables stay
 * unchanged, while the list of a season's items is a copy.
 */
#include "features/bingo/BingoDatabases.h"

#include "settings/Rows.h"

namespace bingo {

namespace {

// The insertion reports false for an id that the set already holds, and the error then names that
// id.
void Insert(std::set<int>& ids, int id, const char* what) {
  if (!ids.insert(id).second) {
    throw engine::json::Error("two " + std::string(what) + " with the id " + std::to_string(id));
  }
}

}  // namespace

const BingoSeasonVo& BingoSeasonsDatabase::GetSeasonVo(int seasonId) const {
  return settings::FindRow(BingoSeasonsSettings, &BingoSeasonVo::SeasonId, seasonId,
                           "BingoSeasonsDatabaseNo bingo season with ", " ID");
}

// Searches through all seasons, as the caller knows only the recipe. The first match is the right
// one because Describe refuses a table with a repeated recipe id.
const BingoRecipeVo& BingoSeasonsDatabase::GetRecipeVo(int recipeId) const {
  for (const BingoSeasonVo& season : BingoSeasonsSettings) {
    for (const BingoRecipeVo& recipe : season.RecipeVos) {
      if (recipe.RecipeId == recipeId) return recipe;
    }
  }
  throw std::out_of_range("BingoSeasonsDatabase No bingo recipe with " + std::to_string(recipeId) + " ID");
}

void BingoSeasonsDatabase::Describe(engine::json::Fields& f) {
  f("bingoSeasonsSettings", BingoSeasonsSettings);
  // The checks below concern data that comes in; writing ends here.
  if (!f.IsReading()) return;
  if (BingoSeasonsSettings.empty()) throw engine::json::Error("bingoSeasonsSettings: there is no season");
  // Both sets span the whole table, so recipe 7 in season 1 and again in season 2 is refused.
  std::set<int> seasons, recipes;
  for (const BingoSeasonVo& season : BingoSeasonsSettings) {
    Insert(seasons, season.SeasonId, "seasons");
    for (const BingoRecipeVo& recipe : season.RecipeVos) Insert(recipes, recipe.RecipeId, "recipes");
  }
}

const BingoItemVo& BingoItemsDatabase::GetBingoItemById(int id) const {
  return settings::FindRow(BingoItemVos, &BingoItemVo::Id, id,
                           "[BingoItemsDatabase] Not found bingo item with id: ");
}

// A season without items gives an empty list and no exception. Playable relies on this to
// recognise such a season.
std::vector<BingoItemVo> BingoItemsDatabase::GetBingoItemsBySeason(int season) const {
  std::vector<BingoItemVo> items;
  std::copy_if(BingoItemVos.begin(), BingoItemVos.end(), std::back_inserter(items),
               [season](const BingoItemVo& item) { return item.Season == season; });
  return items;
}

const BingoItemVo& BingoItemsDatabase::GetBingoItemByIndex(int season, int index) const {
  const BingoItemVo* found = nullptr;
  for (const BingoItemVo& item : BingoItemVos) {
    // The walk goes on after a match, because a second item in the same cell of the same season
    // has to be found and refused. The same index in another season is no conflict.
    if (item.Season != season || item.Index != index) continue;
    if (found) {
      throw std::out_of_range("[BingoItemsDatabase] Two items lie in cell " + std::to_string(index));
    }
    found = &item;
  }
  if (!found) throw std::out_of_range("[BingoItemsDatabase] No item lies in cell " + std::to_string(index));
  return *found;
}

const std::vector<BingoItemWeightsVo>& BingoItemWeightsDatabase::GetBySeason(int season) const {
  return settings::FindRow(SeasonWeights, &BingoItemSeasonWeightsVo::Season, season,
                           "[BingoItemWeightsDatabase] No weights for season ")
      .Weights;
}

const std::string& BingoItemIconsDatabase::GetSpriteById(int id) const {
  return settings::FindRow(Icons, &BingoNFTIconVo::Id, id,
                           "[BingoItemIconsDatabase] Not found sprite with id: ")
      .Icon;
}

const BingoItemStyleVo& BingoItemStyleDatabase::GetStyleByRarity(EBingoItemRarity rarity) const {
  return settings::FindRow(Styles, &BingoItemStyleVo::Rarity, rarity,
                           "[BingoItemStyleDatabase] No style for ");
}

}  // namespace bingo
