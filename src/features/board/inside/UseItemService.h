/*
 * Declares the single entry point for using a board item, which picks the unit or the box path by
 * the item's type.
 */
#pragma once

#include "features/board/IBoxService.h"
#include "features/board/IHangarVisualService.h"
#include "features/economy/IWorkingUnitService.h"
#include "features/progress/CommandContext.h"
#include "ui/sound/ISoundsPoolManager.h"

namespace board {

// A unit goes out on the track or comes back from it, a box opens.
class UseItemService {
 public:
  UseItemService(ItemContext& items, progress::CommandContext& commands, IBoxService& boxes,
                 economy::IWorkingUnitService& workingUnits, IHangarVisualService& visuals,
                 ui::ISoundsPoolManager& sounds)
      : _items(items),
        _commands(commands),
        _boxes(boxes),
        _workingUnits(workingUnits),
        _visuals(visuals),
        _sounds(sounds) {}

  // Does nothing for an item that is gone, destroyed or in no hangar, so a late uid does no harm.
  void UseItem(core::Uid uid);

 private:
  void UseUnit(ItemEntity& unit);
  void UseBox(ItemEntity& box);

  ItemContext& _items;
  progress::CommandContext& _commands;
  IBoxService& _boxes;
  economy::IWorkingUnitService& _workingUnits;
  // It is handed a callback that captures this service, so the service must outlive a box that is
  // still opening.
  IHangarVisualService& _visuals;
  ui::ISoundsPoolManager& _sounds;
};

}  // namespace board
