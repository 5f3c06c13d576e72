// What the server replies about the account: log-in, nicknames, referrals.
#pragma once

#include "net/Values.h"

namespace account {

struct UserInfoValue : net::AValue {
  std::string email;
  bool isAuthorized = false;
  std::string refLink;
  std::string refCode;
  bool hasReferrer = false;
  std::string nickname;
  std::int64_t science = 0;
  int membershipId = 0;

  void Describe(engine::json::Fields& f) {
    AValue::Describe(f);
    f("email", email);
    f("isAuthorized", isAuthorized);
    f("refLink", refLink);
    f("refCode", refCode);
    f("hasReferrer", hasReferrer);
    f("nickname", nickname);
    f("science", science);
    f("membershipId", membershipId);
  }
};

struct CreateRequestToConfirmEmailValue : net::AValue {
  std::string emailHash;

  void Describe(engine::json::Fields& f) {
    AValue::Describe(f);
    f("emailHash", emailHash);
  }
};

struct ConfirmEmailByCodeValue : net::AValue {
  std::string passHash;

  void Describe(engine::json::Fields& f) {
    AValue::Describe(f);
    f("passHash", passHash);
  }
};

struct LoginValue : net::AValue {
  std::string accessToken;
  std::int64_t expiresIn = 0;
  std::string idToken;
  std::int64_t refreshExpiresIn = 0;
  std::string refreshToken;
  std::string tokenType;
  std::string userId;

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

struct SetPasswordValue : LoginValue {
  std::string scope;
  std::string sessionState;

  void Describe(engine::json::Fields& f) {
    LoginValue::Describe(f);
    f("scope", scope);
    f("session_state", sessionState);
  }
};

struct LogOutValue : net::AValue {
  bool isSuccess = false;

  void Describe(engine::json::Fields& f) {
    AValue::Describe(f);
    f("isSuccess", isSuccess);
  }
};

struct NicknameValue : net::AValue {
  std::string nickname;

  void Describe(engine::json::Fields& f) {
    AValue::Describe(f);
    f("nickname", nickname);
  }
};

struct NicknameChangePriceValue : net::AValue {
  std::string nicknameChangePrice;  // a decimal number

  void Describe(engine::json::Fields& f) {
    AValue::Describe(f);
    f("nicknameChangePrice", nicknameChangePrice);
  }
};

struct ChangeNicknameValue : net::AValue {
  bool isNicknameChanged = false;

  void Describe(engine::json::Fields& f) {
    AValue::Describe(f);
    f("isNicknameChanged", isNicknameChanged);
  }
};

struct Referral {
  std::string nickname;
  int appId = 0;

  void Describe(engine::json::Fields& f) {
    f("nickname", nickname);
    f("appId", appId);
  }
};

struct ReferralTransaction {
  std::string date;  // shown as it comes
  std::string nickname;
  engine::Decimal amount;

  void Describe(engine::json::Fields& f) {
    f("date", date);
    f("nickname", nickname);
    f("amount", amount);
  }
};

struct ReferralsValue : net::AValue {
  std::vector<Referral> referrals;
  std::vector<ReferralTransaction> referralTransactions;

  void Describe(engine::json::Fields& f) {
    AValue::Describe(f);
    f("referrals", referrals);
    f("referralTransactions", referralTransactions);
  }
};

}  // namespace account
