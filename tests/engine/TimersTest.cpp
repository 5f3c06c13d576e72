/*
 * Drives timers by a clock that is moved by hand, so that each test decides how much time lies
 * between two frames. Frame advances the clock first and then runs one turn of the loop, so the
 * turn already sees the new time. Callbacks made by Note write into the journal, and Take hands it
 * over and leaves it empty for the next look.
 */
#include "engine/Timers.h"

#include <gmock/gmock.h>

#include "engine/FrameLoop.h"
#include "engine/Scope.h"

namespace {

using testing::ElementsAre;
using testing::IsEmpty;

class TimersTest : public testing::Test {
 protected:
  void Frame(double seconds = 0) {
    _clock.Advance(seconds);
    _loop.RunFrame();
  }
  auto Note(const std::string& text) {
    return [this, text] { _journal.push_back(text); };
  }
  std::vector<std::string> Take() { return std::exchange(_journal, {}); }

  // The order matters: the loop needs the clock, and the scope needs the loop. They go in reverse,
  // the subscriptions first.
  engine::ManualClock _clock;
  engine::FrameLoop _loop{_clock};
  engine::Scope _scope{"Scope", _loop};
  engine::Timers& _timers = _scope.Get<engine::Timers>();
  std::vector<std::string> _journal;
  engine::Subscriptions _subscriptions;
};

TEST_F(TimersTest, CallsInTheOrderOfTheirTimesThenOfSetting) {
  _subscriptions += _timers.After(0.2, Note("late"));
  _subscriptions += _timers.After(0.1, Note("first"));
  _subscriptions += _timers.After(0.1, Note("second"));
  auto ended = _timers.After(0.1, Note("ended"));
  ended.End();
  Frame(0.05);
  EXPECT_THAT(Take(), IsEmpty());
  // At 0.3 all three are due in one frame. "late" was set first, but its time of 0.2 puts it last.
  Frame(0.25);
  EXPECT_THAT(Take(), ElementsAre("first", "second", "late"));
  Frame(0.3);
  EXPECT_THAT(Take(), IsEmpty());
}

TEST_F(TimersTest, RepeatsOncePerPeriodAndOncePerFrameAtMost) {
  _subscriptions += _timers.Every(0.1, Note("tick"));
  Frame(0.11);
  Frame(0.1);  // 0.21: the rhythm counts from when it was due, not from when the frame came
  EXPECT_THAT(Take(), ElementsAre("tick", "tick"));
  // The next call is due at 0.3, and this frame comes at 0.51. The times 0.3, 0.4 and 0.5 have
  // passed, but they bring one call together, and the frame after it makes up for nothing.
  Frame(0.3);
  EXPECT_THAT(Take(), ElementsAre("tick"));
  Frame();
  EXPECT_THAT(Take(), IsEmpty());
}

TEST_F(TimersTest, APeriodOfNothingMeansEveryFrame) {
  _subscriptions += _timers.Every(0, Note("tick"));
  Frame();
  Frame();
  EXPECT_THAT(Take(), ElementsAre("tick", "tick"));
}

TEST_F(TimersTest, WhatACallbackSetsWaitsForTheNextFrame) {
  _subscriptions += _timers.After(0, [this] {
    _subscriptions += _timers.After(0, Note("timer"));
    _subscriptions += _timers.NextFrame(Note("next frame"));
  });
  Frame();
  EXPECT_THAT(Take(), IsEmpty());
  Frame();
  EXPECT_THAT(Take(), ElementsAre("timer", "next frame"));
}

TEST_F(TimersTest, ATimerSetByTheInboxWaitsItsWholeTime) {
  _loop.PostToNextFrame([this] { _subscriptions += _timers.After(0.3, Note("timer")); });
  // The posted action runs in this frame, when the clock stands at 0.3 already, so its timer is
  // due at 0.6. The next frame comes at 0.61.
  Frame(0.3);
  EXPECT_THAT(Take(), IsEmpty());
  Frame(0.31);
  EXPECT_THAT(Take(), ElementsAre("timer"));
}

TEST_F(TimersTest, ACallbackMayEndItselfAndAThrowingOneTakesNobodyDown) {
  engine::Subscription self;
  // It holds self by reference, since self gets its value only after the callback is made. What it
  // has captured must outlast End, because Note still runs after it.
  self = _timers.Every(0.1, [&] {
    self.End();
    Note("once")();
  });
  _subscriptions += _timers.Every(0.1, [] { throw std::runtime_error("on purpose"); });
  _subscriptions += _timers.Every(0.1, Note("neighbour"));
  Frame(0.1);
  Frame(0.1);
  EXPECT_THAT(Take(), ElementsAre("once", "neighbour", "neighbour"));
}

}  // namespace
