#pragma once

#include "features/economy/IBonusCatService.h"

namespace economy {

// What the present income brings in this time, or a little when the track is empty.
inline core::BigInteger GetOffersTimeWrap(IBonusCatService& income, int maxUnitLevel,
                                          std::chrono::seconds time) {
  const core::BigInteger seconds = time.count();
  const core::BigInteger earned = income.GetIncomePerSec() * seconds;
  return earned > 0 ? earned : seconds * maxUnitLevel;
}

}  // namespace economy
