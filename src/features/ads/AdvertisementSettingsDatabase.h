#pragma once

#include "engine/Json.h"
#include "settings/Rows.h"

namespace ads {

enum class EAdvertisementType { Test, Production };

struct AdvertisementVo {
  EAdvertisementType Type = EAdvertisementType::Test;
  std::string AdMobRewardedKey;  // of a second network, which nobody asks
  std::string IronSourceAppKey;
  int FreeUnitsAmountToShowAd = 0;  // free units of the shop until one is for a video

  JSON_FIELDS(Type, AdMobRewardedKey, IronSourceAppKey, FreeUnitsAmountToShowAd)
};

struct AdvertisementSettingsDatabase {
  EAdvertisementType advertisementType = EAdvertisementType::Test;  // the row in use
  std::vector<AdvertisementVo> advertisementsData;
  std::string AdsOfferName;  // the key of the offer that takes the ads away

  const AdvertisementVo& GetAdsDataByType(EAdvertisementType type) const {
    return settings::FindRow(advertisementsData, &AdvertisementVo::Type, type,
                             "[AdvertisementSettingsDatabase] AdvertisementVo by type ",
                             " was not present in the dictionary.");
  }

  void Describe(engine::json::Fields& f) {
    f("advertisementType", advertisementType);
    f("advertisementsData", advertisementsData);
    f("_adsOfferName", AdsOfferName);
  }
};

}  // namespace ads
