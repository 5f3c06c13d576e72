#pragma once

#include "features/offers/LiveOffer.h"
#include "features/offers/OfferValues.h"

namespace offers {

// Whatever the reply's status.
struct SignalOffersAndBonuses {
  OffersAndBonusesValue Value;
};
// Only when the server took the refusal.
struct SignalRefuseOffer {
  net::ErrorCode ErrorCode;
  std::string RequestId;
};

// The player has the offer against videos, and may want to hear of it now.
struct SignalActivateAdsOffer {
  OfferSettingsVo Offer;
  OfferTimeLeft TimeLeft;
};
// Fills the offer window; open it after firing this.
struct SignalShowOffer {
  OfferSettingsVo Offer;
  OfferTimeLeft TimeLeft;
};

// The list is there.
struct SignalOffersInitialized {};
// The server has booked it, and the player has what it gives.
struct SignalPurchaseOfferSuccess {
  std::string ProductKey;
};
// The first hangar was bought: this is the next.
struct SignalAdditionalHangar {
  LiveOffer Item;
};

// For quests: an offer was bought, and what has come of the lasting ones, at each start too.
struct SignalBuyQarnOrOffer {};
struct SignalOfferReadyToUse {
  EOfferType OfferType = EOfferType::Constant;
};

}  // namespace offers
