#pragma once

#include "features/economy/EconomyValues.h"

namespace economy {

// The server agreed to a purchase for hard currency.
struct SignalBuyProduct {
  std::string SkillPurchaseKey;
  std::int64_t Price = 0;  // before the price coefficient
};
struct SignalOnBuyScience {
  BuyScienceValue Value;
};
struct SignalSpeedBoostActivate {};

// Replies of the server, whatever their status.
struct SignalHardPriceReply {
  QarnPriceValue Value;
};
struct SignalBalancesWithRounding {
  BalancesWithRoundingValue Value;
};
struct SignalBalanceConvert {
  BalanceConvertValue Value;
};
struct SignalFreeSpeedBoost {
  SpeedBoostTimeValue Value;
};
struct SignalAdSpeedBoost {
  SpeedBoostTimeValue Value;
};

}  // namespace economy
