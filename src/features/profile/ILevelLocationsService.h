#pragma once

namespace profile {

class ILevelLocationsService {
 public:
  virtual ~ILevelLocationsService() = default;
  // Whether the player's best cat is good enough for the next location.
  virtual bool IsCanTransition() = 0;
  // Offers the move if it is possible.
  virtual void CheckConditionTransition() = 0;
  // The move itself, once its boss is beaten.
  virtual void ConfirmLevelUpLocation() = 0;
  // The level of the cats that a player begins with here.
  virtual int GetLowerUnitLevel() = 0;
  // Opens the description of a location that the player hasn't reached yet.
  virtual void OpenLocationInfo(int locationLevel) = 0;
};

}  // namespace profile
