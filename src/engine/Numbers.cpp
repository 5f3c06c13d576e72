#include "engine/Numbers.h"

#include <charconv>

namespace engine {
namespace {

const BigInteger LargestDigits = (BigInteger(1) << Decimal::DigitBits) - 1;

bool IsBlank(char c) { return c == ' ' || (c >= '\t' && c <= '\r'); }
bool IsDigit(char c) { return c >= '0' && c <= '9'; }

// value / 10^count, to the nearest; halfway goes to the even neighbour.
BigInteger DropDigits(const BigInteger& value, unsigned count) {
  const BigInteger divisor = PowerOfTen(count);
  BigInteger quotient, rest;
  boost::multiprecision::divide_qr(value, divisor, quotient, rest);
  const int half = (rest * 2).compare(divisor);
  if (half > 0 || (half == 0 && (quotient & 1) != 0)) ++quotient;
  return quotient;
}

}  // namespace

std::optional<BigInteger> ParseBigInteger(std::string_view text) {
  while (!text.empty() && IsBlank(text.front())) text.remove_prefix(1);
  while (!text.empty() && IsBlank(text.back())) text.remove_suffix(1);
  const bool isNegative = text.starts_with('-');
  if (isNegative || text.starts_with('+')) text.remove_prefix(1);
  if (text.empty() || !std::all_of(text.begin(), text.end(), IsDigit)) return std::nullopt;
  text.remove_prefix(std::min(text.find_first_not_of('0'), text.size() - 1));
  BigInteger value;
  if (text.size() < 19) {
    std::int64_t small = 0;
    std::from_chars(text.data(), text.data() + text.size(), small);
    value = small;
  } else {
    value = BigInteger(std::string(text));
  }
  return isNegative ? BigInteger(-value) : value;
}

BigInteger PowerOfTen(unsigned exponent) {
  static const auto powers = [] {
    std::array<BigInteger, 101> result;
    result[0] = 1;
    for (size_t i = 1; i < result.size(); ++i) result[i] = result[i - 1] * 10;
    return result;
  }();
  return exponent < powers.size() ? powers[exponent] : boost::multiprecision::pow(BigInteger(10), exponent);
}

Decimal::Decimal(std::int64_t value)
    : _low(value < 0 ? 0 - static_cast<std::uint64_t>(value) : static_cast<std::uint64_t>(value)),
      _isNegative(value < 0) {}

Decimal::Decimal(const BigInteger& digits, int scale) : _isNegative(digits < 0) {
  BigInteger size = boost::multiprecision::abs(digits);
  if (scale < 0) {
    if (size != 0 && scale < -MaxScale) throw std::overflow_error("the number is too large for a decimal");
    if (size != 0) size *= PowerOfTen(static_cast<unsigned>(-scale));
    scale = 0;
  }
  if (scale > MaxScale || size > LargestDigits) {
    // Dropped in one go: rounding twice could go wrong.
    int drop = std::max(0, scale - MaxScale);
    BigInteger rounded = DropDigits(size, static_cast<unsigned>(drop));
    while (rounded > LargestDigits && drop < scale) rounded = DropDigits(size, static_cast<unsigned>(++drop));
    if (rounded > LargestDigits) throw std::overflow_error("the number is too large for a decimal");
    size = rounded;
    scale -= drop;
  }
  _low = static_cast<std::uint64_t>(size & ~std::uint64_t{0});
  _high = static_cast<std::uint32_t>(size >> 64);
  _scale = static_cast<std::uint8_t>(scale);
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
    if (text.substr(end + 1).starts_with('+')) ++start;
    const auto [stop, error] = std::from_chars(start, text.data() + text.size(), exponent);
    if (error != std::errc() || stop != text.data() + text.size()) return std::nullopt;
  }
  // A longer text is no price; it would only cost time.
  constexpr size_t LongestText = 1000;
  if (digits.size() > LongestText || exponent > 100 || exponent < -1000) return std::nullopt;
  const std::optional<BigInteger> value = ParseBigInteger(digits);
  if (!value) return std::nullopt;
  try {
    return Decimal(*value, static_cast<int>(scale) - exponent);
  } catch (const std::overflow_error&) {
    return std::nullopt;
  }
}

std::string Decimal::ToString() const {
  std::string text = BigInteger(boost::multiprecision::abs(Digits())).str();
  if (_scale > 0) {
    if (text.size() <= _scale) text.insert(0, _scale + 1 - text.size(), '0');
    text.insert(text.size() - _scale, ".");
  }
  return _isNegative ? "-" + text : text;
}

BigInteger Decimal::Digits() const {
  const BigInteger size = (BigInteger(_high) << 64) | _low;
  return _isNegative ? BigInteger(-size) : size;
}

BigInteger Decimal::WholePart() const { return Digits() / PowerOfTen(_scale); }

Decimal Decimal::Round(int scale) const {
  if (scale >= _scale) return *this;
  const BigInteger size =
      DropDigits(boost::multiprecision::abs(Digits()), static_cast<unsigned>(_scale - scale));
  return Decimal(_isNegative ? BigInteger(-size) : size, scale);
}

double Decimal::ToDouble() const {
  double value = 0;
  const std::string text = ToString();
  std::from_chars(text.data(), text.data() + text.size(), value);
  return value;
}

Decimal Decimal::operator-() const {
  Decimal result = *this;
  result._isNegative = !_isNegative && (_low != 0 || _high != 0);
  return result;
}

Decimal operator+(const Decimal& a, const Decimal& b) {
  const int scale = std::max(a._scale, b._scale);
  return Decimal(a.Digits() * PowerOfTen(static_cast<unsigned>(scale - a._scale)) +
                     b.Digits() * PowerOfTen(static_cast<unsigned>(scale - b._scale)),
                 scale);
}

Decimal operator*(const Decimal& a, const Decimal& b) {
  return Decimal(a.Digits() * b.Digits(), a._scale + b._scale);
}

Decimal operator/(const Decimal& a, const Decimal& b) {
  if (b == Decimal()) throw std::overflow_error("a decimal was divided by zero");
  // Two digits more than fit, and one more for whatever follows, so that the rounding knows of it.
  constexpr int Scale = Decimal::MaxScale + 2;
  BigInteger quotient, rest;
  boost::multiprecision::divide_qr(
      BigInteger(a.Digits() * PowerOfTen(static_cast<unsigned>(Scale + b._scale))),
      BigInteger(b.Digits() * PowerOfTen(a._scale)), quotient, rest);
  if (rest != 0) return Decimal(quotient * 10 + (a._isNegative == b._isNegative ? 1 : -1), Scale + 1);
  int scale = Scale;
  const int shortest = std::max(0, a._scale - b._scale);
  while (scale > shortest && quotient % 10 == 0) {
    quotient /= 10;
    --scale;
  }
  return Decimal(quotient, scale);
}

std::weak_ordering operator<=>(const Decimal& a, const Decimal& b) {
  const unsigned scale = std::max(a._scale, b._scale);
  const int order = BigInteger(a.Digits() * PowerOfTen(scale - a._scale))
                        .compare(BigInteger(b.Digits() * PowerOfTen(scale - b._scale)));
  return order <=> 0;
}

}  // namespace engine
