#pragma once

namespace profile {

// The map of all locations.
class ILevelLocationsController {
 public:
  virtual ~ILevelLocationsController() = default;
  // Shows how the way to this location opens, unless it is open already.
  virtual void StartAnimation(int locationLevel) = 0;
};

// The window that leads to the boss of the next location.
class ILevelLocationConfirmController {
 public:
  virtual ~ILevelLocationConfirmController() = default;
  // It comes when the home screen is free for it.
  virtual void QueueWindow() = 0;
};

}  // namespace profile
