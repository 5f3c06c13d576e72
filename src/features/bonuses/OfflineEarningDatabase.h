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

  void Describe(engine::json::Fields& f) {
    f("MinOfflineTime", MinOfflineTime);
    f("MaxOfflineTime", MaxOfflineTime);
    f("MultiplyAds", MultiplyAds);
    f("MultiplyHard", MultiplyHard);
    f("HardCost", HardCost);
  }
};

struct OfflineEarningDatabase {
  bonuses::OfflineEarningVo OfflineEarningVo;

  void Describe(engine::json::Fields& f) { f("OfflineEarningVo", OfflineEarningVo); }
};

}  // namespace bonuses
