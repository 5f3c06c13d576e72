#pragma once

#include <cstdint>
#include <optional>
#include <string>
#include <string_view>

#include "engine/BigInteger.h"

namespace engine {

// An exact decimal number for prices: up to 96 bits of digits, 0 to 28 of them after the point. It keeps the
// zeros it was given: 2.50 stays 2.50, yet equals 2.5. What doesn't fit is rounded half to even; what is too
// large throws std::overflow_error.
class Decimal {
 public:
  static constexpr int MaxScale = 28;
  static constexpr int DigitBits = 96;

  Decimal() = default;
  Decimal(std::int64_t value);
  Decimal(const BigInteger& digits, int scale);

  // "-12.50"; an exponent is understood ("1.25e3"), since it may occur in JSON.
  static std::optional<Decimal> Parse(std::string_view text);
  std::string ToString() const;

  // All digits as one whole number, with the sign: 12.50 gives 1250.
  BigInteger Digits() const;
  int Scale() const { return _scale; }
  // Towards zero.
  BigInteger WholePart() const;
  // To this many digits after the point, half to even: 62.5 gives 62.
  Decimal Round(int scale = 0) const;
  // For display and statistics only.
  double ToDouble() const;

  Decimal operator-() const;
  Decimal& operator+=(const Decimal& other) { return *this = *this + other; }
  Decimal& operator-=(const Decimal& other) { return *this = *this - other; }
  friend Decimal operator+(const Decimal& a, const Decimal& b);
  friend Decimal operator-(const Decimal& a, const Decimal& b) { return a + -b; }
  friend Decimal operator*(const Decimal& a, const Decimal& b);
  // Throws std::overflow_error when b is zero.
  friend Decimal operator/(const Decimal& a, const Decimal& b);

  friend std::weak_ordering operator<=>(const Decimal& a, const Decimal& b);
  friend bool operator==(const Decimal& a, const Decimal& b) { return (a <=> b) == 0; }

 private:
  std::uint64_t _low = 0;
  std::uint32_t _high = 0;
  std::uint8_t _scale = 0;
  bool _isNegative = false;
};

}  // namespace engine
