/*
 * Decides whether units may go up a level, and makes the higher unit or box. Both checks go
 * through CanRise and add a condition of their own. Creating the unit checks nothing, so the
 * question has to be asked before.
 */
#include "features/board/inside/UpgradeItemService.h"

namespace board {

ItemEntity& UpgradeItemService::CreateUpgradedUnit(const ItemEntity& oldUnit) {
  return _itemService.CreateUnitByLevel(oldUnit.ItemLevel().Value + 1);
}

void UpgradeItemService::UpgradeLevelBox(ItemEntity& box, int levelCount) {
  const int level = _catalogue.Get(box.UnitModelId().Value).Level + levelCount;
  // Beyond the highest available level the box stays as it was, rather than rising part of the
  // way: with a limit of 10, a level 9 box raised by 2 remains at 9.
  if (level <= _items.MaxAvailableUnitLevel().Value) box.ReplaceUnitModelId(_catalogue.GetByLevel(level).Id);
}

bool UpgradeItemService::CheckUnitsUpgrade(const ItemEntity& origin, const ItemEntity& target) {
  return origin.ItemLevel().Value == target.ItemLevel().Value && CanRise(origin);
}

bool UpgradeItemService::CheckAutoMergeUpgrade(const ItemEntity& unit) {
  // The player's next best unit is the player's own to make.
  const bool isBest = unit.ItemLevel().Value >= _player.MaxUnitLevel().Value;
  // With a best level of 7, two units of level 7 are left alone in the Game state, while level 6
  // may still merge.
  return CanRise(unit) && !(isBest && IsGameState(_game, EGameState::Game));
}

bool UpgradeItemService::CanRise(const ItemEntity& unit) {
  const int level = unit.ItemLevel().Value;
  if (unit.IsWorkingItem() || level >= _items.MaxAvailableUnitLevel().Value) return false;
  if (!IsGameState(_game, EGameState::BossFight)) return true;
  // A boss fight without a level limit set allows no rise at all.
  return _bossFight.HasMaxUnitLevel() && level < _bossFight.MaxUnitLevel().Value;
}

}  // namespace board
