/*
 * Declares the service that makes boxes for the queue, brings them from there into hangars and
 * turns an opened one into its unit. It works through the item and hangar services and keeps only
 * references, so everything given to the constructor must outlive it.
 */
#pragma once

#include "core/CommandContext.h"
#include "core/Random.h"
#include "engine/SignalBus.h"
#include "features/board/BoxesSettings.h"
#include "features/board/IBoxService.h"
#include "features/board/IHangarsService.h"
#include "features/board/IItemService.h"
#include "features/profile/PlayerProfileContext.h"

namespace board {

class BoxService : public IBoxService {
 public:
  BoxService(engine::SignalBus& bus, ItemContext& items, core::CommandContext& commands,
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

  ItemEntity& CreateBoxForQueue(EBoxType type) override;
  // Takes the unit directly instead of drawing one. In the catalogue Id equals Level, so a level
  // can serve as unitId.
  ItemEntity& CreateBoxForQueue(int unitId, EBoxType type) override;
  void SpawnBoxesFromQueue() override;
  void UseBox(ItemEntity& box) override;

 private:
  engine::SignalBus& _bus;
  ItemContext& _items;
  core::CommandContext& _commands;
  profile::PlayerProfileContext& _player;
  IItemService& _itemService;
  IHangarsService& _hangarsService;
  // GetBox finds its row by the highest unit the player ever had, GetBoxChance by the type of the
  // box.
  const BoxesSettings& _boxes;
  const BoxesChances& _chances;
  core::Random& _random;
};

}  // namespace board
