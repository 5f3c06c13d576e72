#pragma once

namespace memberships {

class IMembershipService {
 public:
  virtual ~IMembershipService() = default;
  virtual void SetStatus(int membershipId) = 0;
};

// What a membership does in the game.
class IMembershipGameplayBonusesService {
 public:
  virtual ~IMembershipGameplayBonusesService() = default;
  virtual void SetStatus(int membershipId) = 0;
};

}  // namespace memberships
