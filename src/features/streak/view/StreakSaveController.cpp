/*
 * Offers to buy the streak back or to give it up, and closes on the signal of the refusal, not on
 * the click itself.
 */
#include "features/streak/view/StreakSaveController.h"

#include "features/economy/Payment.h"

namespace streak {

void StreakSaveController::Initialize() {
  View.WarningFrame.SetHitTarget(true);
  View.WarningFrame.SetActive(false);
  _subscriptions += View.CloseButton.OnClick([this] { View.WarningFrame.SetActive(true); });
  _subscriptions += View.WarningCancelButton.OnClick([this] { View.WarningFrame.SetActive(false); });
  _subscriptions += View.WarningAcceptButton.OnClick([this] {
    View.WarningFrame.SetActive(false);
    _service.RefuseToSaveStreak();
  });
  _subscriptions += View.BuyButton.OnClick([this] { Buy(); });
  _subscriptions +=
      _bus.Subscribe<SignalOnRefuseToSaveStreak>([this] { ui::CloseWindow<StreakSaveWindow>(_bus); });
}

void StreakSaveController::InitializeStreak(DayStreakEntity& data) {
  View.Duration.Relink(data);
  View.StreakSavePrice.Set(data.SaveStreakPrice().Value.ToString());
}

void StreakSaveController::Buy() {
  // Clicks are dropped while the service waits, so that one purchase isn't asked for twice.
  if (_service.IsWaiting()) return;
  // The price is read again at the click and not taken from the text.
  if (economy::CheckBalance(_currencies, _bus, _streak.DataEntity()->SaveStreakPrice().Value)) {
    _service.SaveStreak();
  }
}

}  // namespace streak
