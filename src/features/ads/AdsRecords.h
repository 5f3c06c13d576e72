#pragma once

namespace ads {

// What every button that offers a video follows.
enum class EAdsState {
  Active,
  NotActive,
  OfferActive,  // The player bought the ads away: rewards come without a video.
};

}  // namespace ads
