/*
 * Runs chains of offers in which each waits for the one before it. The database says what an offer
 * depends on and which kind of place it belongs to, the offer service says what the player still
 * has, and the handler of that place does the showing.
 */
#pragma once

#include "features/offers/IOfferService.h"
#include "features/offers/inside/IOfferPlaces.h"

namespace offers {

// Shows an offer once the one that it depends on is gone.
class DependentOfferService {
 public:
  DependentOfferService(const DependentOffersDatabase& dependents, IOfferService& offers,
                        std::vector<IDependentOfferHandler*> handlers)
      : _dependents(dependents), _offers(offers), _handlers(std::move(handlers)) {}

  // True when the player doesn't have the offer named in DependsOn. Throws if this offer has no
  // row in the database.
  bool CheckDependent(const OfferSettingsVo& offer) {
    return !_offers.GetAvailableOffer(_dependents.GetByKey(offer.Key).DependsOn);
  }
  void DisplayOffer(const OfferSettingsVo& offer, const OfferTimeLeft& timeLeft) {
    if (CheckDependent(offer)) HandlerOf(_dependents.GetByKey(offer.Key)).AddOfferItem(offer, timeLeft);
  }
  // The next of the chain takes its place.
  void RemoveOffer(const OfferSettingsVo& offer) {
    // The old offer leaves first, so the place is free for its successor. If B depends on A,
    // removing A shows B, provided the player has B and its conditions have come true.
    HandlerOf(_dependents.GetByKey(offer.Key)).RemoveOfferItem(offer);
    const DependentOffersVo* next = _dependents.GetDependency(offer.Key);
    const LiveOffer item = next ? _offers.GetAvailableOffer(next->OfferKey) : nullptr;
    if (item && item->IsActive) HandlerOf(*next).AddOfferItem(item->Offer, item->TimeLeft);
  }

 private:
  IDependentOfferHandler& HandlerOf(const DependentOffersVo& row) const {
    // The first handler of the right type wins.
    for (IDependentOfferHandler* handler : _handlers) {
      if (handler->Type() == row.DependentOfferType) return *handler;
    }
    throw std::out_of_range("[DependentOfferService] There is no place for " + row.OfferKey);
  }

  const DependentOffersDatabase& _dependents;
  IOfferService& _offers;
  const std::vector<IDependentOfferHandler*> _handlers;
};

}  // namespace offers
