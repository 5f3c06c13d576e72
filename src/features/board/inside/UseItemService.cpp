/*
 * Handles the use of an item in a hangar: a unit goes out to work or returns, and a box starts to
 * open. The box itself is opened later, in the callback from the visuals.
 */
#include "features/board/inside/UseItemService.h"

namespace board {

void UseItemService::UseItem(core::Uid uid) {
  ItemEntity* item = _items.GetEntityWithItemUid(uid);
  if (!item || item->IsDestroyed() || !item->HasHangarUid()) return;
  if (item->ItemType().Value == EGameItemType::Unit) UseUnit(*item);
  if (item->ItemType().Value == EGameItemType::Box) UseBox(*item);
}

void UseItemService::UseUnit(ItemEntity& unit) {
  if (unit.IsWorkingItem()) {
    unit.IsWorkingItem(false).IsDragable(true);
    _commands.CreateEntity().AddRemoveWorkingUnit(unit.ItemUid().Value);
  } else if (_workingUnits.HasFreePlaces()) {
    // Without a free place nothing happens, and the unit keeps its flags.
    _workingUnits.CreateWorkingUnit(unit, 0);
    unit.IsWorkingItem(true).IsDragable(false);
    _sounds.PlaySound("TrackUnit");
  }
}

void UseItemService::UseBox(ItemEntity& box) {
  // A second use during the animation would open the box twice.
  if (box.IsOpening()) return;
  box.IsOpening(true);
  _visuals.UseBox(box.HangarUid().Value, [this, box = ecs::Ref<ItemEntity>(box)] {
    // The box may have gone during the animation, so it is checked again.
    if (!box->IsDestroyed() && box->HasHangarUid()) _boxes.UseBox(*box);
  });
}

}  // namespace board
