#pragma once

#include "engine/Json.h"

namespace server {

// People who play alike.
struct RivalKindVo {
  int Count = 0;
  int MinutesPerDay = 0;
  int DaysUntilTired = 0;  // 0: plays to the end

  JSON_FIELDS(Count, MinutesPerDay, DaysUntilTired)
};

struct GroupTournamentDatabase {
  int Days = 0;  // how long one lasts; the next follows at once
  int ConditionCount = 0;
  int EventSendingInterval = 0;  // seconds
  int MostMergesPerMinute = 0;   // more than a player can make
  int MergesPerHour = 0;         // what an hour of plain play brings
  std::vector<RivalKindVo> Rivals;
  std::vector<float> RivalStrength;  // by league, for their time

  JSON_FIELDS(Days, ConditionCount, EventSendingInterval, MostMergesPerMinute, MergesPerHour, Rivals,
              RivalStrength)
};

}  // namespace server
