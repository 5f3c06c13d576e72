#pragma once

#include "features/ads/AdsValues.h"

namespace ads {

// Whatever the reply's status.
struct SignalAdsData {
  AdsDataValue Value;
};

// The player has seen enough videos to be offered a game without them.
struct SignalGetAdsOffer {};

}  // namespace ads
