/*
 * Turns the pointer events of views into drag entities and hover flags, and the end of a drag into
 * an action on the board. DragAndDropService creates the drag, moves it and gives it a target type
 * with the end flag. ItemDragService and DragResolver receive that same entity as drag processors:
 * the first sets and clears flags for the time of the drag, the second reads the target and gives
 * a command or calls the interaction service.
 */
#include "features/board/inside/DragServices.h"

#include "features/board/BoardSignals.h"

namespace board {

namespace {

// The first end wins, so a late one can't change the target. A null target gives the type Empty
// and no Target component, which is why readers must look at the type before they ask for the
// target.
void EndDrag(InputEntity& drag, IDragTargetView* target) {
  if (drag.IsDragEnd()) return;
  drag.AddTargetType(target ? target->Type() : EDragTargetType::Empty).IsDragEnd(true);
  if (target) drag.AddTarget(target);
}

}  // namespace

void DragAndDropService::AddDragableView(IDragView& view) {
  engine::Subscriptions& handlers = _views[&view];
  handlers += view.BeginDragHandler.Add(
      [this](core::Uid itemUid, engine::Vector2 position) { Begin(itemUid, position); });
  handlers += view.DragHandler.Add([this](core::Uid itemUid, engine::Vector2 position) {
    GetByOrigin(_input, itemUid).ReplacePosition(position);
  });
  handlers += view.EndDragHandler.Add(
      [this](core::Uid itemUid, IDragTargetView* target) { EndDrag(GetByOrigin(_input, itemUid), target); });
}

void DragAndDropService::Begin(core::Uid itemUid, engine::Vector2 position) {
  // There is one open drag at a time. A drag left over from before ends with no target, which
  // DragResolver takes as a drop with no effect, and then the new one is created.
  if (!GetDragGroup(_input).IsEmpty()) {
    engine::Log::Error("[DragAndDropService] Some drag already has been created");
    for (InputEntity& drag : GetDragGroup(_input)) EndDrag(drag, nullptr);
  }
  CreateDrag(_input, itemUid, position);
}

void HoverService::AddHoverView(IHoverView& view) {
  engine::Subscriptions& handlers = _views[&view];
  handlers += view.PointerEnterHandler.Add([this](core::Uid uid, EHoverTargetType type) {
    // A quick finger is over the next hangar in the same frame in which the drag begins.
    if (!GetDragGroup(_input).IsEmpty()) SetHovered(uid, type, true);
  });
  // Unlike entering, leaving is handled without a drag too, so that a flag can still be cleared
  // once the drag is over.
  handlers += view.PointerExitHandler.Add(
      [this](core::Uid uid, EHoverTargetType type) { SetHovered(uid, type, false); });
}

void HoverService::SetHovered(core::Uid uid, EHoverTargetType type, bool isHovered) {
  if (type == EHoverTargetType::Hangar) {
    if (HangarEntity* hangar = _hangars.GetEntityWithHangarUid(uid)) hangar->IsHoveredHangar(isHovered);
  } else {
    if (ItemEntity* item = _items.GetEntityWithItemUid(uid)) item->IsHoveredItem(isHovered);
  }
}

void ItemDragService::OnBeginDrag(InputEntity& drag) {
  ItemEntity* dragged = _items.GetEntityWithItemUid(drag.Origin().Value);
  if (!dragged || dragged->IsDestroyed()) return;
  dragged->IsDragging(true);
  for (const ItemEntity& unit : GetUnitGroup(_items)) {
    if (!_upgrades.CheckUnitsUpgrade(*dragged, unit)) continue;
    _hangars.GetEntityWithHangarUid(unit.HangarUid().Value)->IsSameItem(true);
  }
}

// Goes by the flags and not by the drag, so it also works if OnBeginDrag found no item and flagged
// nothing.
void ItemDragService::OnEndDrag(InputEntity&) {
  if (ItemEntity* dragged = _items.DraggingEntity()) dragged->IsDragging(false);
  if (ItemEntity* hovered = _items.HoveredItemEntity()) hovered->IsHoveredItem(false);
  if (HangarEntity* hovered = _hangars.HoveredHangarEntity()) hovered->IsHoveredHangar(false);
  for (HangarEntity& hangar : GetSameHangarGroup(_hangars)) hangar.IsSameItem(false);
}

// Moves, swaps, merges and uses are left to commands, while the trash bin and the gamble hangar
// call the interaction service directly.
void DragResolver::OnEndDrag(InputEntity& drag) {
  const core::Uid item = drag.Origin().Value;
  switch (drag.TargetType().Value) {
    case EDragTargetType::Empty:
      break;
    case EDragTargetType::Hangar:
      DropOnHangar(item, drag.Target().Value->TargetUid());
      break;
    case EDragTargetType::Item:
      DropOnItem(item, drag.Target().Value->TargetUid());
      break;
    case EDragTargetType::TrashBin:
      _interactions.RemoveUnit(item);
      _bus.Fire<SignalTrashBinUse>();
      break;
    case EDragTargetType::Runway:
      _commands.CreateEntity().AddUseItem(item);
      break;
  }
}

void DragResolver::DropOnHangar(core::Uid itemUid, core::Uid hangarUid) {
  const HangarEntity* hangar = _hangars.GetEntityWithHangarUid(hangarUid);
  // A gamble hangar doesn't take the unit in: the drop asks for the gamble, and no move command is
  // given. An unknown hangar still leads to a command, which Move then ignores.
  if (hangar && hangar->IsGambleHangar()) {
    _interactions.GambleUnit(itemUid);
  } else {
    _commands.CreateEntity().AddMoveItem(itemUid, hangarUid);
  }
}

void DragResolver::DropOnItem(core::Uid originUid, core::Uid targetUid) {
  const ItemEntity* origin = _items.GetEntityWithItemUid(originUid);
  const ItemEntity* target = _items.GetEntityWithItemUid(targetUid);
  const auto isUnit = [](const ItemEntity* item) {
    return item && !item->IsDestroyed() && item->ItemType().Value == EGameItemType::Unit;
  };
  // Comparing the pointers covers a unit dropped on itself.
  if (origin == target || !isUnit(origin) || !isUnit(target)) return;
  // Merging comes before swapping. Units that can't merge trade places unless the target is
  // working, and in that case the drop changes nothing.
  if (_upgrades.CheckUnitsUpgrade(*origin, *target)) {
    _commands.CreateEntity().AddMergeUnit(originUid, targetUid);
  } else if (!target->IsWorkingItem()) {
    _commands.CreateEntity().AddSwapItem(originUid, targetUid);
  }
}

}  // namespace board
