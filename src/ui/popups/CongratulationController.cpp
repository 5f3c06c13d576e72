#include "ui/popups/CongratulationController.h"

#include "ui/Popups.h"
#include "ui/WindowSignals.h"

namespace ui {

void CongratulationWindow::AddControllers() { AddController<CongratulationController>(); }

void CongratulationController::Initialize() {
  _subscriptions += _bus.Subscribe<SignalRewardClaim>(this, &CongratulationController::OnRewardClaim);
  _subscriptions += View.Close.OnClick([this] { BackWindow(_bus); });
}

void CongratulationController::OnRewardClaim(const SignalRewardClaim& signal) {
  View.RewardImage.Set(signal.Image);
  View.RewardText.Set(signal.Text);
}

}  // namespace ui
