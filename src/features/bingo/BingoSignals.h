#pragma once

#include "engine/Numbers.h"
#include "features/bingo/BingoNFTContext.h"
#include "features/bingo/BingoValues.h"

namespace bingo {

// Both whatever the reply's status.
struct SignalBingoData {
  BingoDataValue Value;
};
struct SignalBingoCraftResult {
  CraftBingoRecipeValues Values;
};

// The season as the server told it, for players who have come far enough to play.
struct SignalBingoSeasonInfo {
  bingo::BingoSeasonInfo BingoSeasonInfo;
};
// Fired when the game scene starts, and on every change.
struct SignalBingoSeasonState {
  ESeasonState BingoSeasonState = ESeasonState::Closed;
};
// Whether any recipe can be crafted.
struct SignalBingoReadyForCraft {
  bool IsReadyForCraft = false;
};
// Items and recipes are there that weren't before.
struct SignalRefreshBingoNftRecipes {};

// Requests to the windows
struct SignalOpenBingoNftDetail {
  BingoNFTEntity* BingoNftEntity = nullptr;
};
struct SignalConfirmCraftAlert {
  std::function<void()> SuccessCallback;
  std::string DescriptionKey;
  engine::Decimal HardReward;  // before the price coefficient
  bool IsJackpot = false;
  engine::Decimal JackpotHardReward;
};

// For those who count
struct SignalBingoLineCollect {};
struct SignalBingoAllLinesCollect {};

}  // namespace bingo
