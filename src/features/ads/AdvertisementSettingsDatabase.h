#pragma once

#include "engine/Json.h"
#include "settings/Rows.h"

namespace ads {

enum class EAdvertisementType { Test, Production };

struct AdvertisementVo {
  EAdvertisementType Type = EAdvertisementType::Test;
  int FreeUnitsAmountToShowAd = 0;  // free units of the shop until one is for a video

  void Describe(engine::json::Fields& f) {
    f("Type", Type);
    f("FreeUnitsAmountToShowAd", FreeUnitsAmountToShowAd);
  }
};

struct AdvertisementSettingsDatabase {
  EAdvertisementType advertisementType = EAdvertisementType::Test;  // the row in use
  std::vector<AdvertisementVo> advertisementsData;

  const AdvertisementVo& GetAdsDataByType(EAdvertisementType type) const {
    return settings::FindRow(advertisementsData, &AdvertisementVo::Type, type,
                             "[AdvertisementSettingsDatabase] No row of type ");
  }

  void Describe(engine::json::Fields& f) {
    f("advertisementType", advertisementType);
    f("advertisementsData", advertisementsData);
  }
};

}  // namespace ads
