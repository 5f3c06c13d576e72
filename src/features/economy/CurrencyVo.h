/*
 * Pairs an amount with its currency and guards the arithmetic on it. Sums, differences and
 * comparisons go through SameType, and each refusal ends in Fail, which throws
 * std::invalid_argument.
 */
#pragma once

#include "features/economy/EconomyRecords.h"

namespace economy {

// An amount of one currency. Two currencies never mix: whatever takes both throws.
template <class TAmount>
struct CurrencyAmount {
  ECurrencyType Type = ECurrencyType::Soft;
  TAmount Value;

  friend CurrencyAmount operator+(const CurrencyAmount& a, const CurrencyAmount& b) {
    // Braces evaluate from left to right, so the types are checked before anything is added.
    return {a.SameType(b), a.Value + b.Value};
  }
  friend CurrencyAmount operator-(const CurrencyAmount& a, const CurrencyAmount& b) {
    return {a.SameType(b), a.Value - b.Value};
  }
  friend CurrencyAmount operator*(const CurrencyAmount& a, int times) {
    // Zero is allowed and gives an amount of 0 in the same currency.
    if (times < 0) Fail("Currency can not be negative!");
    return {a.Type, a.Value * TAmount(times)};
  }
  friend std::weak_ordering operator<=>(const CurrencyAmount& a, const CurrencyAmount& b) {
    // Called for its check alone. Without it 5 Soft and 5 Science would count as equal.
    a.SameType(b);
    return a.Value <=> b.Value;
  }
  // Throws for different currencies too instead of returning false, so compare Type first where
  // they may be mixed.
  friend bool operator==(const CurrencyAmount& a, const CurrencyAmount& b) { return (a <=> b) == 0; }

  CurrencyState Serialize() const { return {Type, Value.ToString()}; }
  static CurrencyAmount Deserialize(const CurrencyState& state) {
    // Text that doesn't parse throws; it never turns into a zero balance.
    const std::optional<TAmount> value = TAmount::Parse(state.Value);
    if (!value) Fail("\"" + state.Value + "\" is no amount");
    return {state.Type, *value};
  }

 private:
  ECurrencyType SameType(const CurrencyAmount& other) const {
    if (Type != other.Type) Fail("Currency types do not match!");
    return Type;
  }
  [[noreturn]] static void Fail(const std::string& reason) {
    // The prefix tells which kind of amount failed, since both share this code.
    constexpr bool isWhole = std::is_same_v<TAmount, core::BigInteger>;
    throw std::invalid_argument((isWhole ? "[Currency] " : "[FractionalCurrency] ") + reason);
  }
};

using CurrencyVo = CurrencyAmount<core::BigInteger>;       // coins, science, days of the streak
using FractionalCurrency = CurrencyAmount<core::Decimal>;  // the hard currencies

}  // namespace economy
