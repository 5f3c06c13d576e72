/*
 * Carries out what the player does with items on the board: moving, swapping, merging, removing
 * and gambling. Items are first looked up by FindInHangar, and a request whose items have gone is
 * dropped silently. Links to hangars change at once through HangarsService, while the destruction
 * of old items is left to RemoveItem commands.
 */
#include "features/board/inside/ItemInteractService.h"

#include "features/board/BoardSignals.h"
#include "features/gamble/GambleSignals.h"
#include "features/profile/ProfileSignals.h"
#include "ui/WindowNames.h"
#include "ui/WindowSignals.h"

namespace board {

void ItemInteractService::Move(core::Uid originItemUid, core::Uid targetHangarUid) {
  ItemEntity* origin = FindInHangar(originItemUid);
  HangarEntity* target = _hangars.GetEntityWithHangarUid(targetHangarUid);
  if (!origin || !target || target->IsDestroyed() || target->HasItemUid()) return;
  // Must come before Occupy, which overwrites the item's hangar uid; the old hangar would go on
  // naming the item.
  _hangarsService.RemoveItem(*origin);
  _hangarsService.Occupy(*target, *origin, EItemAdditionType::Add);
}

void ItemInteractService::Swap(core::Uid originItemUid, core::Uid targetItemUid) {
  ItemEntity* origin = FindInHangar(originItemUid);
  ItemEntity* target = FindInHangar(targetItemUid);
  if (!origin || !target) return;
  // Kept aside because the first Occupy replaces it on the origin.
  const core::Uid originHangar = origin->HangarUid().Value;
  _hangarsService.Occupy(target->HangarUid().Value, *origin, EItemAdditionType::Swap);
  _hangarsService.Occupy(originHangar, *target, EItemAdditionType::Swap);
}

void ItemInteractService::MergeUnit(core::Uid originUnitUid, core::Uid targetUnitUid) {
  ItemEntity* origin = FindInHangar(originUnitUid);
  ItemEntity* target = FindInHangar(targetUnitUid);
  if (!origin || !target || origin == target) return;
  // Fetched now, since RemoveItem below takes the hangar uid off the target.
  HangarEntity& hangar = *_hangars.GetEntityWithHangarUid(target->HangarUid().Value);

  ItemEntity& merged = _upgrades.CreateUpgradedUnit(*target);
  // Both old units leave their hangars at once, so that nothing later in this frame merges or saves them
  // again.
  for (ItemEntity* old : {origin, target}) {
    _hangarsService.RemoveItem(*old);
    _commands.CreateEntity().AddRemoveItem(old->ItemUid().Value);
  }
  _hangarsService.Occupy(hangar, merged, EItemAdditionType::Merge);
  AnnounceMerge(merged.ItemLevel().Value, hangar.HangarType().Value);
}

void ItemInteractService::AnnounceMerge(int level, EHangarType place) {
  if (place == EHangarType::Common) {
    // The experience is looked up one level below the result, so a merge that gives level 5 counts
    // as 4.
    _bus.Fire(profile::SignalAddExperience{_experience.GetExperience(level - 1).Experience});
  }
  if (level > _player.MaxUnitLevel().Value) {
    // Raised before the window and the signals, so that whoever reads the profile in response
    // finds the new record.
    _player.ReplaceMaxUnitLevel(level);
    ui::OpenWindow(_bus, ui::WindowNames::UNIT_UNLOCK);
    _bus.Fire(SignalNewUnitLevel{level});
    _bus.Fire<SignalNewUnitMerged>();
  }
  _bus.Fire(SignalMergeUnit{level});
}

void ItemInteractService::RemoveUnit(core::Uid itemUid) {
  ItemEntity* item = FindInHangar(itemUid);
  if (!item) return;
  _hangarsService.RemoveItem(*item);
  _commands.CreateEntity().AddRemoveItem(itemUid);
}

void ItemInteractService::GambleUnit(core::Uid itemUid) {
  ItemEntity* item = FindInHangar(itemUid);
  if (!item) return;
  // The unit stays in its hangar here.
  _bus.Fire(gamble::SignalUnitGambleOpened{*item});
  ui::OpenWindow(_bus, ui::WindowNames::UNIT_GAMBLE);
}

ItemEntity* ItemInteractService::FindInHangar(core::Uid itemUid) const {
  ItemEntity* item = _items.GetEntityWithItemUid(itemUid);
  // An item without a hangar counts as gone, even if its RemoveItem command hasn't run yet.
  return item && !item->IsDestroyed() && item->HasHangarUid() ? item : nullptr;
}

}  // namespace board
