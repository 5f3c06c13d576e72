#pragma once

#include "features/ads/AdsValues.h"

namespace ads {

// Whatever the reply's status.
struct SignalAdsData {
  AdsDataValue Value;
};

}  // namespace ads
