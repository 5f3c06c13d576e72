/*
 * Registers the account feature in two scopes: one for what outlives a scene, one for the game
 * with its settings, services, flows, windows and screens. The order of the lines in the game
 * scope matters, because the event services and states have to be set up before the controllers
 * that show their errors.
 */
#include "features/account/AccountBindings.h"

#include "features/account/AccountWindows.h"
#include "features/account/inside/AuthorizationConfigurator.h"
#include "features/account/inside/LogInFlows.h"
#include "features/account/inside/LogOutService.h"
#include "features/account/inside/RegistrationFlow.h"
#include "features/account/view/AuthorizationOfferController.h"
#include "features/account/view/ChangeNicknameController.h"
#include "features/account/view/LetterController.h"
#include "features/account/view/LogInControllers.h"
#include "features/account/view/RegistrationController.h"
#include "settings/Assets.h"
#include "ui/UiBindings.h"

namespace account {

void BindAccountProject(engine::Scope& scope) {
  scope.Signals().Declare<SignalOnSignUp, SignalLetter>();
  scope.Bind<OwnerChangeService>().AsSelf();
  // Asked for through its interface, while OwnerChangeService above is asked for by its own type.
  scope.Bind<AuthorizationConfigurator>().As<IAuthorizationConfigurator>();
}

void BindAccountGame(engine::Scope& scope) {
  scope.Signals().Declare<SignalChangeNickname>();
  // ValidationService takes its size limits and its pattern from the settings bound here.
  settings::BindAssets<AuthorizationSettingsDatabase, GoogleClientId>(scope);
  scope.Bind<ValidationService>().AsSelf();
  scope.Bind<FirebaseGoogleAuthService>().AsSelf();
  scope.Bind<LogOutService>().As<ILogOutService>();

  // The flows hear of an error before the screens do, which are initialised later.
  scope.Bind<RegistrationEventService>().AsSelf();
  scope.Bind<LogInEventService>().AsSelf();
  scope.Bind<ForgotPasswordEventService>().AsSelf();
  BindRegistrationStates(scope);
  BindLogInStates(scope);
  scope.Bind<RegistrationService>().AsSelf();
  scope.Bind<LogInService>().AsSelf();
  scope.Bind<ForgotPasswordService>().AsSelf();

  ui::BindWindow<RegistrationWindow>(scope);
  ui::BindWindow<LoginWindow>(scope);
  ui::BindWindow<ForgotPasswordWindow>(scope);
  ui::BindWindow<AuthorizationOfferWindow>(scope);
  ui::BindWindow<LetterWindow>(scope);
  ui::BindWindow<ChangeNicknameWindow>(scope);
  ui::BindUiView<RegistrationController, RegistrationView>(scope);
  // The four steps of the registration are all bound as AStepHandler and none as itself, so
  // whoever uses them sees just that base.
  scope.Bind<EmailStepHandler>().As<AStepHandler>();
  scope.Bind<RegistrationCodeStepHandler>().As<AStepHandler>();
  scope.Bind<PasswordStepHandler>().As<AStepHandler>();
  scope.Bind<ChangeNickNameStepHandler>().As<AStepHandler>();
  ui::BindUiView<LogInController, LogInView>(scope);
  ui::BindUiView<ForgotPasswordController, ForgotPasswordView>(scope);
  ui::BindUiView<AuthorizationOfferController, AuthorizationOfferView>(scope);
  ui::BindUiView<LetterController, LetterView>(scope);
  // The one controller here that is also bound to an interface: others can open the window without
  // knowing the class behind it.
  ui::BindUiView<ChangeNicknameController, ChangeNicknameView>(scope).As<IChangeNicknameController>();
}

}  // namespace account
