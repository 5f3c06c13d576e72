// What the server replies about the fortune wheel.
#pragma once

#include "net/Values.h"

namespace gamble {

struct SpinStatsValue : net::AValue {
  std::int64_t LastSpinDate = 0;  // of the last free spin, in milliseconds
  int AdSpinsAmount = 0;          // how many free spins are used up

  JSON_FIELDS_WITH(AValue, LastSpinDate, AdSpinsAmount)
};

struct UseSpinValue : net::AValue {
  std::string Key;  // of the reward in the settings

  JSON_FIELDS_WITH(AValue, Key)
};

}  // namespace gamble
