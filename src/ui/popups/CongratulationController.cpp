/*
 * Fills the congratulation popup with a claimed reward and plays a sound when its window is shown;
 * opening the window is left to others.
 */
#include "ui/popups/CongratulationController.h"

#include "ui/Popups.h"

namespace ui {

void CongratulationWindow::AddControllers() { AddController<CongratulationController>(); }

void CongratulationController::Initialize() {
  _subscriptions += _bus.Subscribe<SignalRewardClaim>(this, &CongratulationController::OnRewardClaim);
  _subscriptions +=
      _bus.Subscribe<SignalShowWindow>(EWindowLayer::Local, this, &CongratulationController::OnShowWindow);
  _subscriptions += View.Close.OnClick([this] { BackWindow(_bus); });
}

void CongratulationController::OnRewardClaim(const SignalRewardClaim& signal) {
  View.RewardText.Set(signal.Text);
  View.RewardImage.Set(_icons.Get(signal.Image));
}

// Not in OnShow, which also runs when a popup above this one closes.
void CongratulationController::OnShowWindow(const SignalShowWindow& signal) {
  // The subscription is for a whole layer, so the window's type is checked. The cast gives nullptr
  // for a window of another type, which then stays silent.
  if (dynamic_cast<const CongratulationWindow*>(signal.Window)) _sounds.PlaySound("Reward");
}

}  // namespace ui
