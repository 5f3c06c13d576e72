// The pages of the registration window, one for each step of the flow.
#pragma once

#include "core/ITimeProvider.h"
#include "engine/IDevice.h"
#include "features/account/inside/FirebaseGoogleAuthService.h"
#include "features/account/inside/RegistrationFlow.h"
#include "settings/GameSettingsDatabase.h"
#include "settings/UrlSettings.h"
#include "ui/ErrorMessageService.h"
#include "ui/UiCollections.h"

namespace account {

// First page. The referral field is optional and its value is sent along with the email.
class EmailStepView : public ui::UiView {
 public:
  using UiView::UiView;
  ui::Button googleSingUpButton{this, "googleSingUpButton"};
  ui::InputField emailInputField{this, "emailInputField"};
  ui::ErrorInputFieldPlace errorEmailView{this, "errorEmailView"};
  ui::Toggle referralCodeButton{this, "referralCodeButton"};  // on while there is a field for the code
  ui::InputField referralCodeInputField{this, "referralCodeInputField"};
  ui::Button nextStepButton{this, "nextStepButton"};
  ui::Button logInLinkButton{this, "logInLinkButton"};
  ui::Button privacyPolicyLinkButton{this, "privacyPolicyLinkButton"};
  ui::Button termOfUseLinkButton{this, "termOfUseLinkButton"};
};

// Second page. It has no field for the email, only a text that shows where the letter went.
class RegistrationCodeStepView : public ui::UiView {
 public:
  using UiView::UiView;
  ui::Text emailText{this, "emailText"};
  ui::InputField codeInputField{this, "codeInputField"};
  ui::ErrorInputFieldPlace errorCodeView{this, "errorCodeView"};
  ui::Button confirmCodeButton{this, "confirmCodeButton"};
  ui::Button sendAgainButton{this, "sendAgainButton"};
  // Empty once another letter may be asked for, otherwise the time left.
  ui::Text timerText{this, "timerText"};
  ui::Button changeEmailButton{this, "changeEmailButton"};
};

// Third page. Each of its two fields has its own place for an error.
class PasswordStepView : public ui::UiView {
 public:
  using UiView::UiView;
  ui::InputField passwordInputField{this, "passwordInputField"};
  ui::ErrorInputFieldPlace errorPasswordView{this, "errorPasswordView"};
  ui::InputField confirmPasswordInputField{this, "confirmPasswordInputField"};
  ui::ErrorInputFieldPlace errorConfirmPasswordView{this, "errorConfirmPasswordView"};
  ui::Toggle hidePasswordButton{this, "hidePasswordButton"};  // on while both can be read
  ui::Toggle adviceButton{this, "adviceButton"};              // on while the advice is open
  ui::Button sighUpButton{this, "sighUpButton"};
};

class ChangeNickNameStepView : public ui::UiView {
 public:
  using UiView::UiView;
  ui::InputField nickNameInputField{this, "nickNameInputField"};
  ui::ErrorInputFieldPlace errorNickNameView{this, "errorNickNameView"};
  ui::Button nextButton{this, "nextButton"};
};

// Holds all four pages at once, of which the controller shows one at a time. The back button lies
// outside them and so serves every page.
class RegistrationView : public ui::UiView {
 public:
  using UiView::UiView;
  ui::Nested<EmailStepView> emailStepView{this, "emailStepView"};
  ui::Nested<RegistrationCodeStepView> registrationCodeStepView{this, "registrationCodeStepView"};
  ui::Nested<PasswordStepView> passwordStepView{this, "passwordStepView"};
  ui::Nested<ChangeNickNameStepView> changeNickNameStepView{this, "changeNickNameStepView"};
  ui::Button backButton{this, "backButton"};
};

// Passes on to the flow what the player does on one page, and shows what the flow answers.
class AStepHandler {
 public:
  virtual ~AStepHandler() = default;

  // Both ends belong to the range, so the states of one page must stand together in the enum. A
  // state placed between EmailWaiting and EmailSend would become part of the email page.
  bool Has(ERegistrationStateType state) const { return state >= _page.First && state <= _page.Last; }
  // Kept apart from Open and Close, so a step can be closed while its page is still visible.
  void SetShown(bool isShown) { _page.Place.SetActive(isShown); }

  // The flow has come to this page, or has left it.
  virtual void Open() { _isStepActive = true; }
  // An override has to call this before it empties its fields, or OnEdit would pass the emptying
  // on as typing.
  virtual void Close() { _isStepActive = false; }
  // Called for each state within the page's range, after Open when the page is new.
  void OnState(ERegistrationStateType state);
  virtual void OnValidationError(EValidationErrorType error) = 0;
  // What to say when the server has refused.
  virtual const char* ErrorKey(int) const { return "Error.UnknownError"; }

