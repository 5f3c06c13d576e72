#pragma once

#include "features/memberships/MembershipValues.h"

namespace memberships {

// Whatever the reply's status.
struct SignalAvailableMembership {
  AvailableMembershipAmountValue Value;
};

}  // namespace memberships
