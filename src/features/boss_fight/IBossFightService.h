#pragma once

namespace boss_fight {

class IBossFightService {
 public:
  virtual ~IBossFightService() = default;
  // A new unit of the fight's lowest level into every free platform.
  virtual void SpawnUnitsInHangars() = 0;
};

}  // namespace boss_fight
