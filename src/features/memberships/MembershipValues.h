#pragma once

#include "net/Values.h"

namespace memberships {

// How many memberships of each kind the server has left.
struct AvailableMembershipAmountValue : net::AValue {
  int SilverStatusesAmount = 0;
  int GoldStatusesAmount = 0;
  int PlatinumStatusesAmount = 0;

  void Describe(engine::json::Fields& f) {
    AValue::Describe(f);
    f("SilverStatusesAmount", SilverStatusesAmount);
    f("GoldStatusesAmount", GoldStatusesAmount);
    f("PlatinumStatusesAmount", PlatinumStatusesAmount);
  }
};

}  // namespace memberships
