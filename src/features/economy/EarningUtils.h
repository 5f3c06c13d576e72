#pragma once

#include "features/economy/IBonusCatService.h"

namespace economy {

// What some time of the present income is worth. Something also for a player whose track is empty.
inline core::BigInteger GetOffersTimeWrap(IBonusCatService& income, int maxUnitLevel,
                                          std::chrono::seconds time) {
  const core::BigInteger seconds = time.count();
  const core::BigInteger earned = income.GetIncomePerSec() * seconds;
  return earned > 0 ? earned : seconds * maxUnitLevel;
}

}  // namespace economy
