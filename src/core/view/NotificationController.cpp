/*
 * Shows an error signal as a message with one button, whose effect depends on the type of the
 * latest error.
 */
#include "core/view/NotificationController.h"

#include "core/StringExtensions.h"
#include "ui/WindowSignals.h"

namespace core {

void NotificationController::Initialize() {
  _subscriptions += View.Ok.OnClick([this] { OnOk(); });
  _subscriptions += _bus.Subscribe<SignalError>(this, &NotificationController::OnError);
}

void NotificationController::OnError(const SignalError& signal) {
  // Kept because the click comes later, when the signal is no longer at hand.
  _errorType = signal.Type;
  View.Message.Set(Format(_texts.Find(signal.MessageKey), signal.Arguments));
  if (signal.Type == ErrorType::Update) View.ButtonText.Set(_texts.Find("Ui.Button.Update"));
  if (signal.Type == ErrorType::Error) View.ButtonText.Set(_texts.Find("Ui.Button.Ok"));
}

void NotificationController::OnOk() {
  if (_errorType == ErrorType::Update) {
    // The window isn't closed here, unlike below, where it goes before the restart.
    _device.OpenLink(_urls.ApplicationLink + settings::ApplicationIdentifier);
  } else if (_errorType == ErrorType::Error) {
    ui::BackWindow(_bus);
    _loading.Restart();
  }
}

}  // namespace core
