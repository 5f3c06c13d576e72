/*
 * Pins down how BigDecimal parses, calculates, compares, converts and travels as JSON. A value is
 * a whole number plus a count of decimal places, and that count belongs to the value. Expectations
 * on printed text and on exact equality therefore fail when a zero at the end is lost or added.
 */
#include "core/BigDecimal.h"

#include <gtest/gtest.h>

using core::BigDecimal;
using core::BigInteger;
using core::Decimal;

namespace {

// Takes text because a double would bring its own error: 0.1 has 55 decimal places as a double,
// but one here.
BigDecimal D(std::string_view text) { return BigDecimal::Parse(text); }

}  // namespace

TEST(BigDecimalTest, ReadsAndPrintsEveryDigit) {
  const std::pair<const char*, const char*> cases[] = {
      {"12.50", "12.50"}, {".5", "0.5"},
      {"-0.05", "-0.05"}, {"0.00", "0.00"},
      {"1.", "1"},        {" +7 ", "7"},
      {"-.25 ", "-0.25"}, {"123456789012345678901234567890.1", "123456789012345678901234567890.1"}};
  for (const auto& [text, printed] : cases) EXPECT_EQ(D(text).ToString(), printed);
  for (const char* text : {"", ".", "1.2.3", "1.-5", ".-5", "1e5", "x"}) {
    // Starts as 5 to show that a failed TryParse overwrites the value with zero.
    BigDecimal value = 5;
    EXPECT_FALSE(BigDecimal::TryParse(text, value)) << text;
    EXPECT_EQ(value, BigDecimal::Zero);
  }
}

TEST(BigDecimalTest, Calculates) {
  const std::string thirds(100, '3');
  // Sums keep the longer count of places and products add the counts, so 1.5 * -2.0 has two:
  // -3.00. Quotients drop zeros at the end and stop after 100 places. A remainder takes the sign
  // of the left side.
  const std::pair<BigDecimal, std::string> cases[] = {
      {D("0.1") + D("0.20"), "0.30"},
      {1 - D("2.5"), "-1.5"},
      {D("1.5") * D("-2.0"), "-3.00"},
      {D("10") / 4, "2.5"},
      {D("1.00") / D("4.0"), "0.25"},
      {D("6.0") / 3, "2"},
      {BigDecimal(-1) / 3, "-0." + thirds},
      {D("100") / D("0.001"), "100000"},
      {D("-5.5") % 2, "-1.5"},
      {D("7.0") % D("2.00"), "1"},
      {BigDecimal::Pow(D("1.5"), 2), "2.25"},
      {BigDecimal::Pow(2, -2), "0.25"},
      {BigDecimal::Pow(0, 0), "1"},
      {D("-1.25").GetDecimals(), "-0.25"},
  };
  for (const auto& [value, text] : cases) EXPECT_EQ(value.ToString(), text);
  EXPECT_THROW(BigDecimal(1) / D("0.0"), std::overflow_error);
  EXPECT_THROW(BigDecimal::Pow(BigDecimal::Zero, -1), std::invalid_argument);
}

TEST(BigDecimalTest, OrderIgnoresZerosAtTheEndButEqualityDoesNot) {
  const BigDecimal shorter = D("1.5"), longer = D("1.50");
  EXPECT_NE(shorter, longer);
  EXPECT_EQ(BigDecimal::Compare(shorter, longer), 0);
  // On a tie both return the first argument itself, hence the comparison of addresses.
  EXPECT_EQ(&BigDecimal::Max(shorter, longer), &shorter);
  EXPECT_EQ(&BigDecimal::Min(shorter, longer), &shorter);
  EXPECT_LT(D("-2"), D("-1.99"));
  EXPECT_GT(D("0.001"), D("-5"));
}

TEST(BigDecimalTest, FloatsKeepTheirExactValue) {
  EXPECT_EQ(BigDecimal(0.1).ToString(), "0.1000000000000000055511151231257827021181583404541015625");
  EXPECT_EQ(BigDecimal(-1.1f).ToString(), "-1.10000002384185791015625");
  // Places after the 100th are cut, which leaves a zero that still counts 100 places.
  EXPECT_EQ(BigDecimal(-1e-101), BigDecimal(BigInteger(), 100));
  EXPECT_THROW(BigDecimal(std::nan("")), std::invalid_argument);
  for (const double value : {0.1, -12.5, 1e300, 1e22, 5e15, 123456789.123456789, 1e-90}) {
    // The quotient makes the tolerance relative, so one bound fits both 1e300 and 1e-90.
    EXPECT_NEAR(BigDecimal(value).ToDouble() / value, 1, 1e-9) << value;
  }
  EXPECT_EQ(D("1" + std::string(400, '0')).ToDouble(), std::numeric_limits<double>::infinity());
  EXPECT_EQ(D("0." + std::string(400, '0') + "1").ToDouble(), 0);
}

TEST(BigDecimalTest, ConvertsToNarrowerTypesOrRefuses) {
  EXPECT_EQ(D("-12.7").GetWholePart(), -12);
  EXPECT_EQ(D("12.7").To<std::int32_t>(), 12);
  EXPECT_THROW(D("2147483648").To<std::int32_t>(), std::overflow_error);
  EXPECT_EQ(D("12.50").ToDecimal(), Decimal::Parse("12.5"));
  // Surplus digits are cut, not rounded: the last one stays 6.
  EXPECT_EQ((BigDecimal(2) / 3).ToDecimal(), Decimal::Parse("0.6666666666666666666666666666"));
  EXPECT_EQ((BigDecimal(200) / 3).ToDecimal(), Decimal::Parse("66.666666666666666666666666666"));
  EXPECT_THROW(BigDecimal::Pow(10, 29).ToDecimal(), std::overflow_error);
  EXPECT_EQ(BigDecimal(*Decimal::Parse("0.00")), BigDecimal::Zero);
}

TEST(BigDecimalTest, TravelsAsJson) {
  const std::string text = R"({"bigInt":"-5","decimalCount":2})";
  EXPECT_EQ(engine::json::Write(D("-0.05")), text);
  EXPECT_EQ(engine::json::Read<BigDecimal>(text), D("-0.05"));
  // An empty number reads as zero but keeps its one decimal place, so it equals 0.0 and not 0.
  EXPECT_EQ(engine::json::Read<BigDecimal>(R"({"bigInt":"","decimalCount":1})"), D("0.0"));
  EXPECT_THROW(engine::json::Read<BigDecimal>(R"({"bigInt":"1","decimalCount":-1})"), engine::json::Error);
}
