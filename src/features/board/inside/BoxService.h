/*
 * Declares the service behind the board's boxes: it draws a unit level for a new box, queues the
 * box, places it when a common hangar is free and replaces it by its unit when opened. Queue and
 * hangars live in the contexts and not here, so the object has no state of its own.
 */
#pragma once

#include "core/Random.h"
#include "engine/SignalBus.h"
#include "features/board/IBoxService.h"
#include "features/board/IHangarsService.h"
#include "features/board/IItemService.h"
#include "features/board/inside/BoxesSettings.h"
#include "features/profile/PlayerProfileContext.h"
#include "features/progress/CommandContext.h"

namespace board {

class BoxService : public IBoxService {
 public:
  BoxService(engine::SignalBus& bus, ItemContext& items, progress::CommandContext& commands,
             profile::PlayerProfileContext& player, IItemService& itemService,
             IHangarsService& hangarsService, const BoxesSettings& boxes, const BoxesChances& chances,
             core::Random& random)
      : _bus(bus),
        _items(items),
        _commands(commands),
        _player(player),
        _itemService(itemService),
        _hangarsService(hangarsService),
        _boxes(boxes),
        _chances(chances),
        _random(random) {}

  // Draws the level from the player's best unit, the chances of the type and a random value, then
  // hands over to the overload below.
  ItemEntity& CreateBoxForQueue(EBoxType type) override;
  ItemEntity& CreateBoxForQueue(int unitId, EBoxType type) override;
  void SpawnBoxesFromQueue() override;
  // The box must stand in a hangar, since its unit takes that same place.
  void UseBox(ItemEntity& box) override;

 private:
  engine::SignalBus& _bus;
  ItemContext& _items;
  // Used for removing the opened box, which is asked for by command and not done on the spot.
  progress::CommandContext& _commands;
  profile::PlayerProfileContext& _player;
  IItemService& _itemService;
  IHangarsService& _hangarsService;
  const BoxesSettings& _boxes;
  const BoxesChances& _chances;
  core::Random& _random;
};

}  // namespace board
