/*
 * Creates working units from board items and tells whether another one fits, with the counts read
 * from the shared working unit context.
 */
#pragma once

#include "features/board/ItemContext.h"
#include "features/economy/IWorkingUnitService.h"
#include "features/economy/WorkingUnitContext.h"

namespace economy {

class WorkingUnitService : public IWorkingUnitService {
 public:
  WorkingUnitService(WorkingUnitContext& workingUnits, board::ItemContext& items)
      : _workingUnits(workingUnits), _items(items) {}

  void CreateWorkingUnit(core::Uid unitUid, float progress) override;
  void CreateWorkingUnit(board::ItemEntity& item, float progress) override;
  // With 3 of 4 places taken there is room, with 4 of 4 there is none. Creating a unit does not
  // check this, so the caller has to.
  bool HasFreePlaces() override {
    return _workingUnits.WorkingUnitsAmount().Value < _workingUnits.MaxWorkingPlacesAmount().Value;
  }

 private:
  WorkingUnitContext& _workingUnits;
  board::ItemContext& _items;
};

}  // namespace economy
