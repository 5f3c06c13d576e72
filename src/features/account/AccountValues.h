// What the server replies about the account: log-in, nicknames, referrals.
#pragma once

#include "net/Values.h"

namespace account {

// Flags start as false and numbers as zero, so a value that nothing has filled in reads as not
// authorized and without a referrer.
struct UserInfoValue : net::AValue {
  std::string email;
  bool isAuthorized = false;
  std::string refLink;
  std::string refCode;
  bool hasReferrer = false;
  std::string nickname;
  std::int64_t science = 0;
  int membershipId = 0;

  JSON_FIELDS_WITH(AValue, email, isAuthorized, refLink, refCode, hasReferrer, nickname, science,
                   membershipId)
};

struct CreateRequestToConfirmEmailValue : net::AValue {
  std::string emailHash;

  JSON_FIELDS_WITH(AValue, emailHash)
};

struct ConfirmEmailByCodeValue : net::AValue {
  std::string passHash;

  JSON_FIELDS_WITH(AValue, passHash)
};

struct LoginValue : net::AValue {
  std::string accessToken;
  std::int64_t expiresIn = 0;
  std::string idToken;
  std::int64_t refreshExpiresIn = 0;
  std::string refreshToken;
  std::string tokenType;
  std::string userId;

  // Written by hand because the keys differ from the members' names: `access_token` fills
  // accessToken. Just `userId` is spelled the same. The base comes first, so that its fields
  // aren't lost.
  void Describe(engine::json::Fields& f) {
    AValue::Describe(f);
    f("access_token", accessToken);
    f("expires_in", expiresIn);
    f("id_token", idToken);
    f("refresh_expires_in", refreshExpiresIn);
    f("refresh_token", refreshToken);
    f("token_type", tokenType);
    f("userId", userId);
  }
};

// Carries all that a log-in does, so it can be passed wherever a LoginValue is expected.
struct SetPasswordValue : LoginValue {
  std::string scope;
  std::string sessionState;

  void Describe(engine::json::Fields& f) {
    // Goes through LoginValue, which in turn describes AValue. Calling AValue directly would leave
    // out the tokens.
    LoginValue::Describe(f);
    f("scope", scope);
    f("session_state", sessionState);
  }
};

struct LogOutValue : net::AValue {
  // False until a reply says otherwise, so an unfilled value doesn't pass for a success.
  bool isSuccess = false;

  JSON_FIELDS_WITH(AValue, isSuccess)
};

struct NicknameValue : net::AValue {
  std::string nickname;

  JSON_FIELDS_WITH(AValue, nickname)
};

struct NicknameChangePriceValue : net::AValue {
  // Empty at first, which is no number: whoever parses it has to allow for that.
  std::string nicknameChangePrice;  // a decimal number

  JSON_FIELDS_WITH(AValue, nicknameChangePrice)
};

struct ChangeNicknameValue : net::AValue {
  bool isNicknameChanged = false;

  JSON_FIELDS_WITH(AValue, isNicknameChanged)
};

// A part of ReferralsValue and no reply by itself, hence without AValue as its base.
struct Referral {
  std::string nickname;
  int appId = 0;

  JSON_FIELDS(nickname, appId)
};

struct ReferralTransaction {
  std::string date;  // shown as it comes
  std::string nickname;
  engine::Decimal amount;

  JSON_FIELDS(date, nickname, amount)
};

struct ReferralsValue : net::AValue {
  std::vector<Referral> referrals;
  std::vector<ReferralTransaction> referralTransactions;

  JSON_FIELDS_WITH(AValue, referrals, referralTransactions)
};

}  // namespace account
