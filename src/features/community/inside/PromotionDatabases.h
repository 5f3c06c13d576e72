#pragma once

#include "engine/EnumNames.h"
#include "engine/Json.h"

namespace community {

enum class EGameAppAdType { Fablorn, Riradod, Jundar, Bruxes, Omrit, Vorn, Ombrel };

// A page about one of our other games.
struct GameAppsAdContentVo {
  EGameAppAdType GameAppAdType = EGameAppAdType::Fablorn;  // shown in the builds with this GameAdKey
  std::string AppImage;
  std::string AppDescription;
  int Priority = 0;             // the lowest comes first
  std::string UrlPropertyName;  // a field of settings::UrlSettings
  std::string ButtonText;

  JSON_FIELDS(GameAppAdType, AppImage, AppDescription, Priority, UrlPropertyName, ButtonText)
};

struct GameAppsAdContentDatabase {
  std::string Key;  // a new one brings the pages back to players who didn't want to see the old ones
  std::vector<GameAppsAdContentVo> Adds;

  void Describe(engine::json::Fields& f) {
    f("key", Key);
    f("adds", Adds);
  }
};

enum class EProductAdsType { None, GameApps, Telegram, Twitter, Sablecrest };

struct ProductAdsSettingVo {
  EProductAdsType Type = EProductAdsType::None;
  int AppearanceFrequencyD = 0;  // days
  int NeedUnitLevel = 0;

  JSON_FIELDS(Type, AppearanceFrequencyD, NeedUnitLevel)
};

struct ProductsAdsSettingDatabase {
  std::vector<ProductAdsSettingVo> Products;

  const ProductAdsSettingVo& GetProductAdsSettingByType(EProductAdsType type) const {
    const auto found =
        std::find_if(Products.begin(), Products.end(),
                     [type](const ProductAdsSettingVo& product) { return product.Type == type; });
    if (found != Products.end()) return *found;
    throw std::out_of_range("[ProductsAdsSettingDatabase] Not found product ads setting with type:" +
                            std::string(engine::EnumName(type)));
  }

  void Describe(engine::json::Fields& f) { f("products", Products); }
};

}  // namespace community
