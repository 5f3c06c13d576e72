#pragma once

#include <memory>

#include "engine/Streams.h"
#include "features/offers/OfferDatabases.h"

namespace offers {

// In seconds. None for an offer that has no end, which is not the same as 0.
using OfferTimeLeft = std::shared_ptr<engine::Property<std::int64_t>>;

// An offer that the player has at the moment.
struct OfferReactiveCollectionItemVo {
  OfferSettingsVo Offer;
  OfferTimeLeft TimeLeft;
  std::int64_t ExpireAt = 0;  // in server seconds
  bool IsActive = false;      // its conditions have come true, and the player sees it

  bool HasEnded() const { return TimeLeft && TimeLeft->Value() <= 0; }
};
// Nothing when there is none.
using LiveOffer = std::shared_ptr<OfferReactiveCollectionItemVo>;

}  // namespace offers
