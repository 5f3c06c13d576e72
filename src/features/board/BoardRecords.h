// The merge board: what stands on it, where, and how a save remembers it.
#pragma once

#include "core/Uid.h"
#include "engine/Json.h"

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

struct HangarState {
  core::Uid Uid = core::Uid::Empty;
  core::Uid ItemId = core::Uid::Empty;  // Empty when the hangar is free.

  void Describe(engine::json::Fields& f) {
    f("Uid", Uid);
    f("ItemId", ItemId);
  }
};

struct UnitState {
  core::Uid Uid = core::Uid::Empty;
  int Id = 0;  // Of the unit's model.

  void Describe(engine::json::Fields& f) {
    f("Uid", Uid);
    f("Id", Id);
  }
};

struct BoxState {
  core::Uid Uid = core::Uid::Empty;
  int Id = 0;  // Of the model of the unit inside.
  EBoxType TypeBox = EBoxType::Simple;

  void Describe(engine::json::Fields& f) {
    f("Uid", Uid);
    f("Id", Id);
    f("TypeBox", TypeBox);
  }
};

}  // namespace board
