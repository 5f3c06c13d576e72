#pragma once

#include "core/BigDecimal.h"

namespace core {

// Amounts as players read them: 1,234 or 1,234K.
struct SIUtils {
  // In groups of three digits; nothing for zero.
  static std::string GetValue(const BigInteger& amount);
  static std::string GetValue(std::int64_t amount) { return GetValue(BigInteger(amount)); }
  // All digits, not grouped.
  static std::string GetValue(const BigDecimal& amount) { return amount.ToString(); }

  // From a million on, the first four to six digits and a suffix: K, M, B, T, Q, aa, ab, ... The rest is cut
  // off.
  static std::string GetValueWithSuffix(const BigInteger& amount, bool withFormat);
  static std::string GetValueWithSuffix(std::int64_t amount, bool withFormat) {
    return GetValueWithSuffix(BigInteger(amount), withFormat);
  }
  static std::string GetValueWithSuffix(const BigDecimal& amount, bool withFormat) {
    return GetValueWithSuffix(amount.GetWholePart(), withFormat);
  }

  // Grouped as in GetValue, or plain digits.
  static std::string GetValueString(const BigInteger& amount, bool withFormat);
  // For 1000^index.
  static std::string GetSuffix(int index);
};

}  // namespace core
