/*
 * Declares the actions on board items: moving, swapping, merging, removing and gambling. Callers
 * name items and hangars by uid, and FindInHangar turns an item's uid into an entity or nullptr.
 * The service holds only references, so whatever it changes lives in the contexts and services
 * given to it, and these must outlive it.
 */
#pragma once

#include "engine/SignalBus.h"
#include "features/board/IHangarsService.h"
#include "features/board/IItemInteractService.h"
#include "features/board/IUpgradeItemService.h"
#include "features/profile/PlayerProfileContext.h"
#include "features/profile/UnitExperienceDatabase.h"
#include "features/progress/CommandContext.h"

namespace board {

class ItemInteractService : public IItemInteractService {
 public:
  ItemInteractService(engine::SignalBus& bus, ItemContext& items, HangarContext& hangars,
                      progress::CommandContext& commands, profile::PlayerProfileContext& player,
                      IHangarsService& hangarsService, IUpgradeItemService& upgrades,
                      const profile::UnitExperienceDatabase& experience)
      : _bus(bus),
        _items(items),
        _hangars(hangars),
        _commands(commands),
        _player(player),
        _hangarsService(hangarsService),
        _upgrades(upgrades),
        _experience(experience) {}

  void Move(core::Uid originItemUid, core::Uid targetHangarUid) override;
  void Swap(core::Uid originItemUid, core::Uid targetItemUid) override;
  void MergeUnit(core::Uid originUnitUid, core::Uid targetUnitUid) override;
  void RemoveUnit(core::Uid itemUid) override;
  void GambleUnit(core::Uid itemUid) override;

 private:
  // nullptr when it is gone or stands in no hangar.
  ItemEntity* FindInHangar(core::Uid itemUid) const;
  // Takes plain values, so no entity of the merge has to exist any more when it is called.
  void AnnounceMerge(int level, EHangarType place);

  engine::SignalBus& _bus;
  // Not const, so that the const FindInHangar can still hand out an entity that may be changed.
  ItemContext& _items;
  HangarContext& _hangars;
  progress::CommandContext& _commands;
  profile::PlayerProfileContext& _player;
  IHangarsService& _hangarsService;
  IUpgradeItemService& _upgrades;
  const profile::UnitExperienceDatabase& _experience;
};

}  // namespace board
