// The tables of the bingo: the seasons with their recipes, the items, what they look like, and the help.
// Looking up what isn't there throws.
#pragma once

#include "engine/Color.h"
#include "features/bingo/BingoRecords.h"

namespace bingo {

struct BingoRecipeItemVo {
  int ItemId = 0;
  int NeededAmount = 0;

  void Describe(engine::json::Fields& f) {
    f("ItemId", ItemId);
    f("NeededAmount", NeededAmount);
  }
};

// A line of the grid.
struct BingoRecipeVo {
  int RecipeId = 0;         // no other recipe of any season has it
  int Index = 0;            // of its craft button
  std::string CraftReward;  // a decimal number, before the price coefficient
  std::vector<BingoRecipeItemVo> RecipeItemVos;
  bool IsJackpot = false;  // wins the jackpot too

  void Describe(engine::json::Fields& f) {
    f("RecipeId", RecipeId);
    f("Index", Index);
    f("CraftReward", CraftReward);
    f("RecipeItemVos", RecipeItemVos);
    f("IsJackpot", IsJackpot);
  }
};

struct BingoSeasonVo {
  int SeasonId = 0;
  std::int64_t StartDelayMs = 0;  // the pause before it
  std::int64_t DurationMs = 0;
  std::vector<BingoRecipeVo> RecipeVos;

  void Describe(engine::json::Fields& f) {
    f("SeasonId", SeasonId);
    f("StartDelayMs", StartDelayMs);
    f("DurationMs", DurationMs);
    f("RecipeVos", RecipeVos);
  }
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

  void Describe(engine::json::Fields& f) {
    f("Id", Id);
    f("Name", Name);
    f("Season", Season);
    f("QuotKey", QuotKey);
    f("Index", Index);
    f("Rarity", Rarity);
  }
};

struct BingoItemsDatabase {
  std::vector<BingoItemVo> BingoItemVos;

  const BingoItemVo& GetBingoItemById(int id) const;
  std::vector<BingoItemVo> GetBingoItemsBySeason(int season) const;
  // Throws too when two items share the cell.
  const BingoItemVo& GetBingoItemByIndex(int season, int index) const;

  void Describe(engine::json::Fields& f) { f("BingoItemVos", BingoItemVos); }
};

// How often the server draws an item, compared with the others of its season.
struct BingoItemWeightsVo {
  int Id = 0;
  float Weight = 0;

  void Describe(engine::json::Fields& f) {
    f("Id", Id);
    f("Weight", Weight);
  }
};

struct BingoItemSeasonWeightsVo {
  int Season = 0;
  std::vector<BingoItemWeightsVo> Weights;

  void Describe(engine::json::Fields& f) {
    f("Season", Season);
    f("Weights", Weights);
  }
};

struct BingoItemWeightsDatabase {
  std::vector<BingoItemSeasonWeightsVo> SeasonWeights;

  const std::vector<BingoItemWeightsVo>& GetBySeason(int season) const;

  void Describe(engine::json::Fields& f) { f("SeasonWeights", SeasonWeights); }
};

// Looks

struct BingoNFTIconVo {
  int Id = 0;
  std::string Icon;  // a file of content/pictures

  void Describe(engine::json::Fields& f) {
    f("Id", Id);
    f("Icon", Icon);
  }
};

struct BingoItemIconsDatabase {
  std::vector<BingoNFTIconVo> Icons;

  const std::string& GetSpriteById(int id) const;

  void Describe(engine::json::Fields& f) { f("Icons", Icons); }
};

struct BingoItemStyleVo {
  engine::Color BackColor;
  engine::Color AmountColor;
  engine::Color AmountTextColor;
  engine::Color BingoItemColor;  // not in use
  EBingoItemRarity Rarity = EBingoItemRarity::Common;

  void Describe(engine::json::Fields& f) {
    f("BackColor", BackColor);
    f("AmountColor", AmountColor);
    f("AmountTextColor", AmountTextColor);
    f("BingoItemColor", BingoItemColor);
    f("Rarity", Rarity);
  }
};

struct BingoItemStyleDatabase {
  BingoItemStyleVo DefaultStyle;  // of a card's back
  std::vector<BingoItemStyleVo> Styles;

  const BingoItemStyleVo& GetStyleByRarity(EBingoItemRarity rarity) const;

  void Describe(engine::json::Fields& f) {
    f("DefaultStyle", DefaultStyle);
    f("Styles", Styles);
  }
};

// A page of the help.
struct BingoInfoContentVo {
  std::string InfoSprite;  // a file of content/pictures
  std::string HeaderText;  // the key of a text, as the next
  std::string InfoText;

  void Describe(engine::json::Fields& f) {
    f("InfoSprite", InfoSprite);
    f("HeaderText", HeaderText);
    f("InfoText", InfoText);
  }
};

struct BingoInfoContentDatabase {
  std::vector<BingoInfoContentVo> Infos;

  void Describe(engine::json::Fields& f) { f("Infos", Infos); }
};

}  // namespace bingo
