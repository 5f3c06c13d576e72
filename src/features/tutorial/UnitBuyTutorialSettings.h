#pragma once

#include "engine/Json.h"

namespace tutorial {

struct UnitBuyTutorialSettings {
  int unitOffset = 0;  // how far below the player's best unit the one lies that the tutorial gives away

  JSON_FIELDS(unitOffset)
};

}  // namespace tutorial
