// How a guest makes an account: his e-mail, the code that was mailed to it, a password, a nickname.
#pragma once

#include "features/account/inside/AStateMachineService.h"

namespace account {

// In the order of the flow. The values ending in Waiting are pauses until the player acts; those
// ending in Validation or Send are the work of a step. The code has no Validation value, as its
// sending state checks it.
enum class ERegistrationStateType {
  Default,
  EmailWaiting,
  EmailValidation,
  EmailSendWaiting,
  EmailSend,
  RegistrationCodeWaiting,
  RegistrationCodeSend,
  PasswordWaiting,
  PasswordValidation,
  PasswordSendWaiting,
  PasswordSend,
  NicknameWaiting,
  NicknameValidation,
  NicknameSendWaiting,
  NicknameSend,
  Finished,
};

using RegistrationEventService = AuthorizationEventService<ERegistrationStateType>;

void BindRegistrationStates(engine::Scope& scope);

// Initialize comes first, then EnterEmailWaiting, then the steps in the order of the methods
// below, since the code and the password each need a hash from the step before.
class RegistrationService : public AStateMachineService<ERegistrationStateType> {
 public:
  RegistrationService(RegistrationEventService& events,
                      const std::vector<IState<ERegistrationStateType>*>& states,
                      IAuthorizationConfigurator& server);

  void Initialize() override;

  // What was sent last.
  const std::string& Email() const { return _email; }

  void EnterEmailWaiting();
  void ValidateEmail(const std::string& email);
  void SendEmail(const std::string& email, const std::string& referralCode);
  void SendRegistrationCode(const std::string& code);
  void ValidatePassword(const std::string& password, const std::string& confirmPassword);
  void SendPassword(const std::string& password);
  void ValidateNickName(const std::string& newNickName);
  void SendNickname(const std::string& nickname);

 private:
  IAuthorizationConfigurator& _server;
  std::string _email;
  std::string _codeHash;
  std::string _passwordHash;
  // Declared after the hashes, so it is destroyed before the strings that its handlers write to.
  engine::Subscriptions _replies;
};

}  // namespace account
