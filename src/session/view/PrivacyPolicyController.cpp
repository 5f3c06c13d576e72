#include "session/view/PrivacyPolicyController.h"

#include "core/PreferenceKeys.h"
#include "ui/WindowSignals.h"

namespace session {

void PrivacyPolicyController::Initialize() {
  _subscriptions += View.OpenPrivacyPolicy.OnClick([this] { _device.OpenLink(_urls.PrivacyPolicy); });
  _subscriptions += View.AcceptPrivacyPolicy.OnClick([this] { OnAccept(); });
}

void PrivacyPolicyController::OnAccept() {
  _data.SetBool(core::PreferenceKeys::PrivacyPolicy, true);
  _data.Save();
  ui::BackWindow(_bus);
  // The home screen is built in one long frame, in which the window would hang half transparent.
  _subscriptions += _timers.After(0.15, [this] { _bus.Fire<core::SignalPrivacyPolicyAgreement>(); });
}

}  // namespace session
