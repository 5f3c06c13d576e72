/*
 * Runs the registration of a guest as a state machine that passes through e-mail, mailed code,
 * password and nickname. RegistrationService starts a state and hands it a struct with the input
 * of that step; the state checks the input or sends it to the server. Two hashes tie the steps
 * together: the reply to the e-mail gives the one that goes out with the code, and the reply to
 * the code gives the one that goes out with the password. They must be stored before a state
 * reacts to the same reply.
 */
#include "features/account/inside/RegistrationFlow.h"

namespace account {

namespace {

using enum ERegistrationStateType;

// The input structs pair off with the states below: StartWork has to be given the struct that the
// state in question takes as its template argument.
struct RegistrationEmailValidationArgs {
  std::string Email;
};
struct RegistrationEmailSendArgs {
  std::string Email;
  std::string ReferralCode;
};
struct RegistrationCodeSendArgs {
  std::string Code;
  std::string Hash;
};
struct RegistrationPasswordValidationArgs {
  std::string Password;
  std::string ConfirmPassword;
};
struct RegistrationPasswordSendArgs {
  std::string Password;
  std::string PasswordHash;
};
// Serves both the validation and the sending of the nickname, as neither needs more than the name.
struct RegistrationNickNameSendArgs {
  std::string NickName;
};

using RegistrationDefaultState = PassiveState<Default, EmailWaiting>;

using RegistrationEmailWaitingState = PassiveState<EmailWaiting, EmailValidation, Default>;
// Gives the base class a verdict on the address. A pass leads on to EmailSendWaiting, a fault back
// to EmailWaiting.
class RegistrationEmailValidationState
    : public ValidationState<RegistrationEmailValidationArgs, EmailValidation, EmailWaiting,
                             EmailSendWaiting> {
 public:
  using ValidationState::ValidationState;
  EValidationErrorType Check(const RegistrationEmailValidationArgs& args) const override {
    return Validation.ValidateNewEmail(args.Email);
  }
};
using RegistrationEmailSendWaitingState = PassiveState<EmailSendWaiting, EmailSend, EmailValidation, Default>;
class RegistrationEmailSendState
    : public SendState<RegistrationEmailSendArgs, EmailSend, RegistrationCodeWaiting, EmailSendWaiting> {
 public:
  // server.OnSendEmail is the same list from which RegistrationService::Initialize takes the code
  // hash, so both hear of one reply.
  RegistrationEmailSendState(IAuthorizationConfigurator& server, Events& events)
      : SendState(events, server, server.OnSendEmail) {}
  void Send(const RegistrationEmailSendArgs& args) override {
    Server.SendEmail(args.Email, args.ReferralCode);
  }
};

using RegistrationCodeWaitingState =
    PassiveState<RegistrationCodeWaiting, EmailWaiting, RegistrationCodeSend, Default>;
class RegistrationCodeSendState : public SendState<RegistrationCodeSendArgs, RegistrationCodeSend,
                                                   PasswordWaiting, RegistrationCodeWaiting> {
 public:
  RegistrationCodeSendState(IAuthorizationConfigurator& server, Events& events)
      : SendState(events, server, server.OnSendRegistrationCode) {}
  // This step has no validation state, so an empty code is caught here: "" gives EmptyPassword,
  // while "1234" gives None and is left for the server to judge.
  EValidationErrorType Check(const RegistrationCodeSendArgs& args) const override {
    return args.Code.empty() ? EValidationErrorType::EmptyPassword : EValidationErrorType::None;
  }
  void Send(const RegistrationCodeSendArgs& args) override {
    Server.SendRegistrationCode(args.Code, args.Hash);
  }
};

using RegistrationPasswordWaitingState = PassiveState<PasswordWaiting, PasswordValidation, Default>;
// The confirmation goes no further than this check; RegistrationPasswordSendArgs has no place for
// it.
class RegistrationPasswordValidationState
    : public ValidationState<RegistrationPasswordValidationArgs, PasswordValidation, PasswordWaiting,
                             PasswordSendWaiting> {
 public:
  using ValidationState::ValidationState;
  EValidationErrorType Check(const RegistrationPasswordValidationArgs& args) const override {
    return Validation.ValidateNewPassword(args.Password, args.ConfirmPassword);
  }
};
using RegistrationPasswordSendWaitingState =
    PassiveState<PasswordSendWaiting, PasswordSend, PasswordValidation, Default>;
class RegistrationPasswordSendState
    : public SendState<RegistrationPasswordSendArgs, PasswordSend, NicknameWaiting, PasswordSendWaiting> {
 public:
  RegistrationPasswordSendState(IAuthorizationConfigurator& server, Events& events)
      : SendState(events, server, server.OnSendPassword) {}
  void Send(const RegistrationPasswordSendArgs& args) override {
    Server.SendPassword(args.Password, args.PasswordHash);
  }
};

using RegistrationNicknameWaitingState = PassiveState<NicknameWaiting, NicknameValidation, Default>;
class RegistrationNicknameValidationState
    : public ValidationState<RegistrationNickNameSendArgs, NicknameValidation, NicknameWaiting,
                             NicknameSendWaiting> {
 public:
  using ValidationState::ValidationState;
  EValidationErrorType Check(const RegistrationNickNameSendArgs& args) const override {
    return Validation.ValidateNickname(args.NickName);
  }
};
using RegistrationNicknameSendWaitingState =
    PassiveState<NicknameSendWaiting, NicknameSend, NicknameValidation, Default>;
// The last step that talks to the server. Unlike the other sending states it names three
// neighbours, Default among them; the table in the RegistrationService constructor gives Finished
// as the state that follows.
class RegistrationNicknameSendState
    : public SendState<RegistrationNickNameSendArgs, NicknameSend, Default, NicknameSendWaiting, Finished> {
 public:
  RegistrationNicknameSendState(IAuthorizationConfigurator& server, Events& events)
      : SendState(events, server, server.OnSendNickname) {}
  void Send(const RegistrationNickNameSendArgs& args) override { Server.SendNickname(args.NickName); }
};

using RegistrationFinishedState = PassiveState<Finished, Default>;

}  // namespace

// The state classes are local to this file, so a scope gets them through this function. All
// sixteen values of the enum have a class in the list. A new value needs one too, and a row in the
// table below if it validates or sends.
void BindRegistrationStates(engine::Scope& scope) {
  BindStates<RegistrationDefaultState, RegistrationEmailWaitingState, RegistrationEmailValidationState,
             RegistrationEmailSendWaitingState, RegistrationEmailSendState, RegistrationCodeWaitingState,
             RegistrationCodeSendState, RegistrationPasswordWaitingState, RegistrationPasswordValidationState,
             RegistrationPasswordSendWaitingState, RegistrationPasswordSendState,
             RegistrationNicknameWaitingState, RegistrationNicknameValidationState,
             RegistrationNicknameSendWaitingState, RegistrationNicknameSendState, RegistrationFinishedState>(
      scope);
}

// The table holds the seven states that do work. The first state of each pair lies further on, the
// second is the one to fall back to: a good address moves EmailValidation on to EmailSendWaiting,
// a bad one back to EmailWaiting. A failed send returns to the waiting state of its own step and
// not to the start, so that step can be tried again.
RegistrationService::RegistrationService(RegistrationEventService& events,
                                         const std::vector<IState<ERegistrationStateType>*>& states,
                                         IAuthorizationConfigurator& server)
    : AStateMachineService(events, states,
                           {{EmailValidation, {EmailSendWaiting, EmailWaiting}},
                            {EmailSend, {RegistrationCodeWaiting, EmailSendWaiting}},
                            {RegistrationCodeSend, {PasswordWaiting, RegistrationCodeWaiting}},
                            {PasswordValidation, {PasswordSendWaiting, PasswordWaiting}},
                            {PasswordSend, {NicknameWaiting, PasswordSendWaiting}},
                            {NicknameValidation, {NicknameSendWaiting, NicknameWaiting}},
                            {NicknameSend, {Finished, NicknameSendWaiting}}}),
      _server(server) {}

void RegistrationService::Initialize() {
  // Before the flow moves on, which it does when a state hears of the same reply.
  const auto keep = [this](IAuthorizationConfigurator::Replies& replies, std::string& hash) {
    // Writes through a reference, which works because both strings are members of this service, as
    // _replies is. A refused reply leaves the earlier hash in place.
    _replies += replies.Add([&hash](const AuthorizationReply& reply) {
      if (reply.IsSuccess) hash = reply.Hash;
    });
  };
  keep(_server.OnSendEmail, _codeHash);
  keep(_server.OnSendRegistrationCode, _passwordHash);
  // Comes after the two subscriptions: if a state went on first, the next step could be sent with
  // an old or empty hash.
  AStateMachineService::Initialize();
}

// Uses StartState and not StartWork, as a waiting state takes no input.
void RegistrationService::EnterEmailWaiting() { StartState(EmailWaiting); }

void RegistrationService::ValidateEmail(const std::string& email) {
  StartWork(EmailValidation, RegistrationEmailValidationArgs{email});
}
void RegistrationService::SendEmail(const std::string& email, const std::string& referralCode) {
  // Kept before the work starts, so Email() gives this address even when the server then refuses
  // it.
  _email = email;
  StartWork(EmailSend, RegistrationEmailSendArgs{email, referralCode});
}

void RegistrationService::SendRegistrationCode(const std::string& code) {
  // The hash is read at the time of the call and is empty until the server has accepted an e-mail.
  StartWork(RegistrationCodeSend, RegistrationCodeSendArgs{code, _codeHash});
}

void RegistrationService::ValidatePassword(const std::string& password, const std::string& confirmPassword) {
  StartWork(PasswordValidation, RegistrationPasswordValidationArgs{password, confirmPassword});
}
void RegistrationService::SendPassword(const std::string& password) {
  StartWork(PasswordSend, RegistrationPasswordSendArgs{password, _passwordHash});
}

void RegistrationService::ValidateNickName(const std::string& newNickName) {
  StartWork(NicknameValidation, RegistrationNickNameSendArgs{newNickName});
}
void RegistrationService::SendNickname(const std::string& nickname) {
  StartWork(NicknameSend, RegistrationNickNameSendArgs{nickname});
}

}  // namespace account
