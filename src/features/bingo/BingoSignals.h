#pragma once

#include "features/bingo/BingoValues.h"

namespace bingo {

// Both whatever the reply's status.
struct SignalBingoData {
  BingoDataValue Value;
};
struct SignalBingoCraftResult {
  CraftBingoRecipeValues Values;
};

}  // namespace bingo
