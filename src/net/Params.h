// What the requests carry. The first fields of a record are its sender's arguments; Identify fills in the
// rest.
#pragma once

#include "engine/EnumNames.h"
#include "engine/Json.h"
#include "settings/EDepositCurrencyType.h"

namespace net {

// Who asks.
struct Identity {
  std::optional<std::string> UserId;  // none until the server has told it
  int AppId = 0;
  std::string DeviceId;
};

struct EmptyParams {
  void Identify(const Identity&) {}
  void Describe(engine::json::Fields&) {}
};

struct UserIdParams {
  std::optional<std::string> userId;

  void Identify(const Identity& identity) { userId = identity.UserId; }
  void Describe(engine::json::Fields& f) { f("userId", userId); }
};

struct AppIdParams {
  int appId = 0;

  void Identify(const Identity& identity) { appId = identity.AppId; }
  void Describe(engine::json::Fields& f) { f("appId", appId); }
};

struct UserAppParams : UserIdParams {
  int appId = 0;

  void Identify(const Identity& identity) {
    UserIdParams::Identify(identity);
    appId = identity.AppId;
  }
  void Describe(engine::json::Fields& f) {
    UserIdParams::Describe(f);
    f("appId", appId);
  }
};

struct GetConfigsParams : EmptyParams {
  std::string key;
  std::vector<std::string> categories;

  void Describe(engine::json::Fields& f) {
    f("key", key);
    f("categories", categories);
  }
};

struct SendAnalyticsParams : UserIdParams {
  std::string key;
  std::string param;
  std::string value;

  void Describe(engine::json::Fields& f) {
    UserIdParams::Describe(f);
    f("key", key);
    f("param", param);
    f("value", value);
  }
};

struct SaveProgressParams : UserIdParams {
  std::string dataObject;  // JSON

  void Describe(engine::json::Fields& f) {
    UserIdParams::Describe(f);
    f("dataObject", dataObject);
  }
};

// The account

struct CreateRequestToConfirmEmailParams : EmptyParams {
  std::string email;
  std::string referralCode;

  void Describe(engine::json::Fields& f) {
    f("email", email);
    f("referralCode", referralCode);
  }
};

struct ConfirmEmailByCodeParams : EmptyParams {
  std::string code;
  std::string emailHash;

  void Describe(engine::json::Fields& f) {
    f("code", code);
    f("emailHash", emailHash);
  }
};

struct SetPasswordParams : AppIdParams {
  std::string password;
  std::string passwordHash;
  std::string providerId;  // the device

  void Identify(const Identity& identity) {
    AppIdParams::Identify(identity);
    providerId = identity.DeviceId;
  }
  void Describe(engine::json::Fields& f) {
    AppIdParams::Describe(f);
    f("passwordHash", passwordHash);
    f("password", password);
    f("providerId", providerId);
  }
};

struct LoginParams : AppIdParams {
  std::string username;
  std::string password;
  std::string deviceId;

  void Identify(const Identity& identity) {
    AppIdParams::Identify(identity);
    deviceId = identity.DeviceId;
  }
  void Describe(engine::json::Fields& f) {
    AppIdParams::Describe(f);
    f("deviceId", deviceId);
    f("username", username);
    f("password", password);
  }
};

struct GoogleAuthorizeParams : AppIdParams {
  std::string credential;
  std::string provider;
  std::string deviceId;

  void Identify(const Identity& identity) {
    AppIdParams::Identify(identity);
    deviceId = identity.DeviceId;
  }
  void Describe(engine::json::Fields& f) {
    AppIdParams::Describe(f);
    f("deviceId", deviceId);
    f("credential", credential);
    f("provider", provider);
  }
};

struct EmailParams : EmptyParams {
  std::string email;

  void Describe(engine::json::Fields& f) { f("email", email); }
};

struct ResetPasswordParams : EmptyParams {
  std::string password;
  std::string username;
  std::string newPassword;

  void Describe(engine::json::Fields& f) {
    f("password", password);
    f("username", username);
    f("newPassword", newPassword);
  }
};

struct ChangeNicknameParams : UserIdParams {
  std::string newNickname;

  void Describe(engine::json::Fields& f) {
    UserIdParams::Describe(f);
    f("newNickname", newNickname);
  }
};

struct SetPotentialReferrerParams : EmptyParams {
  std::string referrerId;
  std::optional<std::string> referralId;  // the player

