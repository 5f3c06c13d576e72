#pragma once

#include "features/offers/OfferValues.h"

namespace offers {

// Whatever the reply's status.
struct SignalOffersAndBonuses {
  OffersAndBonusesValue Value;
};
// Only when the server took the refusal.
struct SignalRefuseOffer {
  net::ErrorCode ErrorCode;
};

}  // namespace offers
