#pragma once

#include "features/account/AccountValues.h"

namespace account {

// Replies of the server, whatever their status.
struct SignalUserInfo {
  UserInfoValue Value;
};
struct SignalOnUserNickname {
  NicknameValue Value;
};
struct SignalOnNickNameChangePrice {
  NicknameChangePriceValue Value;
};
struct SignalChangeRegistrationNickname {
  ChangeNicknameValue Value;
};
struct SignalOnChangeNickname {
  ChangeNicknameValue Value;
};
struct SignalReferralsList {
  ReferralsValue Value;
};
struct SignalPotentialReferrer {
  net::BaseValue Value;
};
struct SignalOnCreateResponseToConfirmEmail {
  CreateRequestToConfirmEmailValue Value;
};
struct SignalOnConfirmVerificationCode {
  ConfirmEmailByCodeValue Value;
};
struct SignalOnSetPassword {
  SetPasswordValue Value;
};
// After a log-in with a password and with Google alike.
struct SignalOnLogin {
  LoginValue Value;
};
struct SignalOnLogOut {
  LogOutValue Value;
};
// The letter for a forgotten password was asked for.
struct SignalOnChangePassword {
  net::BaseValue Value;
};
// The password was changed.
struct SignalOnRequestToResetPassword {
  net::BaseValue Value;
};
struct SignalOnResendVerificationCode {
  net::ErrorCode ErrorCode;
};

// The player wants to see his code for friends.
struct SignalOpenReferral {};
// A friend has earned him something.
struct SignalReferralReward {
  int Amount = 0;  // in price units
};

// A guest has made an account.
struct SignalOnSignUp {};
// The player has another name now.
struct SignalChangeNickname {};

// What would be in the player's mailbox, if this machine had one.
struct SignalLetter {
  std::string Address;
  std::string Secret;  // a code, or a password that works once
  bool IsPassword = false;
};

}  // namespace account
