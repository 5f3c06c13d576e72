/*
 * Asks the player before a craft is done. An alert goes through the hard currency service, whose
 * callback shows the window; OK closes it and runs the alert's callback, while a tap beside it
 * only closes it.
 */
#include "features/bingo/view/ConfirmCraftController.h"

#include "ui/WindowSignals.h"

namespace bingo {

void ConfirmCraftController::Initialize() {
  _subscriptions += _bus.Subscribe<SignalConfirmCraftAlert>([this](const SignalConfirmCraftAlert& alert) {
    // The alert is captured as a copy, since this may run after the signal is gone.
    _hardCurrency.UseHardCurrency([this, alert] { Show(alert); });
  });
  _subscriptions += View.OkButton.OnClick([this] { OnOk(); });
  _subscriptions += View.Beside.OnClick([this] {
    if (!_pause.IsActive()) ui::BackWindow(_bus);
  });
}

void ConfirmCraftController::Show(const SignalConfirmCraftAlert& alert) {
  _callback = alert.SuccessCallback;
  const engine::Decimal reward = alert.IsJackpot ? _prices.RoundValue(alert.JackpotHardReward)
                                                 : _prices.GetCalculatedValue(alert.HardReward);
  View.RewardAmountText.Set(reward.ToString());
  View.DescriptionText.Set(_texts.Find(alert.DescriptionKey));
  ui::OpenWindow<ConfirmCraftWindow>(_bus);
  // Whoever taps the line's button twice doesn't mean to close this.
  constexpr double Pause = 0.5;
  _pause = _timers.After(Pause, [] {});
}

void ConfirmCraftController::OnOk() {
  ui::BackWindow(_bus);
  // Emptied before the call, so a second tap on OK finds nothing to run.
  if (const auto callback = std::exchange(_callback, nullptr)) callback();
}

}  // namespace bingo
