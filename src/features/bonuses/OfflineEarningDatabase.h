#pragma once

#include "engine/Json.h"

namespace bonuses {

// Times are in seconds. A longer absence counts as the longest one.
struct OfflineEarningVo {
  int MinOfflineTime = 0;
  int MaxOfflineTime = 0;
  int MultiplyAds = 1;
  int MultiplyHard = 1;
  int HardCost = 0;  // in price units

  JSON_FIELDS(MinOfflineTime, MaxOfflineTime, MultiplyAds, MultiplyHard, HardCost)
};

struct OfflineEarningDatabase {
  bonuses::OfflineEarningVo OfflineEarningVo;

  JSON_FIELDS(OfflineEarningVo)
};

}  // namespace bonuses
