#pragma once

namespace boss_fight {

// The fight that stands between two locations. While one runs, the board's state is EGameState::BossFight:
// IsGameState answers that, and every IGameStateListener hears when it is over and the board is the player's
// again.
class IBossFightService {
 public:
  virtual ~IBossFightService() = default;
  // Whether there is a boss at the player's location, and a place behind it.
  virtual bool CanStart() = 0;
  // The board's state says BossFight already, and the fight's window is open.
  virtual void Start() = 0;
  // A new unit of the fight's lowest level into every free platform.
  virtual void SpawnUnitsInHangars() = 0;
};

}  // namespace boss_fight
