/*
 * Computes with exact decimals by way of BigInteger. The operators turn both operands into signed
 * whole numbers, calculate with these, and hand digits and scale to the constructor below, which
 * rounds what is too long, throws on what is too large and packs the rest into 96 bits. Parse
 * takes the same path from text. Size and sign are stored apart, so the code takes care that zero
 * carries no minus.
 */
#include "engine/Numbers.h"

#include <charconv>

#include "engine/ParseDouble.h"

namespace engine {
namespace {

const BigInteger LargestDigits = (BigInteger(1) << Decimal::DigitBits) - 1;

bool IsDigit(char c) { return c >= '0' && c <= '9'; }

// value / 10^count, to the nearest; halfway goes to the even neighbour.
BigInteger DropDigits(const BigInteger& value, unsigned count) {
  // The value mustn't be negative, since the remainder is compared as a size. With count 1, 25
  // leaves 2 and exactly half, and stays at the even 2; 35 becomes 4. With count 0 the divisor is
  // 1 and the value comes back unchanged.
  const BigInteger divisor = BigInteger::PowerOfTen(count);
  auto [quotient, rest] = BigInteger::Divide(value, divisor);
  const int half = (rest * 2).Compare(divisor);
  if (half > 0 || (half == 0 && quotient.IsOdd())) ++quotient;
  return quotient;
}

}  // namespace

// Subtracting as unsigned also works for the smallest value, whose size, 2^63, no std::int64_t can
// hold.
Decimal::Decimal(std::int64_t value)
    : _low(value < 0 ? 0 - static_cast<std::uint64_t>(value) : static_cast<std::uint64_t>(value)),
      _isNegative(value < 0) {}

Decimal::Decimal(const BigInteger& digits, int scale) : _isNegative(digits < 0) {
  BigInteger size = BigInteger::Abs(digits);
  // A negative scale stands for zeros before the point: digits 5 with scale -2 become 500 with
  // scale 0. Beyond -28 even the digit 1 would exceed 96 bits, so that is refused before a huge
  // power is computed; zero fits at any scale.
  if (scale < 0) {
    if (size != 0 && scale < -MaxScale) throw std::overflow_error("the number is too large for a decimal");
    if (size != 0) size *= BigInteger::PowerOfTen(static_cast<unsigned>(-scale));
    scale = 0;
  }
  if (scale > MaxScale || size > LargestDigits) {
    // Dropped in one go: rounding twice could go wrong.
    int drop = std::max(0, scale - MaxScale);
    // Each try starts again from the full size: 1.46 rounded by way of 1.5 would end at 2 instead
    // of 1. Only digits after the point may go, so drop stops at scale, and what is still too
    // large then throws.
    BigInteger rounded = DropDigits(size, static_cast<unsigned>(drop));
    while (rounded > LargestDigits && drop < scale) rounded = DropDigits(size, static_cast<unsigned>(++drop));
    if (rounded > LargestDigits) throw std::overflow_error("the number is too large for a decimal");
    size = rounded;
    scale -= drop;
  }
  _low = size.LowBits();
  _high = static_cast<std::uint32_t>((size >> 64).LowBits());
  _scale = static_cast<std::uint8_t>(scale);
  // A small negative number may have been rounded to zero, which would otherwise print with a
  // minus.
  if (size == 0) _isNegative = false;
}

std::optional<Decimal> Decimal::Parse(std::string_view text) {
  const size_t sign = text.starts_with('-') || text.starts_with('+') ? 1 : 0;
  size_t end = sign, scale = 0;
  std::string digits(text.substr(0, sign));
  bool afterPoint = false;
  for (; end < text.size(); ++end) {
    if (IsDigit(text[end])) {
      digits += text[end];
      // Counts the digits after the point: "12.50" gives the digits 1250 and scale 2.
      scale += afterPoint;
    } else if (text[end] == '.' && !afterPoint) {
      afterPoint = true;
    } else {
      break;
    }
  }
  int exponent = 0;
  if (end < text.size()) {
    if (text[end] != 'e' && text[end] != 'E') return std::nullopt;
    const char* start = text.data() + end + 1;
    // std::from_chars takes a minus but no plus.
    if (text.substr(end + 1).starts_with('+')) ++start;
    const auto [stop, error] = std::from_chars(start, text.data() + text.size(), exponent);
    if (error != std::errc() || stop != text.data() + text.size()) return std::nullopt;
  }
  // A longer text is no price; it would only cost time.
  constexpr size_t LongestText = 1000;
  if (digits.size() > LongestText || exponent > 100 || exponent < -1000) return std::nullopt;
  const std::optional<BigInteger> value = BigInteger::Parse(digits);
  if (!value) return std::nullopt;
  try {
    // "1.25e3" arrives here as 125 with scale 2 - 3 = -1 and becomes 1250. The limits above keep
    // the scale between -100 and 2000. Too many decimals are rounded, so "1e-30" gives zero; only
    // a number that is too large gives nothing.
    return Decimal(*value, static_cast<int>(scale) - exponent);
  } catch (const std::overflow_error&) {
    return std::nullopt;
  }
}

std::string Decimal::ToString() const {
  std::string text = BigInteger::Abs(Digits()).ToString();
  if (_scale > 0) {
    // Leaves at least one digit before the point: 5 with scale 2 is filled up to "005" and becomes
    // "0.05".
    if (text.size() <= _scale) text.insert(0, _scale + 1 - text.size(), '0');
    text.insert(text.size() - _scale, 1, '.');
  }
  return _isNegative ? "-" + text : text;
}

BigInteger Decimal::Digits() const {
  const BigInteger size = (BigInteger(_high) << 64) + _low;
  return _isNegative ? -size : size;
}

BigInteger Decimal::WholePart() const { return Digits() / BigInteger::PowerOfTen(_scale); }

Decimal Decimal::Round(int scale) const {
  // No zeros are added: 2.5 rounded to two digits stays 2.5. A negative scale rounds before the
  // point: 1250 to -2 gives 12 with scale -2, which is 1200.
  if (scale >= _scale) return *this;
  const BigInteger size = DropDigits(BigInteger::Abs(Digits()), static_cast<unsigned>(_scale - scale));
  return Decimal(_isNegative ? -size : size, scale);
}

double Decimal::ToDouble() const { return ParseDouble(ToString()).value(); }

Decimal Decimal::operator-() const {
  Decimal result = *this;
  result._isNegative = !_isNegative && (_low != 0 || _high != 0);
  return result;
}

Decimal operator+(const Decimal& a, const Decimal& b) {
  // The larger scale loses nothing: 1.5 + 2.25 is 150 + 225 with scale 2.
  const int scale = std::max(a._scale, b._scale);
  return Decimal(a.Digits() * BigInteger::PowerOfTen(static_cast<unsigned>(scale - a._scale)) +
                     b.Digits() * BigInteger::PowerOfTen(static_cast<unsigned>(scale - b._scale)),
                 scale);
}

Decimal operator*(const Decimal& a, const Decimal& b) {
  return Decimal(a.Digits() * b.Digits(), a._scale + b._scale);
}

Decimal operator/(const Decimal& a, const Decimal& b) {
  if (b == Decimal()) throw std::overflow_error("a decimal was divided by zero");
  // Two digits more than fit, and one more for whatever follows, so that the rounding knows of it.
  constexpr int Scale = Decimal::MaxScale + 2;
  auto [quotient, rest] =
      BigInteger::Divide(a.Digits() * BigInteger::PowerOfTen(static_cast<unsigned>(Scale + b._scale)),
                         b.Digits() * BigInteger::PowerOfTen(a._scale));
  // The digit 1 stands for the endless rest: a quotient that seems to end in exactly half is then
  // seen to lie above it. Its sign comes from the operands, since the quotient may be zero.
  if (rest != 0) return Decimal(quotient * 10 + (a._isNegative == b._isNegative ? 1 : -1), Scale + 1);
  int scale = Scale;
  // An exact result sheds its spare zeros, but keeps as many decimals as a has more than b: 5.00 /
  // 2 gives 2.50, and 1 / 4 gives 0.25. This bound also ends the loop for a quotient of zero.
  const int shortest = std::max(0, a._scale - b._scale);
  while (scale > shortest && quotient % 10 == 0) {
    quotient /= 10;
    --scale;
  }
  return Decimal(quotient, scale);
}

// Weak, because equal numbers may still differ in scale and print differently.
std::weak_ordering operator<=>(const Decimal& a, const Decimal& b) {
  const unsigned scale = std::max(a._scale, b._scale);
  const int order = BigInteger(a.Digits() * BigInteger::PowerOfTen(scale - a._scale))
                        .Compare(BigInteger(b.Digits() * BigInteger::PowerOfTen(scale - b._scale)));
  return order <=> 0;
}

}  // namespace engine
