/*
 * Asks for a rating; both answers close the window, and Accept starts the review first.
 */
#include "features/community/view/RateUsController.h"

#include "core/PreferenceKeys.h"
#include "ui/WindowSignals.h"

namespace community {

void RateUsController::Initialize() {
  SetPause(true);
  _subscriptions += View.ShowAgainToggle->Button.OnClick([this] { SetPause(!_wantsPause); });
  _subscriptions += View.Cancel.OnClick([this] { Answer(); });
  _subscriptions += View.Accept.OnClick([this] {
    _review.StartReview();
    Answer();
  });
}

void RateUsController::SetPause(bool isWanted) {
  _wantsPause = isWanted;
  View.ShowAgainToggle->SetStyle(_switches.Get(isWanted));
}

void RateUsController::Answer() {
  // With the pause off, a time saved earlier stays as it is.
  if (_wantsPause) {
    // The network time of the answer, not the end of the pause.
    _data.SetLong(core::PreferenceKeys::RateUs, _time.NetworkTimeMM().Value());
    _data.Save();
  }
  ui::BackWindow(_bus);
}

}  // namespace community
