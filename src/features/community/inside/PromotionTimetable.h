#pragma once

#include "core/IDataService.h"
#include "engine/FrameLoop.h"
#include "features/community/inside/PromotionDatabases.h"

namespace community {

// Says whether it is time for a promotion, and then not again for some days of the device's own calendar. A
// start of the game brings one at most.
class PromotionTimetable {
 public:
  PromotionTimetable(const ProductsAdsSettingDatabase& products, core::IDataService& data,
                     const engine::FrameLoop& loop)
      : _products(products), _data(data), _loop(loop) {}

  bool TakeTurn(EProductAdsType type, const char* nextAppearance) {
    constexpr std::int64_t Day = 86400;
    const std::int64_t now = _loop.Clock().UnixMilliseconds() / 1000;
    if (_hasPromotion || now < _data.GetLong(nextAppearance, now)) return false;
    _hasPromotion = true;
    _data.SetLong(nextAppearance,
                  now + _products.GetProductAdsSettingByType(type).AppearanceFrequencyD * Day);
    return true;
  }

 private:
  const ProductsAdsSettingDatabase& _products;
  core::IDataService& _data;
  const engine::FrameLoop& _loop;
  bool _hasPromotion = false;
};

}  // namespace community
