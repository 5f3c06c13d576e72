#pragma once

#include "net/Values.h"

namespace ads {

struct AdsDataValue : net::AValue {
  bool isAdsActive = false;

  void Describe(engine::json::Fields& f) {
    AValue::Describe(f);
    f("isAdsActive", isAdsActive);
  }
};

}  // namespace ads
