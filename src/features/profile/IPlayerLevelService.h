#pragma once

namespace profile {

class IPlayerLevelService {
 public:
  virtual ~IPlayerLevelService() = default;
  // Derives the level from the experience again.
  virtual void UpdateLevel() = 0;
  // The share of the way to the next level, from 0 to 1; 1 on the highest.
  virtual float GetLevelProgress() = 0;
};

}  // namespace profile
