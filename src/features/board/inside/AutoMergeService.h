#pragma once

#include "features/board/BoardEntities.h"
#include "features/board/IUpgradeItemService.h"
#include "features/progress/CommandContext.h"
#include "features/tutorial/TutorialContext.h"

namespace board {

// Pairs what stands on the board, from its beginning, each unit with the next equal one.
class AutoMergeService {
 public:
  AutoMergeService(HangarContext& hangars, ItemContext& items, InputContext& input, GameContext& game,
                   tutorial::TutorialContext& tutorial, progress::CommandContext& commands,
                   IUpgradeItemService& upgrades)
      : _hangars(hangars),
        _items(items),
        _input(input),
        _game(game),
        _tutorial(tutorial),
        _commands(commands),
        _upgrades(upgrades) {}

  void OnAutoMerge();

 private:
  // In the order of their hangars; without those that can't take part at all.
  std::vector<ItemEntity*> Units();

  HangarContext& _hangars;
  ItemContext& _items;
  InputContext& _input;
  GameContext& _game;
  tutorial::TutorialContext& _tutorial;
  progress::CommandContext& _commands;
  IUpgradeItemService& _upgrades;
};

}  // namespace board
