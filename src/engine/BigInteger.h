#pragma once

#include <compare>
#include <concepts>
#include <cstddef>
#include <cstdint>
#include <optional>
#include <string>
#include <string_view>

namespace engine {

// A whole number of any size. Up to 128 bits it lives in the object itself and allocates nothing.
// The library that does the arithmetic is known to BigInteger.cpp alone: its headers cost seconds in every
// file.
class BigInteger {
 public:
  BigInteger() noexcept;
  template <std::integral T>
  BigInteger(T value) {
    if constexpr (std::is_signed_v<T>) {
      Make(static_cast<std::int64_t>(value));
    } else {
      Make(static_cast<std::uint64_t>(value));
    }
  }
  BigInteger(const BigInteger& other);
  BigInteger(BigInteger&& other) noexcept;
  BigInteger& operator=(const BigInteger& other);
  BigInteger& operator=(BigInteger&& other) noexcept;
  ~BigInteger();

  // Decimal digits with an optional sign, and blanks around them.
  static std::optional<BigInteger> Parse(std::string_view text);
  std::string ToString() const;

  int Sign() const;  // -1, 0 or 1
  bool IsOdd() const;
  // What doesn't fit is cut off for the unsigned type, and an overflow error for the others.
  std::uint64_t LowBits() const;
  double ToDouble() const;
  template <std::integral T>
  T To() const;

  BigInteger operator-() const;
  BigInteger& operator+=(const BigInteger& other);
  BigInteger& operator-=(const BigInteger& other);
  BigInteger& operator*=(const BigInteger& other);
  // Both cut towards zero and throw std::overflow_error when the other is zero.
  BigInteger& operator/=(const BigInteger& other);
  BigInteger& operator%=(const BigInteger& other);
  BigInteger& operator<<=(unsigned bits);
  BigInteger& operator>>=(unsigned bits);
  BigInteger& operator++() { return *this += 1; }
  BigInteger& operator--() { return *this -= 1; }
  friend BigInteger operator+(BigInteger a, const BigInteger& b) { return std::move(a += b); }
  friend BigInteger operator-(BigInteger a, const BigInteger& b) { return std::move(a -= b); }
  friend BigInteger operator*(BigInteger a, const BigInteger& b) { return std::move(a *= b); }
  friend BigInteger operator/(BigInteger a, const BigInteger& b) { return std::move(a /= b); }
  friend BigInteger operator%(BigInteger a, const BigInteger& b) { return std::move(a %= b); }
  friend BigInteger operator<<(BigInteger a, unsigned bits) { return std::move(a <<= bits); }
  friend BigInteger operator>>(BigInteger a, unsigned bits) { return std::move(a >>= bits); }

  static BigInteger Abs(const BigInteger& value) { return value.Sign() < 0 ? -value : value; }
  static BigInteger Pow(const BigInteger& base, unsigned exponent);
  // 10^exponent, from a table for the usual ones.
  static BigInteger PowerOfTen(unsigned exponent);
  struct Division;
  static Division Divide(const BigInteger& a, const BigInteger& b);

  int Compare(const BigInteger& other) const;
  friend std::strong_ordering operator<=>(const BigInteger& a, const BigInteger& b) {
    return a.Compare(b) <=> 0;
  }
  friend bool operator==(const BigInteger& a, const BigInteger& b) { return a.Compare(b) == 0; }
  size_t Hash() const;

 private:
  void Make(std::int64_t value);
  void Make(std::uint64_t value);
  [[noreturn]] static void ThrowTooLarge();

  alignas(16) std::byte _storage[32];
};

struct BigInteger::Division {
  BigInteger Quotient;
  BigInteger Rest;
};

template <std::integral T>
T BigInteger::To() const {
  if (*this < std::numeric_limits<T>::min() || *this > std::numeric_limits<T>::max()) ThrowTooLarge();
  const std::uint64_t size = Abs(*this).LowBits();
  return static_cast<T>(Sign() < 0 ? 0 - size : size);
}

}  // namespace engine
