#pragma once

#include "core/Uid.h"

namespace board {

class IFreeUpgradeController {
 public:
  virtual ~IFreeUpgradeController() = default;
  // Offers a better unit for the box that was just bought.
  virtual void OnFreeUpgradeUnit(core::Uid boxUid) = 0;
};

}  // namespace board
