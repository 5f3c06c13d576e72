#pragma once

#include "engine/Json.h"

namespace server {

// Both leaderboards, and what the one of gems gives at the end of each period.
struct LeaderboardPrizesDatabase {
  int ShownPlaces = 0;
  std::vector<float> HardCurrencyRewardsPercentage;  // of the gems that all have spent, by place
  float GoldMembershipDaysRewardAmount = 0;          // places 1 to 10
  float SilverMembershipDaysRewardAmount = 0;        // the other places that have a share

  JSON_FIELDS(ShownPlaces, HardCurrencyRewardsPercentage, GoldMembershipDaysRewardAmount,
              SilverMembershipDaysRewardAmount)
};

}  // namespace server
