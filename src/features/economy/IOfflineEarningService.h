#pragma once

#include "features/economy/CurrencyVo.h"

namespace economy {

// What the units on the track earn while nobody plays. Amounts are in soft currency.
class IOfflineEarningService {
 public:
  virtual ~IOfflineEarningService() = default;
  // Lets the time pass: timed skills and coaches that run out within it end, and earn only until then.
  virtual CurrencyVo FastForward(std::int64_t seconds) = 0;
  // Without any bonus that lasts for a time, and without consequences.
  virtual CurrencyVo CalculateOfflineReward(std::int64_t seconds) = 0;
};

}  // namespace economy
