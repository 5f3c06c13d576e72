/*
 * Does the arithmetic of BigInteger with Boost's cpp_int, which is built inside the object's raw
 * _storage. Each constructor creates a Number there, the destructor ends it, and the methods in
 * between reach it through At. The library keeps sign and magnitude apart, and LowBits as well as
 * the header's To rely on that.
 */
#include "engine/BigInteger.h"

#include <boost/multiprecision/cpp_int.hpp>
#include <charconv>
#include <new>

namespace engine {

namespace {

using Number =
    boost::multiprecision::number<boost::multiprecision::cpp_int_backend<>, boost::multiprecision::et_off>;

// Valid only after a constructor has placed a Number in these bytes.
Number& At(std::byte* storage) { return *std::launder(reinterpret_cast<Number*>(storage)); }
const Number& At(const std::byte* storage) { return *std::launder(reinterpret_cast<const Number*>(storage)); }

}  // namespace

BigInteger::BigInteger() noexcept {
  // Should the library's type outgrow the storage, the build fails here instead of the constructor
  // writing past the object.
  static_assert(sizeof(Number) <= sizeof(_storage) && alignof(Number) <= alignof(BigInteger));
  new (_storage) Number;
}
void BigInteger::Make(std::int64_t value) { new (_storage) Number(value); }
void BigInteger::Make(std::uint64_t value) { new (_storage) Number(value); }
BigInteger::BigInteger(const BigInteger& other) { new (_storage) Number(At(other._storage)); }
// The other object still holds a live Number afterwards, which its own destructor ends.
BigInteger::BigInteger(BigInteger&& other) noexcept { new (_storage) Number(std::move(At(other._storage))); }
BigInteger& BigInteger::operator=(const BigInteger& other) {
  At(_storage) = At(other._storage);
  return *this;
}
BigInteger& BigInteger::operator=(BigInteger&& other) noexcept {
  At(_storage) = std::move(At(other._storage));
  return *this;
}
BigInteger::~BigInteger() { At(_storage).~Number(); }

std::optional<BigInteger> BigInteger::Parse(std::string_view text) {
  const auto isBlank = [](char c) { return c == ' ' || (c >= '\t' && c <= '\r'); };
  while (!text.empty() && isBlank(text.front())) text.remove_prefix(1);
  while (!text.empty() && isBlank(text.back())) text.remove_suffix(1);
  const bool isNegative = text.starts_with('-');
  if (isNegative || text.starts_with('+')) text.remove_prefix(1);
  // A blank after the sign is refused too: " -5 " is read as -5, but "- 5" gives nothing.
  if (text.empty() || text.find_first_not_of("0123456789") != text.npos) return std::nullopt;
  // The library would read a leading zero as octal.
  text.remove_prefix(std::min(text.find_first_not_of('0'), text.size() - 1));
  BigInteger value;
  // Up to 18 digits always fit into 64 bits, so short numbers need no string for the library.
  if (text.size() < 19) {
    std::int64_t small = 0;
    std::from_chars(text.data(), text.data() + text.size(), small);
    value = small;
  } else {
    At(value._storage).assign(std::string(text));
  }
  return isNegative ? -value : value;
}

std::string BigInteger::ToString() const { return At(_storage).str(); }

int BigInteger::Sign() const { return At(_storage).sign(); }
bool BigInteger::IsOdd() const { return (LowBits() & 1) != 0; }
std::uint64_t BigInteger::LowBits() const {
  // A limb is as wide as the machine's word.
  constexpr unsigned LimbBits = sizeof(boost::multiprecision::limb_type) * 8;
  const auto& number = At(_storage).backend();
  std::uint64_t bits = 0;
  for (unsigned i = 0; i < number.size() && i * LimbBits < 64; ++i) {
    // Limbs hold the magnitude, lowest first, so -5 gives 5. Where they have 32 bits, two are
    // joined, the second shifted by 32.
    bits |= std::uint64_t{number.limbs()[i]} << (i * LimbBits);
  }
  return bits;
}
double BigInteger::ToDouble() const { return At(_storage).convert_to<double>(); }
void BigInteger::ThrowTooLarge() { throw std::overflow_error("the number is too large for this type"); }

BigInteger BigInteger::operator-() const {
  BigInteger result = *this;
  At(result._storage).backend().negate();
  return result;
}

BigInteger& BigInteger::operator+=(const BigInteger& other) {
  At(_storage) += At(other._storage);
  return *this;
}
BigInteger& BigInteger::operator-=(const BigInteger& other) {
  At(_storage) -= At(other._storage);
  return *this;
}
BigInteger& BigInteger::operator*=(const BigInteger& other) {
  At(_storage) *= At(other._storage);
  return *this;
}
BigInteger& BigInteger::operator/=(const BigInteger& other) {
  At(_storage) /= At(other._storage);
  return *this;
}
BigInteger& BigInteger::operator%=(const BigInteger& other) {
  At(_storage) %= At(other._storage);
  return *this;
}
BigInteger& BigInteger::operator<<=(unsigned bits) {
  At(_storage) <<= bits;
  return *this;
}
BigInteger& BigInteger::operator>>=(unsigned bits) {
  At(_storage) >>= bits;
  return *this;
}

BigInteger BigInteger::Pow(const BigInteger& base, unsigned exponent) {
  BigInteger result = 1;
  // The factor is squared for each bit of the exponent, and multiplied in where the bit is set: 13
  // is 1 + 4 + 8, so the result is base * base^4 * base^8. An exponent of 0 gives 1 for any base.
  for (BigInteger factor = base; exponent != 0; exponent >>= 1) {
    if (exponent & 1) result *= factor;
    // The square after the last bit would go unused, and it would be the largest of all.
    if (exponent > 1) factor *= factor;
  }
  return result;
}

BigInteger BigInteger::PowerOfTen(unsigned exponent) {
  // Built at the first call, it holds 10^0 to 10^100. Callers get a copy, so they can't change the
  // table.
  static const auto powers = [] {
    std::array<BigInteger, 101> result;
    result[0] = 1;
    for (size_t i = 1; i < result.size(); ++i) result[i] = result[i - 1] * 10;
    return result;
  }();
  return exponent < powers.size() ? powers[exponent] : Pow(10, exponent);
}

BigInteger::Division BigInteger::Divide(const BigInteger& a, const BigInteger& b) {
  Division result;
  // One division yields both parts. It cuts towards zero, and the rest has the sign of a: -7 by 2
  // is -3, rest -1. A zero b throws std::overflow_error.
  boost::multiprecision::divide_qr(At(a._storage), At(b._storage), At(result.Quotient._storage),
                                   At(result.Rest._storage));
  return result;
}

// Only the sign of the result has a meaning; the header's operators compare it with 0.
int BigInteger::Compare(const BigInteger& other) const { return At(_storage).compare(At(other._storage)); }
size_t BigInteger::Hash() const { return hash_value(At(_storage)); }

}  // namespace engine
