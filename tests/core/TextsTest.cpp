/*
 * Pins down the exact texts that amounts, time spans, patterns and names turn into, and what comes
 * back when such texts are read. Most tests are tables of input and expected text, so a new case
 * is usually one more row.
 */
#include <gtest/gtest.h>

#include "core/DateTimeHelper.h"
#include "core/SIUtils.h"
#include "core/StringExtensions.h"
#include "engine/Log.h"
#include "engine/Subscription.h"

using core::BigInteger;
using core::DateTimeHelper;
using core::SIUtils;
using namespace std::chrono_literals;

// A suffix appears only from a million on, and then at least four digits stay in front of it:
// 999,999 is written out, 1,000,000 becomes 1,000K. After Q come pairs of letters, each worth a
// thousand times the one before. As aa stands for 10^18, the 26 steps from aa to ba add 78 zeros.
TEST(SIUtilsTest, LargeAmountsAreCutToASuffix) {
  const std::tuple<BigInteger, std::string, std::string> cases[] = {
      {0, "0", "0"},
      {-5, "0", "0"},
      {999, "999", "999"},
      {999999, "999,999", "999999"},
      {1000000, "1,000K", "1000K"},
      {123456789, "123,456K", "123456K"},
      {1234567890, "1,234M", "1234M"},
      {-1234567, "-1,234K", "-1234K"},
      {engine::BigInteger::PowerOfTen(20), "100,000Q", "100000Q"},
      {engine::BigInteger::PowerOfTen(21), "1,000aa", "1000aa"},
      {engine::BigInteger::PowerOfTen(21 + 26 * 3), "1,000ba", "1000ba"},
  };
  for (const auto& [amount, grouped, plain] : cases) {
    EXPECT_EQ(SIUtils::GetValueWithSuffix(amount, true), grouped);
    EXPECT_EQ(SIUtils::GetValueWithSuffix(amount, false), plain);
  }
  // Digits are cut off and not rounded, otherwise this would read 2,000K.
  EXPECT_EQ(SIUtils::GetValueWithSuffix(core::BigDecimal::Parse("1999999.99"), true), "1,999K");
  EXPECT_EQ(SIUtils::GetValue(1234567), "1,234,567");
  EXPECT_EQ(SIUtils::GetValue(-123), "-123");
  // Zero gives an empty text here, unlike in GetValueWithSuffix, which gives "0".
  EXPECT_EQ(SIUtils::GetValue(0), "");
}

TEST(DateTimeHelperTest, SpansPrintWithTwoDigits) {
  // 50 hours are 2 days and 2 hours. The patterns show only the hours left over from whole days,
  // even if they have no place for days, while ToColonString_HH_MM_SS counts all 50. The 999 ms
  // are dropped.
  const core::TimeSpan span = 50h + 3min + 9s + 999ms;
  const std::pair<std::string_view, std::string> cases[] = {
      {DateTimeHelper::TimeColon_HH_MM_SS, "02:03:09"},
      {DateTimeHelper::TimeSpace_DD_HH_MM, "02d 02h 03m"},
      {DateTimeHelper::TimeSpin_HH_MM_SS, "02h:03m:09s"},
      {DateTimeHelper::TimeColon_MM_SS, "03:09"}};
  for (const auto& [pattern, text] : cases) EXPECT_EQ(DateTimeHelper::ToString(span, pattern), text);
  EXPECT_EQ(DateTimeHelper::ToColonString_HH_MM_SS(span), "50:03:09");
  EXPECT_EQ(DateTimeHelper::ToSpaceStringCheckActualTime(span), "02d 02h");
  EXPECT_EQ(DateTimeHelper::ToSpaceStringCheckActualTime(23h + 59min), "23h 59m");
}

TEST(DateTimeHelperTest, CountsFromTheEpoch) {
  const std::int64_t time = 1700000000123;
  // Ticks are 100 ns long and start at year 1, so the milliseconds since 1970 are multiplied by
  // 10,000 and moved by the distance between both starts.
  EXPECT_EQ(DateTimeHelper::ToTicks(time), 638355968001230000);
  EXPECT_EQ(DateTimeHelper::TotalSeconds(DateTimeHelper::ToLongDateTime(time)), 1700000000);
  // The short form falls back to midnight UTC, here 80,000 seconds earlier.
  EXPECT_EQ(DateTimeHelper::TotalSeconds(DateTimeHelper::ToShortDateTime(time)), 1699920000);
}

TEST(StringExtensionsTest, FillsThePlacesOfAPattern) {
  // Filled-in text is not searched again, so the value "{0}" stays as it is.
  EXPECT_EQ(core::Format("{1} of {0}, {1}!", {"10", "{0}"}), "{0} of 10, {0}!");
  EXPECT_EQ(core::Format("{} {x} {", {"1"}), "{} {x} {");
  EXPECT_EQ(core::Format("", {"1"}), "");
  EXPECT_EQ(core::Format("Oh no ({0}).", {"7"}), "Oh no (7).");
  // Without any values the bracketed place vanishes together with the space before it. With too
  // few values, as below, the place stays and one error is logged.
  EXPECT_EQ(core::Format("Oh no ({0}).", {}), "Oh no.");
  int errors = 0;
  const auto listening = engine::Log::Listen([&](const engine::LogEntry&) { ++errors; });
  EXPECT_EQ(core::Format("{0}, {1}", {"cat"}), "cat, {1}");
  EXPECT_EQ(errors, 1);
}

namespace {
enum class EPet { None, Cat, D };
}

TEST(StringExtensionsTest, ReadsNumbersNamesAndPaths) {
  EXPECT_EQ(core::ToBigInteger("12.75"), 12);
  EXPECT_THROW(core::ToBigInteger("x"), std::invalid_argument);
  EXPECT_EQ(core::ToEnum<EPet>("Cat"), EPet::Cat);
  // Digits are read as the number of the value, leading zero included. Names must match in case,
  // so "cat" throws.
  EXPECT_EQ(core::ToEnum<EPet>("01"), EPet::Cat);
  EXPECT_EQ(core::ToEnum<EPet>("D"), EPet::None);
  EXPECT_THROW(core::ToEnum<EPet>("cat"), std::invalid_argument);
  for (const char* path : {"a/b\\c.txt", "c.txt", "/a/c.txt//"}) EXPECT_EQ(core::FileName(path), "c.txt");
}
