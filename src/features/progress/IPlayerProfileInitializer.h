#pragma once

#include "features/progress/PlayerMigratable.h"

namespace progress {

// Makes the player's entities again from a save.
class IPlayerProfileInitializer {
 public:
  virtual ~IPlayerProfileInitializer() = default;
  virtual void SetPlayerProfile(const PlayerMigratable& save) = 0;
};

}  // namespace progress
