#pragma once

#include "engine/Json.h"

namespace economy {

// How prices follow the server's coefficient.
struct NuvelConversionSettingsVo {
  int RoundingAccuracy = 0;            // how many decimals a price in hard currency keeps
  int NuvelPriceRoundingAccuracy = 0;  // not in use, like the next two
  int DollarsToCompareHardAmount = 0;
  double DefaultNuvelPrice = 0;
  std::int64_t NuvelPriceUpdateFrequencyMs = 0;    // how long a price coefficient is valid
  std::int64_t NuvelPriceUpdateRepeatDelayMs = 0;  // until the next try when the server's is outdated

  JSON_FIELDS(RoundingAccuracy, NuvelPriceRoundingAccuracy, DollarsToCompareHardAmount, DefaultNuvelPrice,
              NuvelPriceUpdateFrequencyMs, NuvelPriceUpdateRepeatDelayMs)
};

struct NuvelConversionSettingsDatabase {
  NuvelConversionSettingsVo Settings;

  JSON_FIELDS(Settings)
};

}  // namespace economy
