/*
 * Turns an error signal into a message with a fitting button, and remembers its type so that the
 * button knows whether to open the application's page or restart the loading.
 */
#include "session/view/NotificationController.h"

#include "core/StringExtensions.h"
#include "ui/WindowSignals.h"

namespace session {

void NotificationController::Initialize() {
  _subscriptions += View.Ok.OnClick([this] { OnOk(); });
  _subscriptions += _bus.Subscribe<core::SignalError>(this, &NotificationController::OnError);
}

void NotificationController::OnError(const core::SignalError& signal) {
  // Nothing else helps then, whatever goes wrong in the meantime.
  if (_errorType == core::ErrorType::Update) return;
  // Kept for OnOk, which has no signal to look at when the button is pressed.
  _errorType = signal.Type;
  View.Message.Set(core::Format(_texts.Find(signal.MessageKey), signal.Arguments));
  if (signal.Type == core::ErrorType::Update) View.ButtonText.Set(_texts.Find("Ui.Button.Update"));
  if (signal.Type == core::ErrorType::Error) View.ButtonText.Set(_texts.Find("Ui.Button.Ok"));
}

void NotificationController::OnOk() {
  if (_errorType == core::ErrorType::Update) {
    // The window stays open here, so a player who comes back without the update still finds the
    // button.
    _device.OpenLink(_urls.ApplicationLink + settings::ApplicationIdentifier);
  } else if (_errorType == core::ErrorType::Error) {
    ui::BackWindow(_bus);
    _loading.Restart();
  }
}

}  // namespace session
