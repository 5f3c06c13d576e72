/*
 * Declares the rules for raising units and boxes by level. The answers depend on the game state,
 * the player's best level and the limits of the catalogue and the boss fight, so they are read
 * afresh at each call and nothing is cached here.
 */
#pragma once

#include "features/board/BoardEntities.h"
#include "features/board/IItemService.h"
#include "features/board/IUpgradeItemService.h"
#include "features/boss_fight/BossFightContext.h"
#include "features/profile/PlayerProfileContext.h"

namespace board {

class UpgradeItemService : public IUpgradeItemService {
 public:
  UpgradeItemService(ItemContext& items, GameContext& game, boss_fight::BossFightContext& bossFight,
                     profile::PlayerProfileContext& player, IItemService& itemService,
                     const ItemsDatabase& catalogue)
      : _items(items),
        _game(game),
        _bossFight(bossFight),
        _player(player),
        _itemService(itemService),
        _catalogue(catalogue) {}

  // The old unit is only read, so taking it off the board is up to the caller.
  ItemEntity& CreateUpgradedUnit(const ItemEntity& oldUnit) override;
  void UpgradeLevelBox(ItemEntity& box, int levelCount) override;
  // The levels must be equal, so looking at the origin's level is enough for the limits.
  bool CheckUnitsUpgrade(const ItemEntity& origin, const ItemEntity& target) override;
  bool CheckAutoMergeUpgrade(const ItemEntity& unit) override;

 private:
  // Not out on the track, and below the highest level that the catalogue or a boss fight allows.
  bool CanRise(const ItemEntity& unit);

  ItemContext& _items;
  GameContext& _game;
  boss_fight::BossFightContext& _bossFight;
  profile::PlayerProfileContext& _player;
  IItemService& _itemService;
  const ItemsDatabase& _catalogue;
};

}  // namespace board
