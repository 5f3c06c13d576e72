#pragma once

#include "net/Values.h"

namespace memberships {

// How many memberships of each kind the server has left.
struct AvailableMembershipAmountValue : net::AValue {
  int SilverStatusesAmount = 0;
  int GoldStatusesAmount = 0;
  int PlatinumStatusesAmount = 0;

  JSON_FIELDS_WITH(AValue, SilverStatusesAmount, GoldStatusesAmount, PlatinumStatusesAmount)
};

}  // namespace memberships
