/*
 * Pins down how numbers are read from text, calculated and written back. BigInteger and
 * ParseDouble are tested for what they accept and refuse. Decimal is also tested for keeping its
 * count of decimal places, for rounding once the digits run out, and for throwing when a result is
 * too large.
 */
#include "engine/Numbers.h"

#include <gtest/gtest.h>

#include "engine/ParseDouble.h"

using engine::BigInteger;
using engine::Decimal;

namespace {

// For valid text alone: value() throws if Parse gave nothing, which fails the test.
Decimal D(std::string_view text) { return Decimal::Parse(text).value(); }

// This is 2^96 - 1.
const std::string Largest = "79228162514264337593543950335";

}  // namespace

TEST(NumbersTest, WholeNumbersAreReadAsDecimalDigits) {
  // A leading zero doesn't mean octal, which would give 8.
  EXPECT_EQ(engine::BigInteger::Parse("010"), BigInteger(10));
  // Put together from two parts, as the number doesn't fit into a 64-bit literal.
  EXPECT_EQ(engine::BigInteger::Parse(" -0012345678901234567890123 "),
            BigInteger(12345678901234) * -1000000000 - 567890123);
  for (const char* text : {"", "-", "0x10", "1.5", "1 2", "--1"})
    EXPECT_FALSE(engine::BigInteger::Parse(text)) << text;
}

TEST(NumbersTest, DoublesAreReadFromTheirOwnTextAlone) {
  EXPECT_EQ(engine::ParseDouble("-0.1"), -0.1);
  EXPECT_EQ(engine::ParseDouble("1.25e-3"), 1.25e-3);
  EXPECT_EQ(engine::ParseDouble("-inf"), -std::numeric_limits<double>::infinity());
  EXPECT_TRUE(std::isnan(engine::ParseDouble("-nan").value()));
  // Unlike with BigInteger, blanks around the number are refused. 1e400 and 1e-400 are beyond what
  // a double can hold and must not become infinity or zero.
  for (const char* text :
       {"", "-", " 1", "1 ", "\n", "+1", "-+1", "--1", "1x", "1,5", "0x10", "1e400", "1e-400"})
    EXPECT_FALSE(engine::ParseDouble(text)) << text;
}

TEST(DecimalTest, TextComesBackAsItWas) {
  for (const std::string text :
       {"2.50", "0", "0.00", "-0.05", "-12.34", "0.0000000000000000000000000001", Largest.c_str()}) {
    EXPECT_EQ(D(text).ToString(), text);
  }
  EXPECT_EQ(D("1.25e3").ToString(), "1250");
  EXPECT_EQ(D("5E-3").ToString(), "0.005");
  // The last one is Largest + 1.
  for (const char* text : {"", ".", "1.2.3", "1,5", "1e", "1e999999999", "79228162514264337593543950336"}) {
    EXPECT_FALSE(Decimal::Parse(text)) << text;
  }
}

TEST(DecimalTest, Calculates) {
  // A sum keeps the longer count of decimal places, here two; a product adds them up, so -1.10 *
  // 2.0 has three.
  EXPECT_EQ((D("0.1") + D("0.20")).ToString(), "0.30");
  EXPECT_EQ((D("1.00") - D("2.5")).ToString(), "-1.50");
  EXPECT_EQ((D("-1.10") * D("2.0")).ToString(), "-2.200");
  EXPECT_EQ((D("10") / D("4")).ToString(), "2.5");
  EXPECT_EQ((D("5.00") / D("2")).ToString(), "2.50");
  EXPECT_EQ((D("-2") / D("3")).ToString(), "-0.6666666666666666666666666667");
  // Cut towards zero; rounding down would give -13.
  EXPECT_EQ(D("-12.7").WholePart(), -12);
  // Equal in value, though ToString tells them apart.
  EXPECT_EQ(D("2.50"), D("2.5"));
  EXPECT_LT(D("-3"), D("-2.99"));
}

TEST(DecimalTest, LostDigitsAreRoundedHalfToEvenOnce) {
  // One digit more than the 28 decimal places there are: the tie at 25 goes down to the even 2,
  // the one at 35 up to 4.
  EXPECT_EQ(D("0.00000000000000000000000000025").ToString(), "0.0000000000000000000000000002");
  EXPECT_EQ(D("0.00000000000000000000000000035").ToString(), "0.0000000000000000000000000004");
  // 251 is above the tie and gives 3. Rounded in two steps, it would become 25 first and then 2.
  EXPECT_EQ(D("0.000000000000000000000000000251").ToString(), "0.0000000000000000000000000003");
  EXPECT_EQ(D("62.5").Round().ToString(), "62");
  EXPECT_EQ(D("-63.5").Round().ToString(), "-64");
  // The exact result ends in 334.5, which doesn't fit, and the tie goes to the even 334.
  EXPECT_EQ((D(Largest) - D("0.5")).ToString(), "79228162514264337593543950334");
}

TEST(DecimalTest, OverflowIsAnError) {
  EXPECT_THROW(D(Largest) + 1, std::overflow_error);
  EXPECT_THROW(D(Largest) * 10, std::overflow_error);
  EXPECT_THROW(D("1") / D("0.0"), std::overflow_error);
}
