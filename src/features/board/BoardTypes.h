#pragma once

namespace board {

class IDragTargetView;

enum class EGameItemType { None, Unit, Box };

// How an item last came into a hangar; its appearance is animated accordingly.
enum class EItemAdditionType {
  None,  // It was there when the game was loaded.
  Add,
  Merge,
  Swap,
  Drop,
};

enum class EBoxType { Simple, Store, Gold };

enum class EHangarType { Common, BossCommon, Battle, Gamble };

// What lies under the pointer when a dragged unit is let go.
enum class EDragTargetType { Empty, Hangar, Item, TrashBin, Runway };

enum class EGameState { Default, Game, BossFight };

}  // namespace board
