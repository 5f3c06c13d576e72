#pragma once

#include "features/ads/AdvertisementContext.h"

namespace ads {

// Everyone bound under this is told of each new state. Ask for the present one when you begin.
class IAdsStateListener {
 public:
  virtual ~IAdsStateListener() = default;
  virtual void SetAdsState(EAdsState state) = 0;
};

// As long as nobody has said otherwise there are no videos.
inline EAdsState PresentAdsState(AdvertisementContext& ads) {
  return ads.HasAdsState() ? ads.AdsState().Value : EAdsState::NotActive;
}

}  // namespace ads
