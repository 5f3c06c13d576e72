/*
 * Decimal numbers of any size, held as a whole number and a count of decimals: 12.34 is 1234 with
 * 2. Addition, division, remainder and comparison first bring both sides to one scale through
 * Align, then work on whole numbers. One value can have several forms, such as 1.5 and 1.50;
 * Compare treats them as equal, and only some operations trim the zeros. Results are exact except
 * where a division or a double needs more than MostQuotientDigits decimals.
 */
#include "core/BigDecimal.h"

#include <QLocale>

#include "engine/ParseDouble.h"

namespace core {
namespace {

// Further decimals are cut off, not rounded: 1 / 3 keeps a hundred threes.
constexpr std::int32_t MostQuotientDigits = 100;

// The exponent must not be negative: the cast would turn -1 into 4294967295.
BigInteger PowerOfTen(std::int32_t exponent) {
  return BigInteger::PowerOfTen(static_cast<unsigned>(exponent));
}

// Makes both scales the larger of the two.
template <class TAction>
auto Align(const BigInteger& x, std::int32_t xScale, const BigInteger& y, std::int32_t yScale,
           TAction action) {
  if (xScale == yScale) return action(x, y, xScale);
  // For 1.5 and 0.25, 15 with one decimal becomes 150, and the action gets 150, 25 and scale 2.
  if (xScale < yScale) return action(BigInteger(x * PowerOfTen(yScale - xScale)), y, yScale);
  return action(x, BigInteger(y * PowerOfTen(xScale - yScale)), xScale);
}

}  // namespace

const BigDecimal BigDecimal::Zero;
const BigDecimal BigDecimal::One = 1;
const BigDecimal BigDecimal::MinusOne = -1;

// Takes the double's exact binary value, so 0.1 gets 55 decimals. Parse("0.1") gives a plain
// tenth.
BigDecimal::BigDecimal(double value) {
  if (std::isnan(value)) throw std::invalid_argument("Argument is not a number");
  if (std::isinf(value)) throw std::invalid_argument("Argument is infinity");
  // Zero has no lowest set bit: the shift below would be by 64, which is undefined.
  if (value == 0) return;
  int exponent = 0;
  constexpr int Bits = std::numeric_limits<double>::digits;
  // Splits the value into a whole number times a power of two, then drops trailing zero bits.
  // 0.375 ends as 3 with exponent -3.
  auto digits = static_cast<std::int64_t>(std::ldexp(std::frexp(value, &exponent), Bits));
  exponent -= Bits;
  const int zeros = std::countr_zero(static_cast<std::uint64_t>(digits));
  digits >>= zeros;
  exponent += zeros;
  _bigIntValue = digits;
  if (exponent >= 0) {
    _bigIntValue <<= static_cast<unsigned>(exponent);
  } else {
    // Odd digits / 2^n have exactly n decimals.
    decimalCount = std::min(-exponent, MostQuotientDigits);
    // Multiplies before dividing, to keep the decimals: 0.375 is 3 * 1000 / 8 = 375 with 3
    // decimals.
    _bigIntValue =
        _bigIntValue * PowerOfTen(decimalCount) / (BigInteger(1) << static_cast<unsigned>(-exponent));
  }
}

BigDecimal BigDecimal::Parse(std::string_view text) {
  // Read once, at the first call; a later change of the default locale has no effect here.
  static const std::array<std::string, 2> PossibleDecimalSeparators = {QLocale().decimalPoint().toStdString(),
                                                                       "."};
  std::string digits(text.substr(0, text.find_last_not_of(" \t\r\n") + 1));
  std::int32_t scale = 0;
  for (const std::string& separator : PossibleDecimalSeparators) {
    const size_t position = digits.find(separator);
    if (position == digits.npos) continue;
    digits.erase(position, separator.size());
    // What stood behind the separator gives the scale: "-1.5" becomes "-15" with position 2, so 3
    // - 2 = 1.
    scale = static_cast<std::int32_t>(digits.size() - position);
    // Otherwise ".-5" would pass.
    if (digits.find_first_not_of("0123456789", position) != digits.npos) digits.clear();
    break;
  }
  std::optional<BigInteger> value = BigInteger::Parse(digits);
  if (!value) throw std::invalid_argument("\"" + std::string(text) + "\" is no decimal number");
  return {*std::move(value), scale};
}

bool BigDecimal::TryParse(std::string_view text, BigDecimal& value) {
  try {
    value = Parse(text);
    return true;
  } catch (const std::invalid_argument&) {
    value = Zero;
    return false;
  }
}

std::string BigDecimal::ToString() const {
  std::string text = BigInteger::Abs(_bigIntValue).ToString();
  const auto scale = static_cast<size_t>(decimalCount);
  if (scale > 0) {
    // Pads so that a digit stands before the point: 5 with 3 decimals becomes "0005", then
    // "0.005". The sign is added last, so it doesn't count as a digit.
    if (text.size() <= scale) text.insert(0, scale + 1 - text.size(), '0');
    text.insert(text.size() - scale, ".");
  }
  return Sign() < 0 ? "-" + text : text;
}

BigInteger BigDecimal::GetWholePart() const {
  return decimalCount == 0 ? _bigIntValue : BigInteger(_bigIntValue / PowerOfTen(decimalCount));
}

BigDecimal BigDecimal::GetDecimals() const {
  return {decimalCount == 0 ? BigInteger() : BigInteger(_bigIntValue % PowerOfTen(decimalCount)),
          decimalCount};
}

double BigDecimal::ToDouble() const {
  // Both sides are exact up to here, so their quotient is the nearest double.
  constexpr std::int64_t LargestExact = std::int64_t{1} << std::numeric_limits<double>::digits;
  // 10^22 is the largest power of ten that a double holds exactly.
  constexpr std::int32_t LargestExactPower = 22;
  if (decimalCount <= LargestExactPower && BigInteger::Abs(_bigIntValue) <= LargestExact) {
    return _bigIntValue.ToDouble() / PowerOfTen(decimalCount).ToDouble();
  }
  if (const std::optional<double> value = engine::ParseDouble(ToString())) return *value;
  const bool isLarge = GetWholePart() != 0;
  // With no result from the text, the whole part decides between infinity and zero, and the sign
  // is kept.
  return std::copysign(isLarge ? std::numeric_limits<double>::infinity() : 0.0, Sign());
}

Decimal BigDecimal::ToDecimal() const {
  std::int32_t scale = std::min(decimalCount, Decimal::MaxScale);
  BigInteger digits = _bigIntValue / PowerOfTen(decimalCount - scale);
  // Gives up one decimal at a time until the digits fit. The whole part is never shortened.
  for (; scale > 0 && BigInteger::Abs(digits) >> Decimal::DigitBits != 0; --scale) digits /= 10;
  return Decimal(digits, scale);
}

BigDecimal operator+(const BigDecimal& x, const BigDecimal& y) {
  return Align(
      x._bigIntValue, x.decimalCount, y._bigIntValue, y.decimalCount,
      [](const BigInteger& a, const BigInteger& b, std::int32_t scale) { return BigDecimal(a + b, scale); });
}

BigDecimal operator/(const BigDecimal& x, const BigDecimal& y) {
  return Align(x._bigIntValue, x.decimalCount, y._bigIntValue, y.decimalCount,
               [](const BigInteger& a, const BigInteger& b, std::int32_t) {
                 // Equal scales cancel out: 7.5 / 2.5 is 75 / 25, a plain 3.
                 if (auto [quotient, rest] = BigInteger::Divide(a, b); rest == 0) return BigDecimal(quotient);
                 // All digits at once. If nothing is left over, those after the last that counts are zeros.
                 auto [quotient, rest] = BigInteger::Divide(a * PowerOfTen(MostQuotientDigits), b);
                 const BigDecimal result(std::move(quotient), MostQuotientDigits);
                 return rest == 0 ? result.TrimDecimals() : result;
               });
}

BigDecimal operator%(const BigDecimal& x, const BigDecimal& y) {
  return Align(x._bigIntValue, x.decimalCount, y._bigIntValue, y.decimalCount,
               [](const BigInteger& a, const BigInteger& b, std::int32_t scale) {
                 // The remainder keeps the common scale: 5.5 % 2 is 55 % 20 = 15 with one decimal,
                 // so 1.5.
                 return BigDecimal(a % b, scale).TrimDecimals();
               });
}

BigDecimal BigDecimal::Pow(const BigDecimal& base, std::int32_t exponent) {
  if (exponent == 0) return One;
  if (exponent < 0) {
    if (base == Zero) throw std::invalid_argument("cannot raise zero to a negative power");
    // The reciprocal comes first, so its cut at a hundred decimals carries into the power.
    return Pow(One / base, -exponent);
  }
  // Decimals multiply with the exponent: 1.5 squared is 225 with 2 decimals, 2.25.
  return {BigInteger::Pow(base._bigIntValue, static_cast<unsigned>(exponent)), base.decimalCount * exponent};
}

int BigDecimal::Compare(const BigDecimal& a, const BigDecimal& b) {
  // Different signs settle it without scaling either number.
  if (a.Sign() != b.Sign()) return a.Sign() < b.Sign() ? -1 : 1;
  const int order =
      Align(a._bigIntValue, a.decimalCount, b._bigIntValue, b.decimalCount,
            [](const BigInteger& x, const BigInteger& y, std::int32_t) { return x.Compare(y); });
  return (order > 0) - (order < 0);
}

BigDecimal BigDecimal::IncreaseDecimals(std::int32_t decimals) const {
  if (decimals <= decimalCount) return *this;
  return {_bigIntValue * PowerOfTen(decimals - decimalCount), decimals};
}

BigDecimal BigDecimal::TrimDecimals() const {
  BigDecimal result = *this;
  // In large steps first, since a division may leave a hundred zeros.
  for (std::int32_t step = 64; step > 0; step /= 2) {
    // For 1 / 4, 98 zeros go in three divisions, by 64, 32 and 2 digits.
    while (result.decimalCount >= step) {
      auto [quotient, rest] = BigInteger::Divide(result._bigIntValue, PowerOfTen(step));
      if (rest != 0) break;
      result._bigIntValue = std::move(quotient);
      result.decimalCount -= step;
    }
  }
  return result;
}

BigDecimal BigDecimal::MultiplyByTen() const {
  return decimalCount > 0 ? BigDecimal(_bigIntValue, decimalCount - 1) : BigDecimal(_bigIntValue * 10);
}

void BigDecimal::Describe(engine::json::Fields& f) {
  std::string bigInt = _bigIntValue.ToString();
  f("bigInt", bigInt);
  f("decimalCount", decimalCount);
  if (!f.IsReading()) return;
  const std::optional<BigInteger> value = bigInt.empty() ? BigInteger() : BigInteger::Parse(bigInt);
  // A negative count would break PowerOfTen, so it is refused on reading.
  if (!value || decimalCount < 0) throw engine::json::Error("bigInt, decimalCount: no decimal number");
  _bigIntValue = *value;
}

}  // namespace core
