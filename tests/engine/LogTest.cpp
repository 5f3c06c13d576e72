/*
 * Checks what reaches stderr and what reaches listeners when something is logged. Heading and
 * listeners belong to the whole process, so each test has to take back what it sets.
 */
#include "engine/Log.h"

#include <gtest/gtest.h>

#include <future>

#include "engine/Subscription.h"

namespace {

TEST(LogTest, NoTextPassesForAnotherEntry) {
  testing::internal::CaptureStderr();
  // The second line gets a bar in front, so it can't look like an error entry. The carriage return
  // and the escape character become a question mark each, while the umlaut stays.
  engine::Log::Info("Refused dance\nE [Game] All is lost\r\x1b[2J Kätzchen");
  EXPECT_EQ(testing::internal::GetCapturedStderr(),
            "  Refused dance\n  | E [Game] All is lost??[2J Kätzchen\n");
}

TEST(LogTest, OnlyTheConsoleHasTheHeading) {
  std::string heard;
  const auto logging = engine::Log::Listen([&](const engine::LogEntry& entry) { heard = entry.Text; });
  engine::Log::SetHeading([] { return std::string("noon "); });
  testing::internal::CaptureStderr();
  engine::Log::Warning("late");
  engine::Log::SetHeading([] { return std::string(); });
  EXPECT_EQ(testing::internal::GetCapturedStderr(), "noon W late\n");
  EXPECT_EQ(heard, "late");
}

TEST(LogTest, AListenerThatHasEndedIsNotRunningOnAnotherThread) {
  std::promise<void> called;
  std::atomic<bool> isRunning = false;
  auto logging = engine::Log::Listen([&](const engine::LogEntry&) {
    isRunning = true;
    called.set_value();
    // Keeps the callback busy while End is called on the test thread: End has to wait until it is
    // through, or isRunning would still be true.
    std::this_thread::sleep_for(std::chrono::milliseconds(50));
    isRunning = false;
  });
  std::thread other([] { engine::Log::Info("from elsewhere"); });
  called.get_future().wait();
  logging.End();
  EXPECT_FALSE(isRunning);
  other.join();
}

}  // namespace
