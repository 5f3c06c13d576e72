#pragma once

#include "features/bingo/BingoNFTContext.h"
#include "features/bingo/BingoNFTRecipeContext.h"

namespace bingo {

// The bingo window, as the systems fill it.
class IBingoController {
 public:
  virtual ~IBingoController() = default;

  // Puts the item into its cell.
  virtual void LinkBingoNft(BingoNFTEntity& item) = 0;
  // Once the entity of the shown pool exists.
  virtual void BingoJackpotPoolListen() = 0;
  virtual void UnlinkBingoNft(const BingoNFTEntity& item) = 0;
  // Gives the recipe its craft button.
  virtual void AddBingoNftRecipe(BingoNFTRecipeEntity& recipe) = 0;
  virtual void RemoveBingoNftRecipe(const BingoNFTRecipeEntity& recipe) = 0;
  virtual void UnlinkAllNft() = 0;

  // Only a season in progress shows its grid.
  virtual void SetBingoState(int seasonId, ESeasonState state) = 0;
  virtual void SetTimerTime(std::int64_t seconds) = 0;
  virtual void SetNextSeasonTime(std::int64_t seconds) = 0;
};

}  // namespace bingo
