/*
 * Carries the reply's flag that AdsService copies into AdsActive.
 */
#pragma once

#include "net/Values.h"

namespace ads {

struct AdsDataValue : net::AValue {
  bool isAdsActive = false;

  JSON_FIELDS_WITH(AValue, isAdsActive)
};

}  // namespace ads
