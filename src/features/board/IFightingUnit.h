#pragma once

#include "engine/ui/Elements.h"

namespace board {

// A unit that attacks the boss, as the fight moves it.
class IFightingUnit {
 public:
  virtual ~IFightingUnit() = default;
  // Above its platform, in heights of the platform.
  virtual void SetJump(double height) = 0;
  // It lies below the platform's node.
  virtual ui::Particles& Fireball() = 0;
};

}  // namespace board
