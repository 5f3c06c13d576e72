#pragma once

#include <concepts>

#include "engine/Json.h"

namespace core {

using engine::BigInteger;
using engine::Decimal;

// The decimal number of the game's economy: a whole number of any size and how many of its last digits stand
// after the point. Nothing is rounded, only division cuts after 100 digits.
//
// 1.5 and 1.50 are ordered as equal, yet == tells them apart.
class BigDecimal {
 public:
  static const BigDecimal Zero;
  static const BigDecimal One;
  static const BigDecimal MinusOne;

  BigDecimal() = default;
  BigDecimal(BigInteger value, std::int32_t scale = 0)
      : _bigIntValue(std::move(value)), decimalCount(scale) {}
  template <std::integral T>
  BigDecimal(T value) : _bigIntValue(value) {}
  // Exactly what the float holds: 0.1 gives 0.1000000000000000055511151231257827...
  // Throws std::invalid_argument for infinity and NaN.
  BigDecimal(double value);
  BigDecimal(const Decimal& value) : BigDecimal(value.Digits(), value.Digits() == 0 ? 0 : value.Scale()) {}

  // Takes "." and the decimal separator of the user's language. Throws std::invalid_argument.
  static BigDecimal Parse(std::string_view text);
  // Zero when the text is no number.
  static bool TryParse(std::string_view text, BigDecimal& value);
  std::string ToString() const;

  int Sign() const { return _bigIntValue.Sign(); }
  // Towards zero.
  BigInteger GetWholePart() const;
  // What is left without the whole part, with the sign: -1.25 gives -0.25.
  BigDecimal GetDecimals() const;

  // The whole part. Throws std::overflow_error when the type can't hold it.
  template <std::integral T>
  T To() const {
    return GetWholePart().To<T>();
  }
  // The nearest double; infinite when it is too large for one.
  double ToDouble() const;
  float ToFloat() const { return static_cast<float>(ToDouble()); }
  // Cuts the digits that don't fit. Throws std::overflow_error when the whole part doesn't fit.
  Decimal ToDecimal() const;

  friend BigDecimal operator+(const BigDecimal& x, const BigDecimal& y);
  friend BigDecimal operator-(const BigDecimal& x, const BigDecimal& y) { return x + -y; }
  friend BigDecimal operator*(const BigDecimal& x, const BigDecimal& y) {
    return {x._bigIntValue * y._bigIntValue, x.decimalCount + y.decimalCount};
  }
  // These two throw std::overflow_error when y is zero.
  friend BigDecimal operator/(const BigDecimal& x, const BigDecimal& y);
  friend BigDecimal operator%(const BigDecimal& x, const BigDecimal& y);
  BigDecimal operator-() const { return {-_bigIntValue, decimalCount}; }
  BigDecimal operator+() const { return *this; }
  BigDecimal& operator+=(const BigDecimal& other) { return *this = *this + other; }
  BigDecimal& operator-=(const BigDecimal& other) { return *this = *this - other; }
  BigDecimal& operator*=(const BigDecimal& other) { return *this = *this * other; }
  BigDecimal& operator/=(const BigDecimal& other) { return *this = *this / other; }
  BigDecimal& operator++() { return *this += One; }
  BigDecimal& operator--() { return *this -= One; }

  static BigDecimal Abs(const BigDecimal& x) { return x.Sign() < 0 ? -x : x; }
  static BigDecimal Pow(const BigDecimal& base, std::int32_t exponent);
  // The left one when both are equal.
  static const BigDecimal& Max(const BigDecimal& left, const BigDecimal& right) {
    return left < right ? right : left;
  }
  static const BigDecimal& Min(const BigDecimal& left, const BigDecimal& right) {
    return left <= right ? left : right;
  }

  // -1, 0 or 1.
  static int Compare(const BigDecimal& a, const BigDecimal& b);
  friend std::weak_ordering operator<=>(const BigDecimal& a, const BigDecimal& b) {
    return Compare(a, b) <=> 0;
  }
  friend bool operator==(const BigDecimal& a, const BigDecimal& b) {
    return a.decimalCount == b.decimalCount && a._bigIntValue == b._bigIntValue;
  }

  // The same number with at least this many digits after the point.
  BigDecimal IncreaseDecimals(std::int32_t decimals) const;
  // Without zeros at the end of the digits after the point.
  BigDecimal TrimDecimals() const;
  BigDecimal MultiplyByTen() const;

  void Describe(engine::json::Fields& f);

 private:
  friend struct std::hash<BigDecimal>;

  BigInteger _bigIntValue;
  std::int32_t decimalCount = 0;
};

}  // namespace core

template <>
struct std::hash<core::BigDecimal> {
  size_t operator()(const core::BigDecimal& value) const {
    return value._bigIntValue.Hash() ^ static_cast<size_t>(value.decimalCount);
  }
};
