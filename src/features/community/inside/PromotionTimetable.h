#pragma once

#include "core/IDataService.h"
#include "engine/FrameLoop.h"
#include "engine/Timers.h"
#include "features/community/inside/PromotionDatabases.h"
#include "ui/IPopUpQueueService.h"

namespace community {

// Shows a promotion when it is time for it, and then not again for some days of the device's own calendar. A
// start of the game brings one at most, behind all that opens by itself then.
class PromotionTimetable {
 public:
  PromotionTimetable(const ProductsAdsSettingDatabase& products, core::IDataService& data,
                     const engine::FrameLoop& loop, engine::Timers& timers, ui::IPopUpQueueService& popUps)
      : _products(products), _data(data), _loop(loop), _timers(timers), _popUps(popUps) {}

  void TakeTurn(EProductAdsType type, const char* nextAppearance, const std::type_info& window) {
    if (_promotion.IsActive() || Now() < _data.GetLong(nextAppearance, Now())) return;
    ComeAgain(type, nextAppearance);
    _promotion = _timers.NextFrame([this, &window] { _popUps.AddPopUp({&window}); });
  }
  void ComeAgain(EProductAdsType type, const char* nextAppearance) {
    constexpr std::int64_t Day = 86400;
    _data.SetLong(nextAppearance,
                  Now() + _products.GetProductAdsSettingByType(type).AppearanceFrequencyD * Day);
  }
  void NeverComeAgain(const char* nextAppearance) {
    _data.SetLong(nextAppearance, std::numeric_limits<std::int64_t>::max());
  }

 private:
  std::int64_t Now() const { return _loop.Clock().UnixMilliseconds() / 1000; }

  const ProductsAdsSettingDatabase& _products;
  core::IDataService& _data;
  const engine::FrameLoop& _loop;
  engine::Timers& _timers;
  ui::IPopUpQueueService& _popUps;
  engine::Subscription _promotion;
};

}  // namespace community
