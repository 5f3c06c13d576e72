// The tables of the bingo: the seasons with their recipes, the items, what they look like, and the help.
// Looking up what isn't there throws.
#pragma once

#include "engine/Color.h"
#include "features/bingo/BingoRecords.h"

namespace bingo {

struct BingoRecipeItemVo {
  int ItemId = 0;
  int NeededAmount = 0;

  JSON_FIELDS(ItemId, NeededAmount)
};

// A line of the grid.
struct BingoRecipeVo {
  int RecipeId = 0;         // no other recipe of any season has it
  int Index = 0;            // of its craft button
  std::string CraftReward;  // a decimal number, before the price coefficient
  std::vector<BingoRecipeItemVo> RecipeItemVos;
  bool IsJackpot = false;  // wins the jackpot too

  JSON_FIELDS(RecipeId, Index, CraftReward, RecipeItemVos, IsJackpot)
};

struct BingoSeasonVo {
  int SeasonId = 0;
  std::int64_t StartDelayMs = 0;  // the pause before it
  std::int64_t DurationMs = 0;
  std::vector<BingoRecipeVo> RecipeVos;

  JSON_FIELDS(SeasonId, StartDelayMs, DurationMs, RecipeVos)
};

struct BingoSeasonsDatabase {
  std::vector<BingoSeasonVo> BingoSeasonsSettings;

  const BingoSeasonVo& GetSeasonVo(int seasonId) const;
  // Of any season.
  const BingoRecipeVo& GetRecipeVo(int recipeId) const;

  // A table without seasons, or with an id that is there twice, can't be read.
  void Describe(engine::json::Fields& f);
};

struct BingoItemVo {
  int Id = 0;
  std::string Name;  // the key of its text is "BingoItem." and this
  int Season = 0;
  std::string QuotKey;
  int Index = 0;  // of its cell in the grid
  EBingoItemRarity Rarity = EBingoItemRarity::Common;

  JSON_FIELDS(Id, Name, Season, QuotKey, Index, Rarity)
};

struct BingoItemsDatabase {
  std::vector<BingoItemVo> BingoItemVos;

  const BingoItemVo& GetBingoItemById(int id) const;
  std::vector<BingoItemVo> GetBingoItemsBySeason(int season) const;
  // Throws too when two items share the cell.
  const BingoItemVo& GetBingoItemByIndex(int season, int index) const;

  JSON_FIELDS(BingoItemVos)
};

// How often the server draws an item, compared with the others of its season.
struct BingoItemWeightsVo {
  int Id = 0;
  float Weight = 0;

  JSON_FIELDS(Id, Weight)
};

struct BingoItemSeasonWeightsVo {
  int Season = 0;
  std::vector<BingoItemWeightsVo> Weights;

  JSON_FIELDS(Season, Weights)
};

struct BingoItemWeightsDatabase {
  std::vector<BingoItemSeasonWeightsVo> SeasonWeights;

  const std::vector<BingoItemWeightsVo>& GetBySeason(int season) const;

  JSON_FIELDS(SeasonWeights)
};

// Looks

struct BingoNFTIconVo {
  int Id = 0;
  std::string Icon;  // a file of content/pictures

  JSON_FIELDS(Id, Icon)
};

struct BingoItemIconsDatabase {
  std::vector<BingoNFTIconVo> Icons;

  const std::string& GetSpriteById(int id) const;

  JSON_FIELDS(Icons)
};

struct BingoItemStyleVo {
  engine::Color BackColor;
  engine::Color AmountColor;
  engine::Color AmountTextColor;
  engine::Color BingoItemColor;  // not in use
  EBingoItemRarity Rarity = EBingoItemRarity::Common;

  JSON_FIELDS(BackColor, AmountColor, AmountTextColor, BingoItemColor, Rarity)
};

struct BingoItemStyleDatabase {
  BingoItemStyleVo DefaultStyle;  // of a card's back
  std::vector<BingoItemStyleVo> Styles;

  const BingoItemStyleVo& GetStyleByRarity(EBingoItemRarity rarity) const;

  JSON_FIELDS(DefaultStyle, Styles)
};

// A page of the help.
struct BingoInfoContentVo {
  std::string InfoSprite;  // a file of content/pictures
  std::string HeaderText;  // the key of a text, as the next
  std::string InfoText;

  JSON_FIELDS(InfoSprite, HeaderText, InfoText)
};

struct BingoInfoContentDatabase {
  std::vector<BingoInfoContentVo> Infos;

  JSON_FIELDS(Infos)
};

}  // namespace bingo
