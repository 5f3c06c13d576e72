/*
 * Reads error codes from JSON and writes one back, so that unnamed numbers survive and oversized
 * ones are cut.
 */
#include "net/ErrorCode.h"

#include <gtest/gtest.h>

using net::ErrorCode;

TEST(ErrorCodeTest, KeepsNumbersWithoutANameAndCutsLongOnes) {
  const auto unnamed = engine::json::Read<ErrorCode>("92");
  EXPECT_FALSE(unnamed.IsSuccess());
  EXPECT_EQ(unnamed.ToString(), "92");
  // This is 2^32, whose low 32 bits are all zero.
  EXPECT_TRUE(engine::json::Read<ErrorCode>("4294967296").IsSuccess());
  EXPECT_EQ(engine::json::Read<ErrorCode>("18560"), ErrorCode::InvalidPassword);
  EXPECT_EQ(engine::json::Write(ErrorCode(ErrorCode::UnknownError)), "-1");
}
