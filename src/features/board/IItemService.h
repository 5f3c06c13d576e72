#pragma once

#include "features/board/ItemContext.h"

namespace board {

// Makes units and boxes from the catalogue. They stand in no hangar until somebody places or queues them.
class IItemService {
 public:
  virtual ~IItemService() = default;
  virtual ItemEntity& CreateUnitById(int unitId) = 0;
  virtual ItemEntity& CreateUnitByLevel(int level) = 0;
  virtual ItemEntity& CreateBox(int unitId, EBoxType boxType) = 0;
  // From the save, with the identifiers they had.
  virtual ItemEntity& CreateUnitById(int unitId, core::Uid uid) = 0;
  virtual ItemEntity& CreateBox(int unitId, EBoxType boxType, core::Uid uid) = 0;

  // What the tutorial points at; nullptr when there is none.
  struct Pair {
    ItemEntity* OriginUnit = nullptr;
    ItemEntity* TargetUnit = nullptr;
  };
  virtual Pair GetTutorialMergeable() = 0;
  virtual ItemEntity* FindIdleUnit() = 0;
  virtual ItemEntity* FindWorkingUnit() = 0;
  virtual ItemEntity* FindBox() = 0;
};

}  // namespace board
