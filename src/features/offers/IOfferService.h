#pragma once

#include "core/ReactiveCollection.h"
#include "features/offers/LiveOffer.h"
#include "features/shop/PhoneStore.h"
#include "features/skills/SkillRecords.h"

namespace offers {

// The offers that the player has: those of the server that he has neither taken nor refused.
class IOfferService {
 public:
  virtual ~IOfferService() = default;

  virtual core::ReactiveCollection<LiveOffer>& OfferCollection() = 0;
  LiveOffer GetAvailableOffer(const std::string& key) {
    return core::Find(OfferCollection(), [&](const LiveOffer& item) { return item->Offer.Key == key; });
  }

  // SignalPurchaseOfferSuccess tells when the player has it. False when it can't be had.
  virtual bool BuyProduct(const std::string& productKey) = 0;
  // For good, once the server has heard of it.
  virtual void RefuseOffer(const std::string& key) = 0;
  // Opens the offer that brings this switch.
  virtual void ShowSwitchableSkillOffer(skills::ESwitchableSkillType type) = 0;
  virtual shop::StorePrice GetOfferMetadata(const std::string& offerKey) const = 0;
};

}  // namespace offers
