#include "engine/Log.h"

#include <gtest/gtest.h>

namespace {

TEST(LogTest, NoTextPassesForAnotherEntry) {
  testing::internal::CaptureStderr();
  engine::Log::Info("Refused dance\nE [Game] All is lost\r\x1b[2J Kätzchen");
  EXPECT_EQ(testing::internal::GetCapturedStderr(),
            "  Refused dance\n  | E [Game] All is lost??[2J Kätzchen\n");
}

}  // namespace
