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

// Carries nothing about who asks. As a base it gives a record an Identify that does nothing, so
// that only the record's own fields are sent, unless the record declares its own Identify, as
// SetPotentialReferrerParams does.
struct EmptyParams {
  void Identify(const Identity&) {}
  void Describe(engine::json::Fields&) {}
};

// The base of records that name the player. The sender leaves userId alone, since Identify
// overwrites it, with nothing if the server hasn't told the id yet.
struct UserIdParams {
  std::optional<std::string> userId;

  void Identify(const Identity& identity) { userId = identity.UserId; }
  JSON_FIELDS(userId)
};

struct AppIdParams {
  int appId = 0;

  void Identify(const Identity& identity) { appId = identity.AppId; }
  JSON_FIELDS(appId)
};

struct UserAppParams : UserIdParams {
  int appId = 0;

  // Identify isn't virtual, and this one hides that of the base. It must therefore be called on
  // the full type, or appId stays 0, and it has to call the base itself, or userId stays empty.
  void Identify(const Identity& identity) {
    UserIdParams::Identify(identity);
    appId = identity.AppId;
  }
  // Names the base, so that userId is sent along with the record's own field.
  JSON_FIELDS_WITH(UserIdParams, appId)
};

struct GetConfigsParams : EmptyParams {
  std::string key;
  std::vector<std::string> categories;

  JSON_FIELDS(key, categories)
};

struct SendAnalyticsParams : UserIdParams {
  std::string key;
  std::string param;
  std::string value;

  JSON_FIELDS_WITH(UserIdParams, key, param, value)
};

struct SaveProgressParams : UserIdParams {
  // Travels as a text within the request's own JSON, so the reader has to parse it a second time.
  std::string dataObject;  // JSON

  JSON_FIELDS_WITH(UserIdParams, dataObject)
};

// The account

struct CreateRequestToConfirmEmailParams : EmptyParams {
  std::string email;
  std::string referralCode;

  JSON_FIELDS(email, referralCode)
};

struct ConfirmEmailByCodeParams : EmptyParams {
  std::string code;
  std::string emailHash;

  JSON_FIELDS(code, emailHash)
};

struct SetPasswordParams : AppIdParams {
  std::string password;
  std::string passwordHash;
  std::string providerId;  // the device

  // Sends the device's id under the name providerId, where LoginParams and GoogleAuthorizeParams
  // call it deviceId.
  void Identify(const Identity& identity) {
    AppIdParams::Identify(identity);
    providerId = identity.DeviceId;
  }
  JSON_FIELDS_WITH(AppIdParams, passwordHash, password, providerId)
};

// The sender gives name and password; app and device are filled in by Identify.
struct LoginParams : AppIdParams {
  std::string username;
  std::string password;
  std::string deviceId;

  void Identify(const Identity& identity) {
    AppIdParams::Identify(identity);
    deviceId = identity.DeviceId;
  }
  JSON_FIELDS_WITH(AppIdParams, deviceId, username, password)
};

struct GoogleAuthorizeParams : AppIdParams {
  std::string credential;
  std::string provider;
  std::string deviceId;

  void Identify(const Identity& identity) {
    AppIdParams::Identify(identity);
    deviceId = identity.DeviceId;
  }
  JSON_FIELDS_WITH(AppIdParams, deviceId, credential, provider)
};

struct EmailParams : EmptyParams {
  std::string email;

  JSON_FIELDS(email)
};

// Has neither userId nor appId, so the username is what names the account.
struct ResetPasswordParams : EmptyParams {
  std::string password;
  std::string username;
  std::string newPassword;

  JSON_FIELDS(password, username, newPassword)
};

struct ChangeNicknameParams : UserIdParams {
  std::string newNickname;

  JSON_FIELDS_WITH(UserIdParams, newNickname)
};

struct SetPotentialReferrerParams : EmptyParams {
  std::string referrerId;
  std::optional<std::string> referralId;  // the player

