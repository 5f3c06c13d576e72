/*
 * Declares the services that views register with and the drag processors that act on what those
 * services record. The services hold the subscriptions of each view and write to input, hangar and
 * item entities. The processors keep nothing between calls but references, so what they know of a
 * drag comes from its entity and from the flags on the board. The referenced contexts and services
 * must outlive these objects.
 */
#pragma once

#include "engine/SignalBus.h"
#include "features/board/BoardEntities.h"
#include "features/board/IDragAndDropService.h"
#include "features/board/IDragProcessor.h"
#include "features/board/IItemInteractService.h"
#include "features/board/IUpgradeItemService.h"
#include "features/progress/CommandContext.h"

namespace board {

class DragAndDropService : public IDragAndDropService {
 public:
  explicit DragAndDropService(InputContext& input) : _input(input) {}

  void AddDragableView(IDragView& view) override;
  void RemoveDragableView(IDragView& view) override { _views.erase(&view); }

 private:
  // Ends a drag that is still open before it creates the new one.
  void Begin(core::Uid itemUid, engine::Vector2 position);

  InputContext& _input;
  // Keyed by the address of the view, which the map doesn't own. Erasing the entry is all that
  // RemoveDragableView does to let go of the handlers.
  std::unordered_map<IDragView*, engine::Subscriptions> _views;
};

class HoverService : public IHoverService {
 public:
  HoverService(InputContext& input, HangarContext& hangars, ItemContext& items)
      : _input(input), _hangars(hangars), _items(items) {}

  void AddHoverView(IHoverView& view) override;
  void RemoveHoverView(IHoverView& view) override { _views.erase(&view); }

 private:
  // The type decides whether the uid is looked up among hangars or items; a uid that isn't found
  // is ignored.
  void SetHovered(core::Uid uid, EHoverTargetType type, bool isHovered);

  InputContext& _input;
  HangarContext& _hangars;
  ItemContext& _items;
  std::unordered_map<IHoverView*, engine::Subscriptions> _views;
};

// Flags the dragged item, and the hangars of all units that it could merge with.
class ItemDragService : public IDragProcessor {
 public:
  ItemDragService(ItemContext& items, HangarContext& hangars, IUpgradeItemService& upgrades)
      : _items(items), _hangars(hangars), _upgrades(upgrades) {}

  void OnBeginDrag(InputEntity& drag) override;
  void OnEndDrag(InputEntity& drag) override;

 private:
  ItemContext& _items;
  HangarContext& _hangars;
  IUpgradeItemService& _upgrades;
};

// Decides what a drop means.
class DragResolver : public IDragProcessor {
 public:
  DragResolver(engine::SignalBus& bus, ItemContext& items, HangarContext& hangars,
               progress::CommandContext& commands, IItemInteractService& interactions,
               IUpgradeItemService& upgrades)
      : _bus(bus),
        _items(items),
        _hangars(hangars),
        _commands(commands),
        _interactions(interactions),
        _upgrades(upgrades) {}

  // What a drop means depends on its target, which is known only at the end.
  void OnBeginDrag(InputEntity&) override {}
  void OnEndDrag(InputEntity& drag) override;

 private:
  void DropOnHangar(core::Uid itemUid, core::Uid hangarUid);
  void DropOnItem(core::Uid originUid, core::Uid targetUid);

  engine::SignalBus& _bus;
  ItemContext& _items;
  HangarContext& _hangars;
  progress::CommandContext& _commands;
  IItemInteractService& _interactions;
  IUpgradeItemService& _upgrades;
};

}  // namespace board
