#pragma once

#include "engine/Json.h"

namespace tutorial {

struct UnitBuyTutorialSettings {
  int unitOffset = 0;  // how far below the player's best unit the one lies that the tutorial gives away

  void Describe(engine::json::Fields& f) { f("unitOffset", unitOffset); }
};

}  // namespace tutorial
