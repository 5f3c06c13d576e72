/*
 * Renews the price coefficient: a timer compares the network time with _nextUpdate and sends one
 * request once that has passed, and the reply sets the next deadline and updates the prices.
 * _isWaiting starts as true, so the timer asks nothing before the first reply.
 */
#include "features/economy/inside/NuvelCoefficientService.h"

namespace economy {

void NuvelCoefficientService::Initialize() {
  constexpr double CheckPeriod = 60;
  _subscriptions += _bus.Subscribe<SignalHardPriceReply>(this, &NuvelCoefficientService::OnReply);
  _subscriptions += _timers.Every(CheckPeriod, [this] { CheckExpiry(); });
}

void NuvelCoefficientService::OnReply(const SignalHardPriceReply& signal) {
  if (!signal.Value.status.IsSuccess()) return;
  const std::int64_t expiry = signal.Value.NuvelPriceLastUpdate + _settings.NuvelPriceUpdateFrequencyMs;
  // With an update at 1000 and a frequency of 500, a reply at 1200 sets 1500; one at 1600 moves
  // the old deadline on by the repeat delay.
  _nextUpdate =
      _time.NetworkTimeMM().Value() < expiry ? expiry : _nextUpdate + _settings.NuvelPriceUpdateRepeatDelayMs;
  _isWaiting = false;
  _prices.UpdateSettings(signal.Value.NuvelPriceCoefficient, _settings.RoundingAccuracy);
}

void NuvelCoefficientService::CheckExpiry() {
  if (_isWaiting || _time.NetworkTimeMM().Value() <= _nextUpdate) return;
  _isWaiting = true;
  _webSockets.GetHardPrice();
}

}  // namespace economy
