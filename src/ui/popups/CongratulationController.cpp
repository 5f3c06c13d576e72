#include "ui/popups/CongratulationController.h"

#include "ui/Popups.h"
#include "ui/WindowSignals.h"

namespace ui {

void CongratulationWindow::AddControllers() { AddController<CongratulationController>(); }

CongratulationController::CongratulationController(CongratulationView& view, engine::SignalBus& bus)
    : UiController(view) {
  _subscriptions += bus.Subscribe<SignalRewardClaim>(this, &CongratulationController::OnRewardClaim);
  _subscriptions += View.Close.OnClick([&bus] { BackWindow(bus); });
}

void CongratulationController::OnRewardClaim(const SignalRewardClaim& signal) {
  View.RewardImage.Set(signal.Image);
  View.RewardText.Set(signal.Text);
}

}  // namespace ui
