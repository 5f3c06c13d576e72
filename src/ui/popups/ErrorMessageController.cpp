/*
 * Shows errors in one popup, each with an optional link and an optional action for the OK button.
 * An error is shown at once unless the popup is open but covered; then it waits in a queue. A
 * click on OK closes the popup, runs the action and shows the next error in the queue, oldest
 * first.
 */
#include "ui/popups/ErrorMessageController.h"

#include "core/StringExtensions.h"
#include "ui/Popups.h"
#include "ui/WindowSignals.h"

namespace ui {

void ErrorMessageWindow::AddControllers() { AddController<ErrorMessageController>(); }

void ErrorMessageController::Initialize() {
  _subscriptions += _bus.Subscribe<core::SignalError>(this, &ErrorMessageController::OnError);
  _subscriptions += View.Ok.OnClick([this] { OnOk(); });
  _subscriptions += View.UrlButton.OnClick([this] { _device.OpenLink(_url); });
}

void ErrorMessageController::OnError(const core::SignalError& signal) {
  if (!IsActive() && _windows.IsOpen(WindowNames::ERROR_MESSAGE)) {
    _unread.push_back(signal);  // another window covers the last one, which isn't read yet either
  } else {
    Show(signal);
  }
}

void ErrorMessageController::OnOk() {
  BackWindow(_bus);
  // Emptied before the call, so that an action that leads to a new error doesn't have that error's
  // action wiped out afterwards.
  if (const auto action = std::exchange(_onClickOk, nullptr)) action();
  if (_unread.empty()) return;
  // Taken out before pop_front destroys the element, as Show still needs it.
  const core::SignalError next = std::move(_unread.front());
  _unread.pop_front();
  Show(next);
}

void ErrorMessageController::Show(const core::SignalError& signal) {
  View.Message.Set(core::Format(_texts.Find(signal.MessageKey), signal.Arguments));
  // A default link stands in when there is none, so nothing of the previous error's link stays
  // behind.
  const core::ErrorMessageUrlVo url = signal.Url.value_or(core::ErrorMessageUrlVo{});
  _url = url.UrlLink;
  _onClickOk = signal.Action;
  View.UrlSignature.Set(url.UrlSignature);
  View.UrlText.Set(url.UrlText);
  View.UrlSignature.SetActive(signal.Url.has_value());
  View.UrlButton.SetActive(signal.Url.has_value());
  // One that is open already shows the new message.
  if (!IsActive()) OpenWindow<ErrorMessageWindow>(_bus);
}

}  // namespace ui
