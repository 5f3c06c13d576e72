#include "features/bonuses/inside/OfflineEarningManager.h"

#include "features/bonuses/BonusSignals.h"
#include "features/bonuses/inside/OfflineEarningService.h"
#include "features/bonuses/view/OfflineEarningsController.h"
#include "features/economy/EconomySignals.h"
#include "features/notifications/NotificationSignals.h"
#include "features/shop/ConfirmPurchaseWindow.h"
#include "ui/WindowSignals.h"

namespace bonuses {

void OfflineEarningManager::Initialize() {
  _offlineDate = _times.LoadTime();
  _formerOffer = _times.LoadOffer();
  _subscriptions += _bus.Subscribe<core::SignalApplicationPause>(this, &OfflineEarningManager::OnPause);
  _subscriptions += _bus.Subscribe<core::SignalApplicationRestart>(this, &OfflineEarningManager::PayAtOnce);
  _subscriptions +=
      _bus.Subscribe<SignalCalculateOfflineEarning>(this, &OfflineEarningManager::CalculateOfflineEarning);
  _subscriptions += _bus.Subscribe<economy::SignalDebitHardPlace>(this, &OfflineEarningManager::OnSold);
  _commands.CreateEntity().IsOfflineEarningCalculate(true);
}

void OfflineEarningManager::OnPause(const core::SignalApplicationPause& signal) {
  if (signal.IsPause) {
    // A player who leaves again before play went on has been away since the first time.
    if (std::exchange(_isAway, true)) return;
    _offlineDate = _time.NetworkTimeMM().Value();
    // A video sends the game to the background too.
    if (!_videos || !_videos->IsPlaying()) PayAtOnce();
    if (_workingUnits.WorkingUnitsAmount().Value > 0) {
      _bus.Fire(
          notifications::SignalOfflineEarningsAppNotification{_settings.OfflineEarningVo.MaxOfflineTime});
    }
    return;
  }
  // The end of a start comes here too. The start's own absence is another matter.
  if (std::exchange(_isAway, false) && !_isFighting) CalculateOfflineEarning();
}

void OfflineEarningManager::OnGameState(board::EGameState state) {
  _isFighting = state == board::EGameState::BossFight;
  if (!_isFighting) return;
  const core::BigInteger dropped = std::exchange(_offer, 0);
  _player.ReplaceTotalEarningSoftCurrency(_player.TotalEarningSoftCurrency().Value + dropped);
}

void OfflineEarningManager::PayAtOnce() {
  // During a tutorial nothing is saved: the offer would come again, and be paid twice.
  if (!_tutorials.IsTutorialActive()) ConfirmEarning(OfflineEarningType::None);
}

void OfflineEarningManager::CalculateOfflineEarning() {
  const std::int64_t left = std::exchange(_offlineDate, -1);
  if (left <= 0) return;
  const std::int64_t now = _time.NetworkTimeMM().Value();
  const OfflineEarningVo& settings = _settings.OfflineEarningVo;
  const std::int64_t seconds = std::min<std::int64_t>((now - left) / 1000, settings.MaxOfflineTime);
  core::BigInteger earned = std::exchange(_formerOffer, 0);
  if (seconds >= settings.MinOfflineTime) earned += _earnings.FastForward(seconds).Value;
  if (earned == 0) return;
  // What wasn't taken yet, because of a tutorial or a video, stays.
  _offer += earned;
  _offeredAt = now;
  Queue();
}

void OfflineEarningManager::Queue() {
  // It shows what was offered when it opened.
  if (std::exchange(_isOpened, false)) ui::CloseWindow<OfflineEarningsWindow>(_bus);
  if (std::exchange(_isQueued, true)) return;
  _popUps.AddPopUp({.FireData = [this](engine::SignalBus& bus) {
    _isQueued = false;
    if (!HasOffer()) return;
    _isOpened = true;
    ui::OpenWindow<OfflineEarningsWindow>(bus);
  }});
}

bool OfflineEarningManager::ConfirmEarning(OfflineEarningType type) {
  if (!HasOffer()) return false;
  const OfflineEarningVo& settings = _settings.OfflineEarningVo;
  const int factor = type == OfflineEarningType::Ads    ? settings.MultiplyAds
                     : type == OfflineEarningType::Hard ? settings.MultiplyHard
                                                        : 1;
  Pay(std::exchange(_offer, 0) * core::BigInteger(factor));
  _bus.Fire<SignalEarnOfflineEarnings>();
  if (std::exchange(_isOpened, false)) {
    ui::CloseWindow<shop::ConfirmPurchaseWindow>(_bus);
    ui::CloseWindow<OfflineEarningsWindow>(_bus);
  }
  _commands.CreateEntity().IsSaveGame(true);
  return true;
}

std::string OfflineEarningManager::Receipt() const {
  return _offer.ToString() + "@" + std::to_string(_offeredAt);
}

void OfflineEarningManager::OnSold(const economy::SignalDebitHardPlace& signal) {
  if (signal.Place != economy::HardPlace::OfflineEarning) return;
  if (signal.What == Receipt()) {
    ConfirmEarning(OfflineEarningType::Hard);
    _sounds.PlaySound("OfflineEarning");
    return;
  }
  // The plain amount was paid when the game was left, or comes with the next offer.
  const auto amount = core::BigInteger::Parse(signal.What.substr(0, signal.What.find('@')));
  if (!amount) throw std::invalid_argument("[OfflineEarningManager] Sold: " + signal.What);
  Pay(*amount * core::BigInteger(_settings.OfflineEarningVo.MultiplyHard - 1));
}

void OfflineEarningManager::Pay(const core::BigInteger& amount) {
  _bus.Fire(economy::SignalOfflineEarningClaimed{amount});
}

}  // namespace bonuses
