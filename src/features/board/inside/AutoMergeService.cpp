/*
 * Collects the idle units in the order of their hangars, then asks by command for a merge of each
 * pair it finds. Nothing on the board changes during the pass itself.
 */
#include "features/board/inside/AutoMergeService.h"

namespace board {

void AutoMergeService::OnAutoMerge() {
  // A drag counts here also in the frame in which it ends.
  if (_tutorial.IsTutorialActive() || !GetDragGroup(_input).IsEmpty()) return;

  std::vector<ItemEntity*> units = Units();
  for (auto target = units.begin(); target != units.end(); ++target) {
    if (!*target || !_upgrades.CheckAutoMergeUpgrade(**target)) continue;
    // Searching behind the target makes the later unit go into the earlier one. Levels 1, 2, 1, 1
    // give one merge, the third into the first; the third is then nulled so that no other pair
    // takes it, and the fourth stays alone.
    const auto origin = std::find_if(target + 1, units.end(), [target](const ItemEntity* unit) {
      return unit && unit->ItemLevel().Value == (*target)->ItemLevel().Value;
    });
    if (origin == units.end()) continue;
    _commands.CreateEntity().AddMergeUnit((*origin)->ItemUid().Value, (*target)->ItemUid().Value);
    *origin = nullptr;
  }
}

std::vector<ItemEntity*> AutoMergeService::Units() {
  const bool isBossFight = IsGameState(_game, EGameState::BossFight);
  std::vector<ItemEntity*> units;
  for (const HangarEntity* hangar : InOrder(isBossFight ? GetOccupiedBossFightHangarGroup(_hangars)
                                                        : GetOccupiedDefaultHangarGroup(_hangars))) {
    ItemEntity* item = _items.GetEntityWithItemUid(hangar->ItemUid().Value);
    const bool isUnit = item && item->ItemType().Value == EGameItemType::Unit;
    if (isUnit && !item->IsWorkingItem() && !item->IsInMinigame()) units.push_back(item);
  }
  return units;
}

}  // namespace board