  void Identify(const Identity& identity) { referralId = identity.UserId; }
  void Describe(engine::json::Fields& f) {
    f("referrerId", referrerId);
    f("referralId", referralId);
  }
};

// Purchases and money

struct BuyCatParams : UserIdParams {
  int catId = 0;
  std::int64_t price = 0;

  void Describe(engine::json::Fields& f) {
    UserIdParams::Describe(f);
    f("price", price);
    f("catId", catId);
  }
};

struct BuyScienceParams : UserIdParams {
  std::string sciencePurchaseKey;

  void Describe(engine::json::Fields& f) {
    UserIdParams::Describe(f);
    f("sciencePurchaseKey", sciencePurchaseKey);
  }
};

struct BuySkillParams : UserIdParams {
  std::string skillPurchaseKey;

  void Describe(engine::json::Fields& f) {
    UserIdParams::Describe(f);
    f("skillPurchaseKey", skillPurchaseKey);
  }
};

struct BalanceConvertParams : EmptyParams {
  settings::EDepositCurrencyType fromCurrency = settings::EDepositCurrencyType::GAME;
  settings::EDepositCurrencyType toCurrency = settings::EDepositCurrencyType::GAME;
  engine::Decimal amount;

  // All three travel as texts.
  void Describe(engine::json::Fields& f) {
    DescribeCurrency(f, "fromCurrency", fromCurrency);
    DescribeCurrency(f, "toCurrency", toCurrency);
    std::string digits = amount.ToString();
    f("amount", digits);
    if (!f.IsReading()) return;
    const auto number = engine::Decimal::Parse(digits);
    if (!number) throw engine::json::Error("amount: \"" + digits + "\" instead of a number");
    amount = *number;
  }

 private:
  static void DescribeCurrency(engine::json::Fields& f, std::string_view field,
                               settings::EDepositCurrencyType& currency) {
    std::string name = engine::EnumName(currency);
    f(field, name);
    const auto named = engine::EnumFromName<settings::EDepositCurrencyType>(name);
    if (!named) throw engine::json::Error(std::string(field) + ": unknown currency \"" + name + "\"");
    currency = *named;
  }
};

// The features

struct AchievementCompleteParams : UserIdParams {
  std::string achievementKey;

  void Describe(engine::json::Fields& f) {
    UserIdParams::Describe(f);
    f("achievementKey", achievementKey);
  }
};

struct CompleteTaskParams : UserIdParams {
  int taskId = 0;

  void Describe(engine::json::Fields& f) {
    UserIdParams::Describe(f);
    f("taskId", taskId);
  }
};

struct UpgradeCardParams : UserIdParams {
  int cardId = 0;

  void Describe(engine::json::Fields& f) {
    UserIdParams::Describe(f);
    f("cardId", cardId);
  }
};

// To buy one or to open one.
struct LootboxParams : UserIdParams {
  int lootboxId = 0;

  void Describe(engine::json::Fields& f) {
    UserIdParams::Describe(f);
    f("lootboxId", lootboxId);
  }
};

struct CraftBingoRecipeParams : UserIdParams {
  int recipeId = 0;

  void Describe(engine::json::Fields& f) {
    UserIdParams::Describe(f);
    f("recipeId", recipeId);
  }
};

struct UseSpinParams : UserIdParams {
  int spinTypeId = 0;

  void Describe(engine::json::Fields& f) {
    UserIdParams::Describe(f);
    f("spinTypeId", spinTypeId);
  }
};

struct RefuseOfferParams : UserIdParams {
  std::string offerKey;

  void Describe(engine::json::Fields& f) {
    UserIdParams::Describe(f);
    f("offerKey", offerKey);
  }
};

struct ShareScoreParams : UserIdParams {
  std::string score;

  void Describe(engine::json::Fields& f) {
    UserIdParams::Describe(f);
    f("score", score);
  }
};

struct AddScoreParams : UserIdParams {
  int tournamentId = 0;
  std::string data;  // JSON: the merges by unit level

  void Describe(engine::json::Fields& f) {
    UserIdParams::Describe(f);
    f("tournamentId", tournamentId);
    f("data", data);
  }
};

struct PollParams : EmptyParams {
  int answer = 0;  // counts from 0
  int id = 0;

  void Describe(engine::json::Fields& f) {
    f("answer", answer);
    f("id", id);
  }
};

// Of a poll or of a piece of news.
struct IdParams : EmptyParams {
  int id = 0;

  void Describe(engine::json::Fields& f) { f("id", id); }
};

}  // namespace net
