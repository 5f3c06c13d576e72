#pragma once

#include "features/memberships/MembershipRecords.h"
#include "features/memberships/MembershipValues.h"

namespace memberships {

// Whatever the reply's status.
struct SignalAvailableMembership {
  AvailableMembershipAmountValue Value;
};

// The player's status, when play starts and with each news from the server, changed or not.
struct SignalStatusChange {
  std::string Image;
  std::string Name;  // in the texts it is "Ui.Status.{0}"
};
struct SignalMembershipReadyToUse {
  StatusType Type = StatusType::Standard;
};

// For the window that describes a membership; open it after firing this.
struct SignalSetMembershipDetailsData {
  int StatusId = 0;
};

}  // namespace memberships
