/*
 * Moves a hand-set clock through the two timer systems and hand-set frame times through an
 * interval system. Each timer run sets the second and then updates both systems in one fixed
 * order, after which the tests read the seconds left from the cards. The interval tests count how
 * many steps a frame sets off.
 */
#include "core/TimerSystems.h"

#include <gmock/gmock.h>

#include "core/AIntervalExecuteSystem.h"
#include "features/cards/CardContext.h"
#include "tests/core/ManualTime.h"

namespace {

using testing::ElementsAre;
using testing::HasSubstr;

class TimerSystemsTest : public testing::Test {
 protected:
  void RunAt(std::int64_t second) {
    _time.NetworkTimeS().Set(second);
    _started.Update();
    _running.Update();
  }
  // -2 without a timer.
  std::int64_t Left(const cards::CardEntity& card) const {
    // -2 is free to mean "no timer" because -1 is a real reading, that of a timer whose end has
    // passed.
    return card.HasTimerTimeLeft() ? card.TimerTimeLeft().Seconds : -2;
  }

  ManualTime _time;
  cards::CardContext _cards;
  core::ATimerInitializeSystem<cards::CardContext> _started{_cards, _time};
  core::ATimerReplacedSystem<cards::CardContext> _running{_cards, _time};
};

TEST_F(TimerSystemsTest, CountDownToZeroAndGoASecondLater) {
  RunAt(100);
  cards::CardEntity& card = _cards.CreateEntity().AddTimer(103);
  std::vector<std::int64_t> left;
  for (const std::int64_t second : {100, 101, 102, 103, 104}) {
    RunAt(second);
    left.push_back(Left(card));
  }
  // At second 103 the card still shows 0; the timer goes one second after its end, not at it.
  EXPECT_THAT(left, ElementsAre(3, 2, 1, 0, -2));
  EXPECT_FALSE(card.HasTimer());
}

TEST_F(TimerSystemsTest, FollowANewEndAtOnceAndTheClockWhereverItJumps) {
  RunAt(100);
  cards::CardEntity& late = _cards.CreateEntity().AddTimer(90);
  cards::CardEntity& card = _cards.CreateEntity().AddTimer(110);
  cards::CardEntity& destroyed = _cards.CreateEntity().AddTimer(110);
  destroyed.IsDestroyed(true);
  RunAt(100);
  // The end was 10 seconds ago, yet the reading stops at -1.
  EXPECT_EQ(Left(late), -1);
  EXPECT_EQ(Left(destroyed), -2);
  card.ReplaceTimer(150);
  RunAt(100);
  EXPECT_EQ(Left(card), 50);
  // The time left is worked out from the end and the clock, not counted down, so going back to 20
  // gives 150 - 20 = 130, and even the late card has 70 again.
  RunAt(20);
  EXPECT_EQ(Left(card), 130);
  EXPECT_EQ(Left(late), 70);
  RunAt(151);
  EXPECT_EQ(Left(card), -2);
}

class PoolSystem : public core::AIntervalExecuteSystem {
 public:
  PoolSystem(core::ITimeProvider& time, float interval) : AIntervalExecuteSystem(time) {
    SetInterval(interval);
  }
  int Steps = 0;

 private:
  void UpdateInterval() override { ++Steps; }
};

TEST(IntervalSystemTest, CarriesTheRestOfALongFrameOver) {
  ManualTime time;
  PoolSystem pool(time, 0.5f);
  std::vector<int> steps;
  // The third frame brings the sum to 0.6, one step with 0.1 left over. The long frame makes that
  // 1.1, which gives two more steps in a single update.
  for (const float frame : {0.2f, 0.2f, 0.2f, 1.0f}) {
    time.Frame = frame;
    pool.Update();
    steps.push_back(pool.Steps);
  }
  EXPECT_THAT(steps, ElementsAre(0, 0, 1, 3));
}

TEST(IntervalSystemTest, WithoutAnIntervalRunsOncePerFrameAndSaysSoOnce) {
  std::vector<std::string> log;
  const auto listening =
      engine::Log::Listen([&](const engine::LogEntry& entry) { log.push_back(entry.Text); });
  ManualTime time;
  time.Frame = 1;
  PoolSystem pool(time, 0);
  pool.Update();
  pool.Update();
  EXPECT_EQ(pool.Steps, 2);
  // Two updates ran, but the warning about the interval may appear only once.
  EXPECT_THAT(log, ElementsAre(HasSubstr("PoolSystem] An interval of 0")));
}

}  // namespace
