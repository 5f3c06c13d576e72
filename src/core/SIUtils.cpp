/*
 * Turns big integers into the short texts that players read. The digits come from ToString, so
 * amounts of any length work; long ones are cut by whole groups of three, and the number of groups
 * cut picks the suffix.
 */
#include "core/SIUtils.h"

#include "core/Notation.h"

namespace core {
namespace {

std::string Grouped(std::string digits) {
  // A minus sign is no digit: with "-123456" the loop stops after "-123,456" and sets no separator
  // behind the sign.
  const size_t start = digits.starts_with('-') ? 1 : 0;
  for (size_t i = digits.size(); i > start + 3;) digits.insert(i -= 3, Notation::Write(','));
  return digits;
}

}  // namespace

std::string SIUtils::GetValue(const BigInteger& amount) {
  return amount == 0 ? "" : Grouped(amount.ToString());
}

std::string SIUtils::GetValueString(const BigInteger& amount, bool withFormat) {
  return withFormat ? GetValue(amount) : amount.ToString();
}

std::string SIUtils::GetValueWithSuffix(const BigInteger& amount, bool withFormat) {
  constexpr size_t LongestPlain = 6;
  std::string digits = amount.ToString();
  // Zero is "0" here, though GetValue would give an empty text.
  if (digits.size() <= LongestPlain) return amount <= 0 ? "0" : GetValueString(amount, withFormat);
  // Seven digits give 1 and ten give 2, so 1234567 becomes "1,234K" and four to six digits remain.
  const size_t thousands = (digits.size() - 1) / 3 - 1;
  digits.resize(digits.size() - 3 * thousands);
  return (withFormat ? Grouped(std::move(digits)) : digits) + GetSuffix(static_cast<int>(thousands));
}

std::string SIUtils::GetSuffix(int index) {
  constexpr std::string_view Letters = "KMBTQ";
  constexpr int Alphabet = 26;
  if (index <= 0) return "";
  if (index <= static_cast<int>(Letters.size())) return {Letters[static_cast<size_t>(index - 1)]};
  // Index 6 becomes 0 and gives "aa", 7 gives "ab", 32 gives "ba"; "zz" is reached at 681.
  index -= static_cast<int>(Letters.size()) + 1;
  return {static_cast<char>('a' + index / Alphabet), static_cast<char>('a' + index % Alphabet)};
}

}  // namespace core
