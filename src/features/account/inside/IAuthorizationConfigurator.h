#pragma once

#include "engine/Subscription.h"
#include "net/ErrorCode.h"

namespace account {

struct AuthorizationReply {
  std::string Hash;  // the ticket for the next step, where there is one
  bool IsSuccess = false;
  int ErrorCode = 0;  // a net::ErrorCode
};

// What the flows ask the server. A call returns at once; its reply comes in a later frame, and as a failure
// with -1 when it got lost.
class IAuthorizationConfigurator {
 public:
  using Replies = engine::CallList<const AuthorizationReply&>;

  virtual ~IAuthorizationConfigurator() = default;

  virtual void SendEmail(const std::string& email, const std::string& referralCode) = 0;
  virtual void SendRegistrationCode(const std::string& code, const std::string& emailHash) = 0;
  virtual void SendPassword(const std::string& password, const std::string& passwordHash) = 0;
  virtual void SendNickname(const std::string& newNickname) = 0;
  virtual void SendLogIn(const std::string& email, const std::string& password) = 0;
  virtual void SendForgotPasswordEmail(const std::string& email) = 0;

  Replies OnSendEmail;
  Replies OnSendRegistrationCode;
  Replies OnSendPassword;
  Replies OnSendNickname;
  Replies OnSendLogIn;
  Replies OnSendForgotPasswordEmail;
};

}  // namespace account
