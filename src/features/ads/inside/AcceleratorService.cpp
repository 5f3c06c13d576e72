/*
 * Samples the phone's motion twice, TimerDuration seconds apart, and sets the AdsBlock switch from
 * the difference. Initialize starts out blocked, and the first check that ends may lift it.
 */
#include "features/ads/inside/AcceleratorService.h"

#include "features/tutorial/TutorialSignals.h"

namespace ads {

namespace {
double Distance(const std::array<double, 3>& a, const std::array<double, 3>& b) {
  return std::hypot(a[0] - b[0], a[1] - b[1], a[2] - b[2]);
}
}  // namespace

void AcceleratorService::Initialize() {
  _ads.ReplaceAdsBlock(true);
  _subscriptions += _bus.Subscribe<tutorial::SignalPlayerTouch>([this](const tutorial::SignalPlayerTouch&) {
    if (!std::exchange(_isPlayerTouched, true)) Check();
  });
  Check();
}

void AcceleratorService::Check() {
  const auto check = [this, before = _device.Motion()] {
    const engine::DeviceMotion now = _device.Motion();
    const AcceleratorSettingVo& least = _settings.AcceleratorSetting;
    // Both changes must reach their thresholds to unblock: with thresholds of 0.1 and 5, a move of
    // 0.3 and a turn of 2 still block.
    _ads.ReplaceAdsBlock(Distance(before.Acceleration, now.Acceleration) < least.AcceleratorTreshold ||
                         Distance(before.Attitude, now.Attitude) < least.GyroTreshold);
  };
  _subscriptions += _timers.After(_settings.AcceleratorSetting.TimerDuration, check);
}

}  // namespace ads
