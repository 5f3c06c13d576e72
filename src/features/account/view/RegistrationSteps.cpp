/*
 * Connects the four registration pages to the registration service: email, confirmation code,
 * password and nickname. Typing goes to the service for validation, except for the code, and the
 * service answers with states and errors that the controller hands back to the page. The forward
 * button is enabled only in the page's ready state, and Enter obeys the same gate. Closing a page
 * first stops it listening to edits and then empties its fields, so the order inside each Close
 * matters. The code page also runs a countdown that holds back another letter.
 */
#include "features/account/view/RegistrationSteps.h"

#include "core/DateTimeHelper.h"
#include "features/account/AccountSignals.h"
#include "features/account/AccountWindows.h"
#include "ui/NotificationSignals.h"
#include "ui/WindowSignals.h"

namespace account {

namespace {

using enum ERegistrationStateType;
using Invalid = EValidationErrorType;

}  // namespace

AStepHandler::AStepHandler(const Page& page, RegistrationService& registration,
                           ui::IErrorMessageService& errors)
    : Registration(registration), _page(page), _errors(errors) {
  // GoForward is virtual, yet it is called only on a click, when the derived handler is complete,
  // so the override runs.
  Subscriptions += page.Forward.OnClick([this] { GoForward(); });
}

void AStepHandler::OnState(ERegistrationStateType state) {
  // On the email page the button is off in EmailWaiting, on in EmailSendWaiting and off again in
  // EmailSend, which keeps a second click from sending the same request twice.
  _page.Forward.SetInteractable(state == _page.Ready);
  if (state == _page.Ready) HideErrors();
}

void AStepHandler::OnEnter(ui::InputField& field) {
  Subscriptions += field.OnSubmit([this] {
    // Submitting a field does not go through the button, so the button's state has to be asked
    // here.
    if (_page.Forward.IsInteractable()) GoForward();
  });
}

void AStepHandler::OnEdit(ui::InputField& field, std::function<void()> edited) {
  Subscriptions += field.OnChange([this, edited = std::move(edited)](const std::string&) {
    // Tested at each change and not at subscription, since the page opens and closes many times
    // over one subscription.
    if (_isStepActive) edited();
  });
}

EmailStepHandler::EmailStepHandler(RegistrationView& view, RegistrationService& registration,
                                   ui::IErrorMessageService& errors, engine::SignalBus& bus,
                                   FirebaseGoogleAuthService& google, const settings::UrlSettings& urls,
                                   engine::IDevice& device)
    : AStepHandler(
          {view.emailStepView, view.emailStepView->nextStepButton, EmailWaiting, EmailSendWaiting, EmailSend},
          registration, errors),
      _view(*view.emailStepView) {
  // Only the email is validated while typing. The referral code is first judged by the server,
  // which may answer IncorrectReferralCode.
  OnEdit(_view.emailInputField, [this] { Registration.ValidateEmail(_view.emailInputField.Value()); });
  OnEnter(_view.emailInputField);
  OnEnter(_view.referralCodeInputField);
  // Hidden by hand at the start, because the toggle's handler runs only on a change.
  _view.referralCodeInputField.SetActive(false);
  Subscriptions += _view.referralCodeButton.OnChange(
      [this](bool isOpen) { _view.referralCodeInputField.SetActive(isOpen); });
  _view.googleSingUpButton.SetActive(google.IsSupported());
  Subscriptions += _view.googleSingUpButton.OnClick([&google] { google.SignIn(); });
  // The order matters: closing this window makes the controller reset the flow, and only then does
  // the log-in window open.
  Subscriptions += _view.logInLinkButton.OnClick([&bus] {
    ui::CloseWindow<RegistrationWindow>(bus);
    ui::OpenWindow<LoginWindow>(bus);
  });
  // The captured references lead to the objects themselves and not to the constructor's
  // parameters, so they hold after it returns, as long as the device and the settings live.
  Subscriptions += _view.privacyPolicyLinkButton.OnClick([&] { device.OpenLink(urls.PrivacyPolicy); });
  Subscriptions += _view.termOfUseLinkButton.OnClick([&] { device.OpenLink(urls.TermsOfUse); });
}

void EmailStepHandler::Close() {
  // Goes first: with the step inactive, emptying the field below does not start a validation of an
  // empty email.
  AStepHandler::Close();
  _view.emailInputField.Set("");
  HideErrors();
}

void EmailStepHandler::GoForward() {
  Registration.SendEmail(_view.emailInputField.Value(), _view.referralCodeInputField.Value());
}

void EmailStepHandler::OnValidationError(EValidationErrorType error) {
  // Any other value counts as nothing to complain about and takes the old message away.
  if (error == Invalid::IncorrectEmail) {
    ShowError(_view.errorEmailView, "Error.IncorrectEmail");
  } else {
    HideErrors();
  }
}

// Texts for refusals by the server. ValidationInvalid gets the same text as the local email check,
// and codes not listed fall back to the general text of the base.
const char* EmailStepHandler::ErrorKey(int errorCode) const {
  switch (errorCode) {
    case net::ErrorCode::ValidationInvalid:
      return "Error.IncorrectEmail";
    case net::ErrorCode::EmailIsAlreadyExist:
      return "Error.EmailAlreadyExists";
    case net::ErrorCode::IncorrectReferralCode:
      return "Error.IncorrectReferralCode";
    case net::ErrorCode::UserAttemptsExhausted:
      return "Error.TooManyLetters";
    default:
      return AStepHandler::ErrorKey(errorCode);
  }
}

RegistrationCodeStepHandler::RegistrationCodeStepHandler(
    RegistrationView& view, RegistrationService& registration, ui::IErrorMessageService& errors,
    engine::SignalBus& bus, engine::Timers& timers, core::ITimeProvider& time, net::IWebSockets& webSockets,
    const settings::GameSettingsDatabase& settings)
    : AStepHandler({view.registrationCodeStepView, view.registrationCodeStepView->confirmCodeButton,
                    RegistrationCodeWaiting, RegistrationCodeWaiting, RegistrationCodeSend},
                   registration, errors),
      _view(*view.registrationCodeStepView),
      _bus(bus),
      _timers(timers),
      _time(time),
      _webSockets(webSockets),
      _settings(settings) {
  // The code is not checked while it is typed. An edit only removes the message about the previous
  // attempt.
  OnEdit(_view.codeInputField, [this] { HideErrors(); });
  OnEnter(_view.codeInputField);
  Subscriptions += _view.sendAgainButton.OnClick([this] { SendAgain(); });
  // Every reply to a resend ends in one notification. An unexpected code is passed along as an
  // argument, so that the text can name it.
  Subscriptions +=
      _bus.Subscribe<SignalOnResendVerificationCode>([this](const SignalOnResendVerificationCode& signal) {
        if (signal.ErrorCode.IsSuccess()) {
          _bus.Fire(ui::SignalGameplayNotification{"Error.EmailNotVerified"});
        } else if (signal.ErrorCode == net::ErrorCode::UserAttemptsExhausted) {
          _bus.Fire(ui::SignalGameplayNotification{"Error.TooManyLetters"});
        } else {
          _bus.Fire(ui::SignalGameplayNotification{"Error.UnknownError", {signal.ErrorCode.ToString()}});
        }
      });
  // Reset comes before the flow is started again at the email. The state event that follows makes
  // the controller close this page and open the first one.
  Subscriptions += _view.changeEmailButton.OnClick([this] {
    Registration.Reset();
    Registration.EnterEmailWaiting();
  });
}

void RegistrationCodeStepHandler::Open() {
  AStepHandler::Open();
  // Read at every opening, as the player may have gone back and given another email.
  _view.emailText.Set(Registration.Email());
  // Coming to this page counts as a letter just sent, so the full wait starts at once.
  StartCountdown();
}

void RegistrationCodeStepHandler::Close() {
  AStepHandler::Close();
  _view.codeInputField.Set("");
  HideErrors();
  // Without this the timer would go on ticking for a page that is no longer open.
  _resendCodeTimer.End();
}

void RegistrationCodeStepHandler::GoForward() {
  Registration.SendRegistrationCode(_view.codeInputField.Value());
}

// The kind of error is ignored, as this page has a single message, the one for an empty field.
void RegistrationCodeStepHandler::OnValidationError(EValidationErrorType) {
  ShowError(_view.errorCodeView, "Error.EmptyField");
}

const char* RegistrationCodeStepHandler::ErrorKey(int errorCode) const {
  // Two server codes mean the same to the player and share one text.
  const bool isWrong =
      errorCode == net::ErrorCode::NotCorectCode || errorCode == net::ErrorCode::AuthInvalidConfirmationCode;
  return isWrong ? "Error.NotCorrectCode" : AStepHandler::ErrorKey(errorCode);
}

void RegistrationCodeStepHandler::SendAgain() {
  // QString lowers letters beyond ASCII as well, which a byte by byte conversion of UTF-8 would
  // not.
  _webSockets.ResendConfirmationMail(QString::fromStdString(Registration.Email()).toLower().toStdString());
  // Does not wait for the reply, so the button is blocked again right after the click, even if the
  // server then refuses.
  StartCountdown();
}

// Takes the present network time as the moment of the last letter and replaces any earlier timer.
void RegistrationCodeStepHandler::StartCountdown() {
  _lastLetter = _time.NetworkTimeS().Value();
  _resendCodeTimer = _timers.Every(1, [this] { ShowTimeLeft(); });
  // Shows the time at once instead of after the first tick. It follows the assignment above, so
  // that with no wait configured it can end the timer just created.
  ShowTimeLeft();
}

void RegistrationCodeStepHandler::ShowTimeLeft() {
  const std::int64_t now = _time.NetworkTimeS().Value();
  // With a wait of 60, a last letter at 100 and a clock set back to 40, the time left would be
  // 120. Lowering the mark to 40 keeps it at 60.
  _lastLetter = std::min(_lastLetter, now);  // clocks are set back
  // With a wait of 60 and 45 seconds gone, 15 are left.
  const std::int64_t left = _settings.GameSetting.EmailResendConfirmationCodeS - (now - _lastLetter);
  // Also true for negative values, when more than the whole wait has passed between two ticks.
  const bool isOver = left < 1;
  _view.timerText.Set(isOver ? ""
                             : core::DateTimeHelper::ToString(std::chrono::seconds(left),
                                                              core::DateTimeHelper::TimeColon_MM_SS));
  _view.sendAgainButton.SetInteractable(isOver);
  // The button stays enabled after the last tick, until StartCountdown runs again.
  if (isOver) _resendCodeTimer.End();
}

PasswordStepHandler::PasswordStepHandler(RegistrationView& view, RegistrationService& registration,
                                         ui::IErrorMessageService& errors,
                                         const AuthorizationSettingsDatabase& settings)
    : AStepHandler({view.passwordStepView, view.passwordStepView->sighUpButton, PasswordWaiting,
                    PasswordSendWaiting, PasswordSend},
                   registration, errors),
      _view(*view.passwordStepView),
      _settings(settings) {
  // Both fields share this check and always pass both values, so correcting either one can settle
  // a mismatch.
  const auto validate = [this] {
    Registration.ValidatePassword(_view.passwordInputField.Value(), _view.confirmPasswordInputField.Value());
  };
  OnEdit(_view.passwordInputField, validate);
  OnEdit(_view.confirmPasswordInputField, validate);
  // Enter works only in the second field, the last one to be filled in.
  OnEnter(_view.confirmPasswordInputField);
}

void PasswordStepHandler::Close() {
  // First again, so that emptying the two fields does not report a password that is too short.
  AStepHandler::Close();
  _view.passwordInputField.Set("");
  _view.confirmPasswordInputField.Set("");
  // The next visit starts with the passwords unreadable.
  _view.hidePasswordButton.Set(false);
  HideErrors();
}

// Each field has its own message, so both are taken away together.
void PasswordStepHandler::HideErrors() {
  _view.errorPasswordView.Label.SetActive(false);
  _view.errorConfirmPasswordView.Label.SetActive(false);
}

// Only the first field is sent. The second serves the comparison in ValidatePassword and goes no
// further.
void PasswordStepHandler::GoForward() { Registration.SendPassword(_view.passwordInputField.Value()); }

// Complaints about the password itself go under the first field, and a mismatch under the second.
// The limits are passed as the number for the text, so a minimum of 8 gives the argument 8.
void PasswordStepHandler::OnValidationError(EValidationErrorType error) {
  const AuthorizationSettingsVo& settings = _settings.AuthorizationSettings;
  switch (error) {
    case Invalid::ContainsWhitespace:
      return ShowError(_view.errorPasswordView, "Error.InputContainsWhitespace");
    case Invalid::InputContainsInvalidCharacters:
      return ShowError(_view.errorPasswordView, "Error.InputContainsInvalidCharacters");
    case Invalid::PasswordTooShort:
      return ShowError(_view.errorPasswordView, "Error.PasswordTooShort", settings.MinimumPasswordSize);
    case Invalid::PasswordTooLong:
      return ShowError(_view.errorPasswordView, "Error.PasswordTooLong", settings.MaximumPasswordSize);
    case Invalid::PasswordsDoNotMatch:
      // A mismatch replaces an earlier complaint about the first field, which would otherwise stay
      // beside the new one.
      HideErrors();
      // Nobody has to hear it before he has begun to type it again.
      if (_view.confirmPasswordInputField.Value().empty()) return;
      return ShowError(_view.errorConfirmPasswordView, "Error.PasswordsDoNotMatch");
    default:
      HideErrors();
  }
}

ChangeNickNameStepHandler::ChangeNickNameStepHandler(RegistrationView& view,
                                                     RegistrationService& registration,
                                                     ui::IErrorMessageService& errors,
                                                     const AuthorizationSettingsDatabase& settings)
    : AStepHandler({view.changeNickNameStepView, view.changeNickNameStepView->nextButton, NicknameWaiting,
                    NicknameSendWaiting, NicknameSend},
                   registration, errors),
      _view(*view.changeNickNameStepView),
      _settings(settings) {
  // Each edit is validated by the service, whose answer comes back through OnState or
  // OnValidationError.
  OnEdit(_view.nickNameInputField,
         [this] { Registration.ValidateNickName(_view.nickNameInputField.Value()); });
  OnEnter(_view.nickNameInputField);
}

void ChangeNickNameStepHandler::Close() {
  // As on the other pages, the step stops listening before its field is emptied.
  AStepHandler::Close();
  _view.nickNameInputField.Set("");
  HideErrors();
}

void ChangeNickNameStepHandler::GoForward() { Registration.SendNickname(_view.nickNameInputField.Value()); }

void ChangeNickNameStepHandler::OnValidationError(EValidationErrorType error) {
  // Read when an error comes and not kept from the constructor, so the text names the limits that
  // hold now.
  const AuthorizationSettingsVo& settings = _settings.AuthorizationSettings;
  switch (error) {
    case Invalid::NickCantContainSpaces:
      return ShowError(_view.errorNickNameView, "Error.NickCantContainSpaces");
    case Invalid::InvalidNick:
      return ShowError(_view.errorNickNameView, "Error.InvalidNick");
    case Invalid::NickTooShort:
      return ShowError(_view.errorNickNameView, "Error.NickTooShort", settings.MinimumNickSize);
    case Invalid::NickTooLong:
      return ShowError(_view.errorNickNameView, "Error.NickTooLong", settings.MaximumNickSize);
    // Values that belong to other pages, or that report no error, clear the message.
    default:
      HideErrors();
  }
}

// A name that is taken, or changed too soon, is known only to the server, so these texts appear as
// notifications and not under the field.
const char* ChangeNickNameStepHandler::ErrorKey(int errorCode) const {
  switch (errorCode) {
    case net::ErrorCode::NickNameChangeCooldownIsNotExpired:
      return "Error.NickNameChangeCooldownIsNotExpired";
    case net::ErrorCode::NickAlreadyExists:
      return "Error.NickAlreadyExists";
    default:
      return AStepHandler::ErrorKey(errorCode);
  }
}

}  // namespace account
