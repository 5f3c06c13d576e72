/*
 * Converts server texts and settings into exact amounts and passes each settings update on to the
 * subscribers.
 */
#include "features/economy/NuvelUtils.h"

namespace economy {

using engine::BigInteger;
using engine::Decimal;

// With an accuracy of 2, 1.239 becomes 123.9, then 123, then 1.23.
Decimal NuvelUtils::RoundValue(const Decimal& value) const {
  const Decimal divider(BigInteger::PowerOfTen(static_cast<unsigned>(_roundingAccuracy)), 0);
  return Decimal((value * divider).WholePart(), 0) / divider;
}

Decimal NuvelUtils::ToDecimal(std::string text) {
  const std::string original = text;
  // Commas count as grouping, so "1,234.5" reads as 1234.5, and "1,5" as 15.
  std::erase_if(text, [](char c) { return c == ',' || c == ' '; });
  if (const std::optional<Decimal> value = Decimal::Parse(text)) return *value;
  throw std::invalid_argument("[NuvelUtils] \"" + original + "\" is no amount");
}

void NuvelUtils::UpdateSettings(const Decimal& coefficient, int roundingAccuracy) {
  if (coefficient > Decimal()) {
    _coefficient = coefficient;
  } else {
    engine::Log::Error("[NuvelUtils] Not a price coefficient: " + coefficient.ToString());
  }
  constexpr int MostDecimals = 9;
  if (roundingAccuracy >= 0 && roundingAccuracy <= MostDecimals) {
    _roundingAccuracy = roundingAccuracy;
  } else {
    engine::Log::Error("[NuvelUtils] Not a rounding accuracy: " + std::to_string(roundingAccuracy));
  }
  // Comes after both checks, so that a callback which converts a price works with the new
  // coefficient and the new accuracy together.
  _updates.OnNext(_coefficient);
}

}  // namespace economy
