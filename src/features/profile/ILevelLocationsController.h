#pragma once

namespace profile {

// The map of all locations.
class ILevelLocationsController {
 public:
  virtual ~ILevelLocationsController() = default;
  // Shows how the way to this location opens, unless it is open already.
  virtual void StartAnimation(int locationLevel) = 0;
};

}  // namespace profile
