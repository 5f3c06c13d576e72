// The two flows with a single step: logging in, and asking for the letter about a forgotten password.
#pragma once

#include "features/account/inside/AStateMachineService.h"

namespace account {

// AStateMachineService requires a value named Default, where a flow begins and where Reset leads.
enum class ELogInStateType { Default, LogInWaiting, LogInValidation, LogInSendWaiting, LogInSend, Finished };
enum class EForgotPasswordStateType {
  Default,
  EmailWaiting,
  EmailValidation,
  EmailSendWaiting,
  EmailSend,
  Finished
};

using LogInEventService = AuthorizationEventService<ELogInStateType>;
using ForgotPasswordEventService = AuthorizationEventService<EForgotPasswordStateType>;

void BindLogInStates(engine::Scope& scope);

class LogInService : public AStateMachineService<ELogInStateType> {
 public:
  LogInService(LogInEventService& events, const std::vector<IState<ELogInStateType>*>& states);

  void EnterLogInWaiting();
  // Accepted in LogInWaiting and again in LogInSendWaiting, so input edited after a passed check
  // can be checked anew. The result comes through the events.
  void ValidateLogIn(const std::string& email, const std::string& password);
  void SendLogIn(const std::string& email, const std::string& password);
};

class ForgotPasswordService : public AStateMachineService<EForgotPasswordStateType> {
 public:
  ForgotPasswordService(ForgotPasswordEventService& events,
                        const std::vector<IState<EForgotPasswordStateType>*>& states);

  void EnterEmailWaiting();
  void ValidateEmail(const std::string& email);
  // Accepted only in EmailSendWaiting. A failed reply leads back there, so the player can send
  // again without another validation.
  void SendEmail(const std::string& email);
};

}  // namespace account
