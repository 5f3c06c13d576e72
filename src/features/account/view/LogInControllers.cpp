/*
 * Connects the log-in window and the forgotten-password window to their state machines. Typing
 * sends the input to validation, the state that starts next decides whether the button is enabled,
 * and the button sends the input on. Errors come back in two ways: a wrong input is marked at its
 * field, a failed request is told by a notification while the window shows. Closing a window
 * resets its machine, because OnShow starts the flow only from Default.
 */
#include "features/account/view/LogInControllers.h"

#include "features/account/AccountWindows.h"
#include "ui/NotificationSignals.h"
#include "ui/PopupSignals.h"
#include "ui/WindowSignals.h"

namespace account {

namespace {

using Invalid = EValidationErrorType;

const char* LogInErrorKey(int errorCode) {
  switch (errorCode) {
    case net::ErrorCode::UserNotFound:
      return "Error.UserNotFound";
    case net::ErrorCode::ValidationInvalid:
      return "Error.InvalidEmailOrPassword";
    case net::ErrorCode::InvalidPassword:
      return "Error.InvalidPassword";
    case net::ErrorCode::UserAttemptsExhausted:
      return "Error.LoginAttemptsExhausted";
    default:
      return "Error.UnknownError";
  }
}

// Kept apart from LogInErrorKey because one code needs another text here: UserAttemptsExhausted is
// about letters asked for, not about log-ins tried.
const char* LetterErrorKey(int errorCode) {
  switch (errorCode) {
    case net::ErrorCode::UserNotFound:
      return "Error.UserNotFound";
    case net::ErrorCode::UserAttemptsExhausted:
      return "Error.TooManyLetters";
    default:
      return "Error.UnknownError";
  }
}

}  // namespace

void LoginWindow::AddControllers() { AddController<LogInController>(); }
void ForgotPasswordWindow::AddControllers() { AddController<ForgotPasswordController>(); }

void LogInController::Initialize() {
  _subscriptions += _bus.Subscribe<SignalOnLogin>(this, &LogInController::OnLogin);
  _subscriptions +=
      _bus.Subscribe<ui::SignalCloseWindow>(ui::EWindowLayer::Local, [this](const auto& signal) {
        // The signal isn't bound to one window, so the closing one has to be told by its type.
        if (!dynamic_cast<const LoginWindow*>(signal.Window)) return;
        // Somebody else may open it next.
        View.passwordInputField.Set("");
        View.hidePasswordButton.Set(false);
        // Comes after the field is cleared: clearing may run Validate by way of OnChange, and that
        // would take the flow out of Default again.
        _logIn.Reset();
      });
  _subscriptions += _events.OnStateStart.Add([this](const auto& event) {
    // A state can be left before this handler hears that it started. Such an event is skipped, so
    // the button isn't set for a state that is already over.
    if (event.Type == _logIn.CurrentState()) OnStateStart(event.Type);
  });
  _subscriptions +=
      _events.OnStateValidationError.Add([this](const auto& error) { OnValidationError(error.ErrorType); });
  _subscriptions += _events.OnStateError.Add([this](const auto& error) {
    if (View.IsShow()) _bus.Fire(ui::SignalGameplayNotification{LogInErrorKey(error.ErrorCode)});
  });

  const auto logIn = [this] {
    _logIn.SendLogIn(View.emailInputField.Value(), View.passwordInputField.Value());
  };
  _subscriptions += View.emailInputField.OnChange([this](const std::string&) { Validate(); });
  _subscriptions += View.passwordInputField.OnChange([this](const std::string&) { Validate(); });
  _subscriptions += View.passwordInputField.OnSubmit([this, logIn] {
    // A submit obeys the button, so input that hasn't passed validation isn't sent this way
    // either.
    if (View.logInButton.IsInteractable()) logIn();
  });
  _subscriptions += View.logInButton.OnClick(logIn);
  View.googleLogInButton.SetActive(_google.IsSupported());
  _subscriptions += View.googleLogInButton.OnClick([this] { _google.SignIn(); });
  _subscriptions +=
      View.forgotPasswordLinkButton.OnClick([this] { ui::OpenWindow<ForgotPasswordWindow>(_bus); });
  _subscriptions += View.createAccountLinkButton.OnClick([this] {
    // Has to act before the registration window opens, as it isn't told which window to leave.
    ui::BackWindow(_bus);
    ui::OpenWindow<RegistrationWindow>(_bus);
  });
  _subscriptions += View.privacyPolicyLinkButton.OnClick([this] { _device.OpenLink(_urls.PrivacyPolicy); });
  _subscriptions += View.termOfUseLinkButton.OnClick([this] { _device.OpenLink(_urls.TermsOfUse); });
  _subscriptions += View.backButton.OnClick([this] { ui::BackWindow(_bus); });
}

void LogInController::OnShow() {
  // A flow that is already under way is left as it is.
  if (_logIn.CurrentState() != ELogInStateType::Default) return;
  _logIn.EnterLogInWaiting();
  Validate();  // the address is still there
}

// Hands over both fields together, so a change in either one has the pair judged again.
void LogInController::Validate() {
  _logIn.ValidateLogIn(View.emailInputField.Value(), View.passwordInputField.Value());
}

// The button is on in LogInSendWaiting alone. It goes off as soon as LogInSend starts, so the same
// log-in can't be sent twice while the waiting view shows.
void LogInController::OnStateStart(ELogInStateType state) {
  const bool isReady = state == ELogInStateType::LogInSendWaiting;
  View.logInButton.SetInteractable(isReady);
  View.waitingView.SetActive(state == ELogInStateType::LogInSend);
  if (isReady) HideErrors();
}

void LogInController::HideErrors() {
  View.errorEmailView.Label.SetActive(false);
  View.errorPasswordView.Label.SetActive(false);
}

// Both labels are hidden first, so at most one error shows. Errors other than these two leave both
// hidden.
void LogInController::OnValidationError(EValidationErrorType error) {
  HideErrors();
  if (error == Invalid::IncorrectEmail) {
    _errors.ShowErrorMessage("Error.IncorrectEmail", View.errorEmailView.Label, 0);
  } else if (error == Invalid::ContainsWhitespace) {
    _errors.ShowErrorMessage("Error.InputContainsWhitespace", View.errorPasswordView.Label, 0);
  }
}

// Also when the window is closed, and after a log-in with Google.
void LogInController::OnLogin(const SignalOnLogin& signal) {
  // A refusal just ends the waiting here; the text for it is chosen in the OnStateError handler.
  if (!signal.Value.status.IsSuccess()) {
    _bus.Fire<ui::SignalCloseWaiting>();
    return;
  }
  _analytics.Event(net::EventKey::UserLogin, {{"logintype", "false"}});
  // Comes last, so the event has been handed over before the restart begins.
  _game.Restart();
}

void ForgotPasswordController::Initialize() {
  _subscriptions +=
      _bus.Subscribe<ui::SignalCloseWindow>(ui::EWindowLayer::Local, [this](const auto& signal) {
        if (dynamic_cast<const ForgotPasswordWindow*>(signal.Window)) _service.Reset();
      });
  _subscriptions += _events.OnStateStart.Add([this](const auto& event) {
    if (event.Type == _service.CurrentState()) OnStateStart(event.Type);
  });
  _subscriptions += _events.OnStateValidationError.Add([this](const auto& error) {
    // Hidden before the check, so a message about an earlier address doesn't stay when the new
    // fault is of another kind.
    View.errorEmailView.Label.SetActive(false);
    if (error.ErrorType != Invalid::IncorrectEmail) return;
    _errors.ShowErrorMessage("Error.IncorrectEmail", View.errorEmailView.Label, 0);
  });
  _subscriptions += _events.OnStateError.Add([this](const auto& error) {
    if (View.IsShow()) _bus.Fire(ui::SignalGameplayNotification{LetterErrorKey(error.ErrorCode)});
  });

  const auto send = [this] { _service.SendEmail(View.emailInputField.Value()); };
  _subscriptions += View.emailInputField.OnChange([this](const std::string& email) {
    // OnStateStart empties the field in Finished, which may come back here as a change. Without
    // this check the empty address would be validated and the finished flow would be set going
    // again.
    if (_service.CurrentState() != EForgotPasswordStateType::Finished) _service.ValidateEmail(email);
  });
  _subscriptions += View.emailInputField.OnSubmit([this, send] {
    if (View.sendLetterButton.IsInteractable()) send();
  });
  _subscriptions += View.sendLetterButton.OnClick(send);
  _subscriptions += View.backButton.OnClick([this] { ui::BackWindow(_bus); });
}

void ForgotPasswordController::OnShow() {
  if (_service.CurrentState() != EForgotPasswordStateType::Default) return;
  _service.EnterEmailWaiting();
  // The field keeps an address from a visit that wasn't finished, so it is validated at once and
  // the button can be on without any typing.
  _service.ValidateEmail(View.emailInputField.Value());
}

void ForgotPasswordController::OnStateStart(EForgotPasswordStateType state) {
  const bool isReady = state == EForgotPasswordStateType::EmailSendWaiting;
  View.sendLetterButton.SetInteractable(isReady);
  if (isReady) View.errorEmailView.Label.SetActive(false);
  // The rest is for the end of the flow. Closing the window leads to Reset through the handler in
  // Initialize, so the next OnShow can start from Default.
  if (state != EForgotPasswordStateType::Finished) return;
  View.emailInputField.Set("");
  ui::CloseWindow<ForgotPasswordWindow>(_bus);
}

}  // namespace account
