/*
 * Defines the states of the log-in and forgotten-password flows and the services that drive them.
 * Both run alike: Default, waiting for input, validation, waiting to send, sending, Finished. A
 * service method packs its input into a std::any and starts a state; the state checks or sends it
 * and reports through OnEnd or an error event, upon which AStateMachineService takes the next step
 * or the step back. Validation is over before the service method returns, while sending lasts
 * until a reply comes. Initialize must run first, as it sets the current state.
 */
#include "features/account/inside/LogInFlows.h"

namespace account {

namespace {

using LogIn = ELogInStateType;
using Forgot = EForgotPasswordStateType;

// Travels in a std::any to both the validation and the send state. They cast it to exactly this
// type, so starting either with anything else throws std::bad_any_cast.
struct LogInSendArgs {
  std::string Email;
  std::string Password;
};
struct ForgotPasswordArgs {
  std::string Email;
};

using LogInDefaultState = PassiveState<LogIn::Default, LogIn::LogInWaiting>;
using LogInWaitingState = PassiveState<LogIn::LogInWaiting, LogIn::LogInValidation, LogIn::Default>;
class LogInValidationState : public ValidationState<LogInSendArgs, LogIn::LogInValidation,
                                                    LogIn::LogInWaiting, LogIn::LogInSendWaiting> {
 public:
  using ValidationState::ValidationState;
  EValidationErrorType Check(const LogInSendArgs& args) const override {
    // The password is looked at only when the email passes, so one error is reported at a time:
    // with a bad email and an empty password the player hears about the email.
    const EValidationErrorType error = Validation.ValidateEmail(args.Email);
    return error == EValidationErrorType::None ? Validation.ValidatePassword(args.Password) : error;
  }
};
using LogInSendWaitingState =
    PassiveState<LogIn::LogInSendWaiting, LogIn::LogInValidation, LogIn::LogInSend, LogIn::Default>;
// Default is among the targets, so Reset works even while the reply is awaited. Exit then ends the
// subscription to the replies.
class LogInSendState : public SendState<LogInSendArgs, LogIn::LogInSend, LogIn::Default,
                                        LogIn::LogInSendWaiting, LogIn::Finished> {
 public:
  LogInSendState(IAuthorizationConfigurator& server, Events& events)
      : SendState(events, server, server.OnSendLogIn) {}
  void Send(const LogInSendArgs& args) override { Server.SendLogIn(args.Email, args.Password); }
};
using LogInFinishedState = PassiveState<LogIn::Finished, LogIn::Default>;

using ForgotPasswordDefaultState = PassiveState<Forgot::Default, Forgot::EmailWaiting>;
using ForgotPasswordEmailWaitingState =
    PassiveState<Forgot::EmailWaiting, Forgot::EmailValidation, Forgot::Default>;
class ForgotPasswordValidationState : public ValidationState<ForgotPasswordArgs, Forgot::EmailValidation,
                                                             Forgot::EmailWaiting, Forgot::EmailSendWaiting> {
 public:
  using ValidationState::ValidationState;
  EValidationErrorType Check(const ForgotPasswordArgs& args) const override {
    return Validation.ValidateEmail(args.Email);
  }
};
using ForgotPasswordSendWaitingState =
    PassiveState<Forgot::EmailSendWaiting, Forgot::EmailValidation, Forgot::EmailSend, Forgot::Default>;
class ForgotPasswordEmailSendState : public SendState<ForgotPasswordArgs, Forgot::EmailSend, Forgot::Default,
                                                      Forgot::EmailSendWaiting, Forgot::Finished> {
 public:
  ForgotPasswordEmailSendState(IAuthorizationConfigurator& server, Events& events)
      : SendState(events, server, server.OnSendForgotPasswordEmail) {}
  void Send(const ForgotPasswordArgs& args) override { Server.SendForgotPasswordEmail(args.Email); }
};
using ForgotPasswordFinishedState = PassiveState<Forgot::Finished, Forgot::Default>;

}  // namespace

// The states of both flows can share one list because BindStates picks the interface from each
// state's enum. A state left out makes _states.at throw when the flow wants to enter it, and one
// bound twice makes the service's constructor throw.
void BindLogInStates(engine::Scope& scope) {
  BindStates<ForgotPasswordDefaultState, ForgotPasswordEmailWaitingState, ForgotPasswordValidationState,
             ForgotPasswordSendWaitingState, ForgotPasswordEmailSendState, ForgotPasswordFinishedState,
             LogInDefaultState, LogInWaitingState, LogInValidationState, LogInSendWaitingState,
             LogInSendState, LogInFinishedState>(scope);
}

// Each pair names the target after success, then the one after failure. Both must also be among
// the state's own transitions, or StartState refuses them and the flow stays where it is.
LogInService::LogInService(LogInEventService& events, const std::vector<IState<ELogInStateType>*>& states)
    : AStateMachineService(events, states,
                           {{LogIn::LogInValidation, {LogIn::LogInSendWaiting, LogIn::LogInWaiting}},
                            {LogIn::LogInSend, {LogIn::Finished, LogIn::LogInSendWaiting}}}) {}

void LogInService::EnterLogInWaiting() { StartState(LogIn::LogInWaiting); }
// A refused call still counts. Called in Default, it raises Starts to 1 and gives
// OnTransitionError; the next accepted call makes it 2, so after a passed check GoOn enters
// LogInSendWaiting, then tries to enter it again and causes another OnTransitionError.
void LogInService::ValidateLogIn(const std::string& email, const std::string& password) {
  StartWork(LogIn::LogInValidation, LogInSendArgs{email, password});
}
// The texts validated before aren't kept, and the send state adds no check of its own, so the
// caller has to pass the same ones again.
void LogInService::SendLogIn(const std::string& email, const std::string& password) {
  StartWork(LogIn::LogInSend, LogInSendArgs{email, password});
}

ForgotPasswordService::ForgotPasswordService(ForgotPasswordEventService& events,
                                             const std::vector<IState<EForgotPasswordStateType>*>& states)
    : AStateMachineService(events, states,
                           {{Forgot::EmailValidation, {Forgot::EmailSendWaiting, Forgot::EmailWaiting}},
                            {Forgot::EmailSend, {Forgot::Finished, Forgot::EmailSendWaiting}}}) {}

void ForgotPasswordService::EnterEmailWaiting() { StartState(Forgot::EmailWaiting); }
void ForgotPasswordService::ValidateEmail(const std::string& email) {
  StartWork(Forgot::EmailValidation, ForgotPasswordArgs{email});
}
void ForgotPasswordService::SendEmail(const std::string& email) {
  StartWork(Forgot::EmailSend, ForgotPasswordArgs{email});
}

}  // namespace account
