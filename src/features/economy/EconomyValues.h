// What the server replies about money: purchases, prices, balances and the speed boosts.
#pragma once

#include "net/Values.h"

namespace economy {

struct HardCurrencyPurchasesValue : net::AValue {
  std::int64_t Price = 0;  // before the price coefficient

  JSON_FIELDS_WITH(AValue, Price)
};

struct BuyCatValue : HardCurrencyPurchasesValue {
  int CatId = 0;

  JSON_FIELDS_WITH(HardCurrencyPurchasesValue, CatId)
};

struct BuySkillValue : HardCurrencyPurchasesValue {
  std::string SkillPurchaseKey;

  JSON_FIELDS_WITH(HardCurrencyPurchasesValue, SkillPurchaseKey)
};

struct BuyScienceValue : HardCurrencyPurchasesValue {
  std::int64_t Reward = 0;

  JSON_FIELDS_WITH(HardCurrencyPurchasesValue, Reward)
};

struct QarnPriceValue : net::AValue {
  std::string NuvelPrice;
  engine::Decimal NuvelPriceCoefficient;  // how much hard currency a unit of the price lists is
  std::int64_t NuvelPriceLastUpdate = 0;  // server milliseconds

  JSON_FIELDS_WITH(AValue, NuvelPrice, NuvelPriceCoefficient, NuvelPriceLastUpdate)
};

struct TickerBalanceEntry {
  std::string ticker;
  engine::Decimal amount;

  JSON_FIELDS(ticker, amount)
};

struct BalancesWithRoundingValue : net::AValue {
  std::vector<TickerBalanceEntry> tickers;

  JSON_FIELDS_WITH(AValue, tickers)
};

struct BalanceConvertValue : net::AValue {
  bool isBalanceConverted = false;

  JSON_FIELDS_WITH(AValue, isBalanceConverted)
};

// When the free speed boost, or the one for watching a video, was last used.
struct SpeedBoostTimeValue : net::AValue {
  std::int64_t latestRewardTime = 0;  // server milliseconds

  JSON_FIELDS_WITH(AValue, latestRewardTime)
};

}  // namespace economy
