#pragma once

#include "core/Uid.h"

namespace board {

// What can be done to the items in hangars. Nothing happens when one of them is gone or stands in no hangar.
class IItemInteractService {
 public:
  virtual ~IItemInteractService() = default;
  // Only into a free hangar.
  virtual void Move(core::Uid originItemUid, core::Uid targetHangarUid) = 0;
  virtual void Swap(core::Uid originItemUid, core::Uid targetItemUid) = 0;
  // Whether they may merge is asked before: see IUpgradeItemService.
  virtual void MergeUnit(core::Uid originUnitUid, core::Uid targetUnitUid) = 0;
  virtual void RemoveUnit(core::Uid itemUid) = 0;
  virtual void GambleUnit(core::Uid itemUid) = 0;
};

}  // namespace board