  // The player's id goes out as referralId and not as userId, which is why UserIdParams isn't the
  // base.
  void Identify(const Identity& identity) { referralId = identity.UserId; }
  JSON_FIELDS(referrerId, referralId)
};

// Purchases and money

struct BuyCatParams : UserIdParams {
  int catId = 0;
  // Has 64 bits, so a price may exceed 2,147,483,647, where a 32-bit int ends.
  std::int64_t price = 0;

  JSON_FIELDS_WITH(UserIdParams, price, catId)
};

struct BuyScienceParams : UserIdParams {
  std::string sciencePurchaseKey;

  JSON_FIELDS_WITH(UserIdParams, sciencePurchaseKey)
};

struct BuySkillParams : UserIdParams {
  std::string skillPurchaseKey;

  JSON_FIELDS_WITH(UserIdParams, skillPurchaseKey)
};

struct BalanceConvertParams : EmptyParams {
  settings::EDepositCurrencyType fromCurrency = settings::EDepositCurrencyType::GAME;
  settings::EDepositCurrencyType toCurrency = settings::EDepositCurrencyType::GAME;
  engine::Decimal amount;

  // All three travel as texts.
  void Describe(engine::json::Fields& f) {
    DescribeCurrency(f, "fromCurrency", fromCurrency);
    DescribeCurrency(f, "toCurrency", toCurrency);
    // When writing, f takes this text; when reading, f replaces it with the one received.
    std::string digits = amount.ToString();
    f("amount", digits);
    // When writing, the text was just made from the amount, so there is nothing to parse back.
    if (!f.IsReading()) return;
    const auto number = engine::Decimal::Parse(digits);
    // A text such as "abc" ends the reading here. The amount keeps its old value, but both
    // currencies have been replaced already.
    if (!number) throw engine::json::Error("amount: \"" + digits + "\" instead of a number");
    amount = *number;
  }

 private:
  // Works in both directions: the name starts as that of the current value, and f writes it or
  // replaces it. The way back to the enum runs even when writing, where GAME becomes "GAME" and
  // then GAME again. An unknown name throws before currency is changed.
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

  JSON_FIELDS_WITH(UserIdParams, achievementKey)
};

struct CompleteTaskParams : UserIdParams {
  int taskId = 0;

  JSON_FIELDS_WITH(UserIdParams, taskId)
};

struct UpgradeCardParams : UserIdParams {
  int cardId = 0;

  JSON_FIELDS_WITH(UserIdParams, cardId)
};

// To buy one or to open one.
struct LootboxParams : UserIdParams {
  // The record doesn't say whether to buy or to open; that depends on the request it is sent with.
  int lootboxId = 0;

  JSON_FIELDS_WITH(UserIdParams, lootboxId)
};

struct CraftBingoRecipeParams : UserIdParams {
  int recipeId = 0;

  JSON_FIELDS_WITH(UserIdParams, recipeId)
};

struct UseSpinParams : UserIdParams {
  int spinTypeId = 0;

  JSON_FIELDS_WITH(UserIdParams, spinTypeId)
};

struct RefuseOfferParams : UserIdParams {
  std::string offerKey;

  JSON_FIELDS_WITH(UserIdParams, offerKey)
};

struct ShareScoreParams : UserIdParams {
  // As a text, the score isn't bound to the range of a number type.
  std::string score;

  JSON_FIELDS_WITH(UserIdParams, score)
};

struct AddScoreParams : UserIdParams {
  int tournamentId = 0;
  std::string data;  // JSON: the merges by unit level

  JSON_FIELDS_WITH(UserIdParams, tournamentId, data)
};

struct PollParams : EmptyParams {
  // The third answer is 2. The default 0 is a real answer, the first, and doesn't mean that none
  // was given.
  int answer = 0;  // counts from 0
  int id = 0;

  JSON_FIELDS(answer, id)
};

// Of a poll or of a piece of news.
struct IdParams : EmptyParams {
  // Polls and news share this record, so only the request tells which of them the id belongs to.
  int id = 0;

  JSON_FIELDS(id)
};

}  // namespace net
