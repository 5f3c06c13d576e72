#pragma once

#include "core/PlayerMigratable.h"

namespace core {

// Makes the player's entities again from a save.
class IPlayerProfileInitializer {
 public:
  virtual ~IPlayerProfileInitializer() = default;
  virtual void SetPlayerProfile(const PlayerMigratable& save) = 0;
};

}  // namespace core
