#pragma once

#include "features/bingo/BingoRecords.h"
#include "net/Values.h"

namespace bingo {

struct BingoDataValue : net::AValue {
  bingo::BingoSeasonInfo BingoSeasonInfo;
  std::vector<BingoItem> BingoItems;

  void Describe(engine::json::Fields& f) {
    AValue::Describe(f);
    f("BingoSeasonInfo", BingoSeasonInfo);
    f("BingoItems", BingoItems);
  }
};

struct CraftBingoRecipeValues : net::AValue {
  int BingoReceiptId = 0;
  std::string HardRewardAmount;     // a decimal number
  std::string JackpotRewardAmount;  // the same; empty when nothing was won

  void Describe(engine::json::Fields& f) {
    AValue::Describe(f);
    f("BingoReceiptId", BingoReceiptId);
    f("HardRewardAmount", HardRewardAmount);
    f("JackpotRewardAmount", JackpotRewardAmount);
  }
};

}  // namespace bingo
