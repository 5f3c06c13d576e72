#pragma once

#include "features/economy/IBonusCatService.h"

namespace economy {

// What some hours of the present income are worth. Something also for a player whose track is empty.
inline core::BigInteger GetOffersTimeWrap(IBonusCatService& income, int maxUnitLevel, std::int64_t hours) {
  const core::BigInteger seconds = hours * 3600;
  const core::BigInteger earned = income.GetIncomePerSec() * seconds;
  return earned > 0 ? earned : seconds * maxUnitLevel;
}

}  // namespace economy
