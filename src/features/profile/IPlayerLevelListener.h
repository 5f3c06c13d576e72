#pragma once

namespace profile {

// Everyone bound under this is told the player's level when play starts and whenever it changes.
class IPlayerLevelListener {
 public:
  virtual ~IPlayerLevelListener() = default;
  virtual void OnPlayerLevelUpdate(int level) = 0;
};

}  // namespace profile
