/*
 * Changes balances that live as entities, whole amounts in CurrencyAmount and hard currency in
 * FractionalCurrencyAmount. The overload taken decides which of the two is touched. Local changes
 * read the balance, replace it and then fire signals, so listeners already see the new amount.
 * Server replies write into the same entities, and for hard currency into the subtypes, from which
 * other systems form the sums.
 */
#include "features/economy/inside/CurrencyService.h"

#include "engine/EnumNames.h"
#include "features/economy/CurrencyEntities.h"

namespace economy {

// Until this has run, no reply from the server reaches the balances.
void CurrencyService::Initialize() {
  _subscriptions += _bus.Subscribe<account::SignalUserInfo>(this, &CurrencyService::OnUserInfo);
  _subscriptions += _bus.Subscribe<streak::SignalGetStreakInfo>(this, &CurrencyService::OnStreak);
  _subscriptions += _bus.Subscribe<SignalBalancesWithRounding>(this, &CurrencyService::OnBalances);
}

CurrencyEntity& CurrencyService::GetCurrency(ECurrencyType type) {
  if (CurrencyEntity* entity = _currencies.GetEntityWithCurrencyType(type)) return *entity;
  throw std::out_of_range("[CurrencyService] Not found currency with type: " + engine::EnumName(type));
}

CurrencyEntity& CurrencyService::GetSubcurrency(EHardCurrencyType type) {
  if (CurrencyEntity* entity = _currencies.GetEntityWithCurrencySubtype(type)) return *entity;
  throw std::out_of_range("[CurrencyService] Not found hard currency with subtype: " +
                          engine::EnumName(type));
}

// Unlike Addition, it fires no science signal and doesn't count towards the total earnings.
void CurrencyService::SetCurrency(ECurrencyType type, const core::BigInteger& value) {
  GetCurrency(type).ReplaceCurrencyAmount(value);
}

void CurrencyService::Addition(const CurrencyVo& currency) {
  CurrencyEntity& balance = GetCurrency(currency.Type);
  balance.ReplaceCurrencyAmount(balance.CurrencyAmount().Value + currency.Value);
  if (currency.Type == ECurrencyType::Science) {
    _bus.Fire(SignalEarnScience{currency.Value.To<std::int64_t>()});
  } else if (currency.Type == ECurrencyType::Soft) {
    // Spending leaves this total alone: after earning 100 and paying 30 the balance has grown by
    // 70, the total by 100.
    _profile.ReplaceTotalEarningSoftCurrency(_profile.TotalEarningSoftCurrency().Value + currency.Value);
  }
}

void CurrencyService::Addition(const FractionalCurrency& currency) {
  Change(currency.Type, currency.Value);
  if (currency.Type == ECurrencyType::Game) _bus.Fire(SignalEarnQarn{});
}

void CurrencyService::Substraction(const CurrencyVo& currency) {
  CurrencyEntity& balance = GetCurrency(currency.Type);
  balance.ReplaceCurrencyAmount(balance.CurrencyAmount().Value - currency.Value);
  if (currency.Type == ECurrencyType::Science) {
    _bus.Fire(SignalSpendScience{currency.Value.To<std::int64_t>()});
  }
}

void CurrencyService::Substraction(const FractionalCurrency& currency) {
  // The negated amount takes the same path as an addition, but SignalEarnQarn isn't fired.
  Change(currency.Type, -currency.Value);
}

// Game is the sum of Hard and PHard and is formed anew when one of them changes. A change to Game
// alone would be lost then, so Hard gets the same amount. With Hard 1 and PHard 6, spending 3
// leaves Game at 4 and Hard at -2, and the next sum is 4 again. Hard may therefore be negative
// while Game isn't.
void CurrencyService::Change(ECurrencyType type, const core::Decimal& amount) {
  const auto add = [&amount](CurrencyEntity& balance) {
    balance.ReplaceFractionalCurrencyAmount(balance.FractionalCurrencyAmount().Value + amount);
  };
  add(GetCurrency(type));
  // What the server has told in this frame is still to be summed up.
  if (type == ECurrencyType::Game) add(GetSubcurrency(EHardCurrencyType::Hard));
}

bool CurrencyService::IsCanBuy(const CurrencyVo& price) {
  // A price equal to the balance can be paid.
  return price.Value <= GetCurrency(price.Type).CurrencyAmount().Value;
}

bool CurrencyService::IsCanBuy(const FractionalCurrency& price) {
  return price.Value <= GetCurrency(price.Type).FractionalCurrencyAmount().Value;
}

void CurrencyService::OnUserInfo(const account::SignalUserInfo& signal) {
  // After a failed reply the old balance stays; its science value isn't looked at.
  if (!signal.Value.status.IsSuccess()) return;
  CreateEntityWithType(_currencies, core::BigInteger(signal.Value.science), ECurrencyType::Science);
}

void CurrencyService::OnStreak(const streak::SignalGetStreakInfo& signal) {
  if (!signal.Value.status.IsSuccess()) return;
  CreateEntityWithType(_currencies, core::BigInteger(signal.Value.freezeDays), ECurrencyType::StreakFreeze);
}

void CurrencyService::OnBalances(const SignalBalancesWithRounding& signal) {
  if (!signal.Value.status.IsSuccess()) return;
  for (const TickerBalanceEntry& entry : signal.Value.tickers) {
    // Tickers without a setting are skipped, and balances that the reply doesn't name keep their
    // amounts.
    if (const HardSettingsVo* setting = _keys.FindHardSetting(entry.ticker)) {
      CreateEntityWithSubType(_currencies, entry.amount, setting->CurrencyType);
    }
  }
}

}  // namespace economy