 protected:
  // What sets one page apart from another for the shared code. The references point into the view,
  // which has to outlive the handler.
  struct Page {
    ui::Node& Place;
    ui::Button& Forward;
    // May equal Ready, as on the code page, where no validation comes before sending.
    ERegistrationStateType First;
    ERegistrationStateType Ready;  // Forward works only in this state
    ERegistrationStateType Last;
  };
  AStepHandler(const Page& page, RegistrationService& registration, ui::IErrorMessageService& errors);

  // Called by the forward button and by Enter, in both cases only while the button is enabled.
  virtual void GoForward() = 0;
  // Called on reaching the ready state, so a message does not outlive the input that caused it.
  virtual void HideErrors() = 0;
  // Enter in this field goes forward too.
  void OnEnter(ui::InputField& field);
  // The flow hears of it only while it is on this page: emptying a field is no typing.
  void OnEdit(ui::InputField& field, std::function<void()> edited);
  // The argument is for texts with a number in them, such as a minimum length. It stays 0 for the
  // others.
  void ShowError(ui::ErrorInputFieldPlace& place, const char* key, int argument = 0) {
    _errors.ShowErrorMessage(key, place.Label, argument);
  }

  // One service for all the steps. This is how the code page can read the email that was given on
  // the page before.
  RegistrationService& Registration;
  engine::Subscriptions Subscriptions;

 private:
  const Page _page;
  ui::IErrorMessageService& _errors;
  // False until the first Open, so changes to fields before that do not reach the flow.
  bool _isStepActive = false;
};

// Besides the email it offers two ways out of the flow: signing in with Google and the window for
// logging in.
class EmailStepHandler : public AStepHandler {
 public:
  EmailStepHandler(RegistrationView& view, RegistrationService& registration,
                   ui::IErrorMessageService& errors, engine::SignalBus& bus,
                   FirebaseGoogleAuthService& google, const settings::UrlSettings& urls,
                   engine::IDevice& device);

  void Close() override;
  void OnValidationError(EValidationErrorType error) override;
  const char* ErrorKey(int errorCode) const override;

 private:
  void GoForward() override;
  void HideErrors() override { _view.errorEmailView.Label.SetActive(false); }

  EmailStepView& _view;
};

// The only step with a clock: it adds a countdown to Open and ends it in Close.
class RegistrationCodeStepHandler : public AStepHandler {
 public:
  RegistrationCodeStepHandler(RegistrationView& view, RegistrationService& registration,
                              ui::IErrorMessageService& errors, engine::SignalBus& bus,
                              engine::Timers& timers, core::ITimeProvider& time, net::IWebSockets& webSockets,
                              const settings::GameSettingsDatabase& settings);

  void Open() override;
  void Close() override;
  void OnValidationError(EValidationErrorType error) override;
  const char* ErrorKey(int errorCode) const override;

 private:
  void GoForward() override;
  void HideErrors() override { _view.errorCodeView.Label.SetActive(false); }
  // Asks for a letter to the email held by the service and starts the wait over.
  void SendAgain();
  void StartCountdown();
  // Runs on each tick and once directly from StartCountdown. It sets both the text and the button,
  // so the two agree.
  void ShowTimeLeft();

  RegistrationCodeStepView& _view;
  engine::SignalBus& _bus;
  engine::Timers& _timers;
  core::ITimeProvider& _time;
  net::IWebSockets& _webSockets;
  const settings::GameSettingsDatabase& _settings;
  // The 0 is never used for a countdown, as StartCountdown sets the time before it is read.
  std::int64_t _lastLetter = 0;  // by the server's clock, which goes on while the player reads it
  // Ended when the wait is over or the page closes, whichever comes first.
  engine::Subscription _resendCodeTimer;
};

// Does not override ErrorKey, so each refusal by the server gives the general text of the base.
class PasswordStepHandler : public AStepHandler {
 public:
  PasswordStepHandler(RegistrationView& view, RegistrationService& registration,
                      ui::IErrorMessageService& errors, const AuthorizationSettingsDatabase& settings);

  void Close() override;
  void OnValidationError(EValidationErrorType error) override;

 private:
  void GoForward() override;
  void HideErrors() override;

  PasswordStepView& _view;
  // Supplies the size limits named in the error texts. The check itself is made by the service.
  const AuthorizationSettingsDatabase& _settings;
};

// Like the password step it checks while the player types, but it also has its own texts for
// refusals by the server.
class ChangeNickNameStepHandler : public AStepHandler {
 public:
  ChangeNickNameStepHandler(RegistrationView& view, RegistrationService& registration,
                            ui::IErrorMessageService& errors, const AuthorizationSettingsDatabase& settings);

  void Close() override;
  void OnValidationError(EValidationErrorType error) override;
  const char* ErrorKey(int errorCode) const override;

 private:
  void GoForward() override;
  void HideErrors() override { _view.errorNickNameView.Label.SetActive(false); }

  ChangeNickNameStepView& _view;
  const AuthorizationSettingsDatabase& _settings;
};

}  // namespace account
