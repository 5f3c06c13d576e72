// How a save remembers what stands on the board.
#pragma once

#include "core/Uid.h"
#include "engine/Json.h"
#include "features/board/BoardTypes.h"

namespace board {

struct HangarState {
  core::Uid Uid = core::Uid::Empty;
  core::Uid ItemId = core::Uid::Empty;  // Empty when the hangar is free.

  JSON_FIELDS(Uid, ItemId)
};

struct UnitState {
  core::Uid Uid = core::Uid::Empty;
  int Id = 0;  // Of the unit's model.

  JSON_FIELDS(Uid, Id)
};

struct BoxState {
  core::Uid Uid = core::Uid::Empty;
  int Id = 0;  // Of the model of the unit inside.
  EBoxType TypeBox = EBoxType::Simple;

  JSON_FIELDS(Uid, Id, TypeBox)
};

}  // namespace board
