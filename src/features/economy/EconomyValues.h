// What the server replies about money: purchases, prices, balances and the speed boosts.
#pragma once

#include "net/Values.h"

namespace economy {

struct HardCurrencyPurchasesValue : net::AValue {
  std::int64_t Price = 0;  // before the price coefficient

  void Describe(engine::json::Fields& f) {
    AValue::Describe(f);
    f("Price", Price);
  }
};

struct BuyCatValue : HardCurrencyPurchasesValue {
  int CatId = 0;

  void Describe(engine::json::Fields& f) {
    HardCurrencyPurchasesValue::Describe(f);
    f("CatId", CatId);
  }
};

struct BuySkillValue : HardCurrencyPurchasesValue {
  std::string SkillPurchaseKey;

  void Describe(engine::json::Fields& f) {
    HardCurrencyPurchasesValue::Describe(f);
    f("SkillPurchaseKey", SkillPurchaseKey);
  }
};

struct BuyScienceValue : HardCurrencyPurchasesValue {
  std::int64_t Reward = 0;

  void Describe(engine::json::Fields& f) {
    HardCurrencyPurchasesValue::Describe(f);
    f("Reward", Reward);
  }
};

struct QarnPriceValue : net::AValue {
  std::string NuvelPrice;
  engine::Decimal NuvelPriceCoefficient;  // how much hard currency a unit of the price lists is
  std::int64_t NuvelPriceLastUpdate = 0;  // server milliseconds

  void Describe(engine::json::Fields& f) {
    AValue::Describe(f);
    f("NuvelPrice", NuvelPrice);
    f("NuvelPriceCoefficient", NuvelPriceCoefficient);
    f("NuvelPriceLastUpdate", NuvelPriceLastUpdate);
  }
};

struct TickerBalanceEntry {
  std::string ticker;
  engine::Decimal amount;

  void Describe(engine::json::Fields& f) {
    f("ticker", ticker);
    f("amount", amount);
  }
};

struct BalancesWithRoundingValue : net::AValue {
  std::vector<TickerBalanceEntry> tickers;

  void Describe(engine::json::Fields& f) {
    AValue::Describe(f);
    f("tickers", tickers);
  }
};

struct BalanceConvertValue : net::AValue {
  bool isBalanceConverted = false;

  void Describe(engine::json::Fields& f) {
    AValue::Describe(f);
    f("isBalanceConverted", isBalanceConverted);
  }
};

// When the free speed boost, or the one for watching a video, was last used.
struct SpeedBoostTimeValue : net::AValue {
  std::int64_t latestRewardTime = 0;  // server milliseconds

  void Describe(engine::json::Fields& f) {
    AValue::Describe(f);
    f("latestRewardTime", latestRewardTime);
  }
};

}  // namespace economy
