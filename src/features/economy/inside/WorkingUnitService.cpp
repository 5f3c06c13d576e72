/*
 * Puts board items to work: one overload finds the item by its uid, the other copies the item's
 * ids, level and parameters into a new working unit. An unknown uid is logged and changes nothing.
 */
#include "features/economy/inside/WorkingUnitService.h"

#include "engine/Log.h"

namespace economy {

void WorkingUnitService::CreateWorkingUnit(core::Uid unitUid, float progress) {
  board::ItemEntity* item = _items.GetEntityWithItemUid(unitUid);
  if (!item) {
    engine::Log::Error("[WorkingUnitService] Unit with uid " + unitUid.ToString() + " does not exists");
    return;
  }
  CreateWorkingUnit(*item, progress);
  // The entity overload leaves these two flags alone, so they change on this path only.
  item->IsWorkingItem(true);
  item->IsDragable(false);
}

void WorkingUnitService::CreateWorkingUnit(board::ItemEntity& item, float progress) {
  // Default and current parameters start out equal; the current ones also take the speed as a
  // float.
  const UnitParameters& own = item.UnitParameters().Value;
  _workingUnits.CreateEntity()
      .AddUnitUid(item.ItemUid().Value)
      .AddUnitId(item.UnitModelId().Value)
      .AddUnitLevel(item.ItemLevel().Value)
      .AddProgress(progress)
      .AddDefaultUnitParameters(own)
      .AddCurrentUnitParameters(own, own.Speed.Value().ToFloat());
}

}  // namespace economy
