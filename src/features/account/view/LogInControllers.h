/*
 * Declares the screens for logging in and for asking for a new password, each as a view that holds
 * the widgets and a controller that ties them to a flow. A view gives every widget a pointer to
 * itself and a name, so the widgets live and die with it. A controller is handed its view, the
 * signal bus, the service of its flow and the source of that flow's events, and keeps them all by
 * reference. Player input and flow events meet in the controller, which has a handler for the
 * start of a state. The two controllers share no state with each other.
 */
#pragma once

#include "core/IGameRestart.h"
#include "engine/IDevice.h"
#include "features/account/AccountSignals.h"
#include "features/account/inside/FirebaseGoogleAuthService.h"
#include "features/account/inside/LogInFlows.h"
#include "net/IAnalyticsWrapper.h"
#include "settings/UrlSettings.h"
#include "ui/ErrorMessageService.h"
#include "ui/UiController.h"

namespace account {

// The string given to a widget is the same as its member name, so renaming one calls for a look at
// the other.
class LogInView : public ui::UiView {
 public:
  using UiView::UiView;
  ui::InputField emailInputField{this, "emailInputField"};
  ui::ErrorInputFieldPlace errorEmailView{this, "errorEmailView"};
  ui::InputField passwordInputField{this, "passwordInputField"};
  ui::ErrorInputFieldPlace errorPasswordView{this, "errorPasswordView"};
  ui::Toggle hidePasswordButton{this, "hidePasswordButton"};  // on while the password can be read
  ui::Button googleLogInButton{this, "googleLogInButton"};
  ui::Button forgotPasswordLinkButton{this, "forgotPasswordLinkButton"};
  ui::Button logInButton{this, "logInButton"};
  ui::Button createAccountLinkButton{this, "createAccountLinkButton"};
  ui::Button privacyPolicyLinkButton{this, "privacyPolicyLinkButton"};
  ui::Button termOfUseLinkButton{this, "termOfUseLinkButton"};
  ui::Button backButton{this, "backButton"};
  ui::Object waitingView{this, "waitingView"};
};

class LogInController : public ui::UiController<LogInView>, public engine::IInitializable {
 public:
  // Nothing is subscribed here, only references are bound, so whatever is passed in has to outlive
  // the controller.
  LogInController(LogInView& view, engine::SignalBus& bus, LogInService& logIn, LogInEventService& events,
                  ui::IErrorMessageService& errors, FirebaseGoogleAuthService& google,
                  core::IGameRestart& game, net::IAnalyticsWrapper& analytics,
                  const settings::UrlSettings& urls, engine::IDevice& device)
      : UiController(view),
        _bus(bus),
        _logIn(logIn),
        _events(events),
        _errors(errors),
        _google(google),
        _game(game),
        _analytics(analytics),
        _urls(urls),
        _device(device) {}

  void Initialize() override;

 protected:
  void OnShow() override;

 private:
  void Validate();
  void OnStateStart(ELogInStateType state);
  void OnValidationError(EValidationErrorType error);
  void OnLogin(const SignalOnLogin& signal);
  void HideErrors();

  engine::SignalBus& _bus;
  LogInService& _logIn;
  LogInEventService& _events;
  ui::IErrorMessageService& _errors;
  FirebaseGoogleAuthService& _google;
  core::IGameRestart& _game;
  net::IAnalyticsWrapper& _analytics;
  const settings::UrlSettings& _urls;
  engine::IDevice& _device;
  // Declared last and so destroyed first, before the rest of the controller goes.
  engine::Subscriptions _subscriptions;
};

class ForgotPasswordView : public ui::UiView {
 public:
  using UiView::UiView;
  // This name and two more are also used in LogInView. They stay apart because each widget is
  // given its own view as owner.
  ui::InputField emailInputField{this, "emailInputField"};
  ui::ErrorInputFieldPlace errorEmailView{this, "errorEmailView"};
  ui::Button sendLetterButton{this, "sendLetterButton"};
  ui::Button backButton{this, "backButton"};
};

class ForgotPasswordController : public ui::UiController<ForgotPasswordView>, public engine::IInitializable {
 public:
  // Takes only what its own flow needs. As above, the arguments are kept by reference and must
  // live longer than the controller.
  ForgotPasswordController(ForgotPasswordView& view, engine::SignalBus& bus, ForgotPasswordService& service,
                           ForgotPasswordEventService& events, ui::IErrorMessageService& errors)
      : UiController(view), _bus(bus), _service(service), _events(events), _errors(errors) {}

  void Initialize() override;

 protected:
  void OnShow() override;

 private:
  void OnStateStart(EForgotPasswordStateType state);

  engine::SignalBus& _bus;
  ForgotPasswordService& _service;
  ForgotPasswordEventService& _events;
  ui::IErrorMessageService& _errors;
  engine::Subscriptions _subscriptions;
};

}  // namespace account
