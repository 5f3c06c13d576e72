#pragma once

#include "engine/Json.h"

namespace streak {

struct StreakSettingsDatabase {
  // The coins of a completed day are what the cats earn in this many seconds. If none works, they buy a cat
  // so many levels below the player's best.
  int OfflineEarningRewardDuration = 0;
  int UnitRewardOffset = 0;
  std::int64_t StreakInfoUpdateOffsetMM = 0;  // milliseconds from the server's midnight until it is asked

  JSON_FIELDS(OfflineEarningRewardDuration, UnitRewardOffset, StreakInfoUpdateOffsetMM)
};

}  // namespace streak
