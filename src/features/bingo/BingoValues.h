#pragma once

#include "features/bingo/BingoRecords.h"
#include "net/Values.h"

namespace bingo {

struct BingoDataValue : net::AValue {
  bingo::BingoSeasonInfo BingoSeasonInfo;
  std::vector<BingoItem> BingoItems;

  JSON_FIELDS_WITH(AValue, BingoSeasonInfo, BingoItems)
};

struct CraftBingoRecipeValues : net::AValue {
  int BingoReceiptId = 0;
  std::string HardRewardAmount;     // a decimal number
  std::string JackpotRewardAmount;  // the same; empty when nothing was won

  JSON_FIELDS_WITH(AValue, BingoReceiptId, HardRewardAmount, JackpotRewardAmount)
};

}  // namespace bingo
