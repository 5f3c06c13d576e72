/*
 * Adds the controller to the offer window and connects its four buttons: two deal with windows,
 * two open links from the URL settings.
 */
#include "features/account/view/AuthorizationOfferController.h"

#include "features/account/AccountWindows.h"
#include "ui/WindowSignals.h"

namespace account {

void AuthorizationOfferWindow::AddControllers() { AddController<AuthorizationOfferController>(); }

void AuthorizationOfferController::Initialize() {
  _subscriptions += View.Close.OnClick([this] { ui::BackWindow(_bus); });
  _subscriptions += View.Register.OnClick([this] {
    // Takes no window as an argument, so it has to come before the new one opens.
    ui::BackWindow(_bus);
    ui::OpenWindow<RegistrationWindow>(_bus);
  });
  _subscriptions += View.Quel.OnClick([this] { _device.OpenLink(_urls.QuelURL); });
  _subscriptions += View.VoKex.OnClick([this] { _device.OpenLink(_urls.VoKexURL); });
}

}  // namespace account
