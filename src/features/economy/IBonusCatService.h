#pragma once

#include "engine/Streams.h"
#include "features/economy/WorkingUnitContext.h"

namespace economy {

// What the units on the track earn with all bonuses.
class IBonusCatService {
 public:
  virtual ~IBonusCatService() = default;
  // Every new income per second.
  virtual engine::Stream<core::BigInteger>& OnIncomePerS() = 0;
  virtual void RecalculateIncomePerSec() = 0;
  // Of all units, after a change of the bonuses; then the income.
  virtual void RecalculateParameters() = 0;
  // Of one that is new on the track; then the income.
  virtual void OnWorkerAdded(WorkingUnitEntity& unit) = 0;
  virtual core::BigInteger GetIncomePerSec() = 0;
};

}  // namespace economy
