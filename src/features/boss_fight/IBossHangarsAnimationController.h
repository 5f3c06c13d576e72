#pragma once

#include "features/board/IFightingUnit.h"

namespace boss_fight {

// Moves the units that attack the boss.
class IBossHangarsAnimationController {
 public:
  virtual ~IBossHangarsAnimationController() = default;
  // The one that attacks next.
  virtual void SetCurrentUnit(board::IFightingUnit& unit) = 0;
};

}  // namespace boss_fight
