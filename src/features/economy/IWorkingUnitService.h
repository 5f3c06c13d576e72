#pragma once

#include "core/Uid.h"

namespace board {
class ItemEntity;
}

namespace economy {

// Puts units on the track. They leave it by a RemoveWorkingUnit command.
class IWorkingUnitService {
 public:
  virtual ~IWorkingUnitService() = default;
  // For a unit from the save: also flags it as working.
  virtual void CreateWorkingUnit(core::Uid unitUid, float progress) = 0;
  // The item's flags are the caller's business.
  virtual void CreateWorkingUnit(board::ItemEntity& item, float progress) = 0;
  virtual bool HasFreePlaces() = 0;
};

}  // namespace economy
