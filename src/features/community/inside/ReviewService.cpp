/*
 * Opens the rating window after a short delay, provided that enough hours have passed since the
 * stored time.
 */
#include "features/community/inside/ReviewService.h"

#include "core/PreferenceKeys.h"
#include "ui/WindowNames.h"
#include "ui/WindowSignals.h"

namespace community {

void ReviewService::StartReviewSuggestion() {
  constexpr double Hour = 3'600'000;  // milliseconds
  const std::int64_t last = _data.GetLong(core::PreferenceKeys::RateUs);
  // Both times are in milliseconds and the cooldown is in hours. With a cooldown of 48, a request
  // 24 hours after the last gives 24 < 48 and is dropped.
  if (static_cast<double>(_time.NetworkTimeMM().Value() - last) / Hour <
      _settings.GameSetting.RateUsCooldown) {
    return;
  }
  _delay =
      _timers.After(_gamePlay.DelayShowRateUs, [this] { ui::OpenWindow(_bus, ui::WindowNames::RATE_US); });
}

}  // namespace community
