/*
 * Checks the arithmetic, text and JSON form of ids, and that a generator passes over reserved
 * numbers.
 */
#include "core/UidGenerator.h"

#include <gtest/gtest.h>

using core::Uid;

TEST(UidTest, CalculatesPrintsAndTravels) {
  EXPECT_EQ(Uid(5) + 3, Uid(8));
  // Adding past the largest number wraps round to the smallest.
  EXPECT_EQ(Uid(std::numeric_limits<std::int32_t>::max()) + Uid(1),
            Uid(std::numeric_limits<std::int32_t>::min()));
  EXPECT_EQ(Uid::Empty.ToString(), "Uid #-1");
  EXPECT_EQ(engine::json::Write(Uid(12)), R"({"_value":12})");
}

TEST(UidGeneratorTest, SkipsWhatIsReserved) {
  core::UidGenerator generator;
  for (const int used : {0, 1, 3}) generator.Reserve(Uid(used));
  EXPECT_EQ(generator.Next(), Uid(2));
  generator.Reserve(Uid(2));
  // 3 was reserved earlier, so 4 follows 2.
  EXPECT_EQ(generator.Next(), Uid(4));
}
