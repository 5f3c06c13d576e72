// Where offers are shown besides their window.
#pragma once

#include "features/offers/LiveOffer.h"

namespace offers {

class IInAppOffersCategoryController {
 public:
  virtual ~IInAppOffersCategoryController() = default;
  virtual void AddOfferItem(const OfferSettingsVo& offer, const OfferTimeLeft& timeLeft) = 0;
  // Throws when it has no card.
  virtual void RemoveOfferItem(const std::string& key) = 0;
};

// One place for offers that follow one another.
class IDependentOfferHandler {
 public:
  virtual ~IDependentOfferHandler() = default;
  virtual EDependentOfferType Type() const = 0;
  virtual void AddOfferItem(const OfferSettingsVo& offer, const OfferTimeLeft& timeLeft) = 0;
  virtual void RemoveOfferItem(const OfferSettingsVo& offer) = 0;
};

}  // namespace offers
