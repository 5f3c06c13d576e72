#include "ui/popups/ErrorMessageController.h"

#include "core/StringExtensions.h"
#include "ui/Popups.h"
#include "ui/WindowSignals.h"

namespace ui {

void ErrorMessageWindow::AddControllers() { AddController<ErrorMessageController>(); }

void ErrorMessageController::Initialize() {
  _subscriptions += _bus.Subscribe<core::SignalError>(this, &ErrorMessageController::OnError);
  _subscriptions += View.Ok.OnClick([this] { BackWindow(_bus); });
}

void ErrorMessageController::OnError(const core::SignalError& signal) {
  View.Message.Set(core::Format(_texts.Find(signal.MessageKey), signal.Arguments));
  // One that is open already shows the new message.
  if (!IsActive()) OpenWindow<ErrorMessageWindow>(_bus);
}

}  // namespace ui
