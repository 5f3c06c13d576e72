#pragma once

#include "features/memberships/MembershipRecords.h"

namespace memberships {

// The player's status. Only the server changes it.
class IMembershipService {
 public:
  virtual ~IMembershipService() = default;
  // An empty record until the profile has told it.
  virtual const StatusVo& CurrentStatus() const = 0;
  // Its rank, 0 without a membership. What only members may have names the lowest rank that it takes.
  virtual int CurrentStatusLevel() const = 0;
  virtual void SetStatus(int membershipId) = 0;
  virtual EShopStatusState GetStatusActivity(int statusId) const = 0;
  // From the phone's store, or it tells the player why not.
  virtual void BuyStatus(int statusId, const std::string& productId) = 0;
};

// What a membership does in the game.
class IMembershipGameplayBonusesService {
 public:
  virtual ~IMembershipGameplayBonusesService() = default;
  virtual void SetStatus(int membershipId) = 0;
};

}  // namespace memberships
