#pragma once

#include "features/board/ItemContext.h"

namespace board {

// The rules of merging.
class IUpgradeItemService {
 public:
  virtual ~IUpgradeItemService() = default;
  // A new unit of the next level, which stands in no hangar yet.
  virtual ItemEntity& CreateUpgradedUnit(const ItemEntity& oldUnit) = 0;
  // The unit inside becomes this many levels higher, unless that is beyond the highest there is.
  virtual void UpgradeLevelBox(ItemEntity& box, int levelCount) = 0;
  // Whether the player may merge the first into the second.
  virtual bool CheckUnitsUpgrade(const ItemEntity& origin, const ItemEntity& target) = 0;
  // Whether the unit may merge by itself.
  virtual bool CheckAutoMergeUpgrade(const ItemEntity& unit) = 0;
};

}  // namespace board
