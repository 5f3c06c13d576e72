/*
 * Plays tweens with frames as long as the test likes and looks at the value and the journal that
 * they leave behind. Play does at once what stands at time 0, and Run moves on whatever is
 * playing. The tweens made by To read their start from _value when their turn comes, so one can go
 * on from where another has ended. The handle that Play returns tells whether its tween still
 * runs, and can end it, complete it or change its speed.
 */
#include "engine/Tweens.h"

#include <gmock/gmock.h>

#include "engine/Vector2.h"

namespace {

using engine::EEase;
using engine::Tween;
using engine::Vector2;
using testing::ElementsAre;
using testing::IsEmpty;

class TweensTest : public testing::Test {
 protected:
  Tween To(double target, double seconds) {
    return Tween([this] { return _value; }, target, seconds, [this](double value) { _value = value; },
                 EEase::Linear);
  }
  auto Note(const std::string& text) {
    return [this, text] { _journal.push_back(text); };
  }
  std::vector<std::string> Take() { return std::exchange(_journal, {}); }

  engine::Tweens _tweens;
  double _value = 0;
  std::vector<std::string> _journal;
};

TEST_F(TweensTest, RunsFromValueToValue) {
  Vector2 position{9, 9};
  const auto playing = _tweens.Play(Tween(
      Vector2{1, 0}, Vector2{3, 4}, 2, [&](Vector2 value) { position = value; }, EEase::Linear));
  EXPECT_EQ(position, (Vector2{1, 0}));
  // After 1 of 2 seconds X is half way from 1 to 3 and Y half way from 0 to 4. The 5 seconds that
  // follow are too many, and the position must stop at the target.
  _tweens.Run(1);
  EXPECT_EQ(position, (Vector2{2, 2}));
  _tweens.Run(5);
  EXPECT_EQ(position, (Vector2{3, 4}));
  EXPECT_FALSE(playing.IsActive());
}

TEST_F(TweensTest, EasesBeginAndEndExactly) {
  // OutQuad gives 1 - 0.75 * 0.75 = 0.4375. A plain 2^(10 * (0.25 - 1)) would be about 0.005524
  // for InExpo, and 1/1024 instead of 0 at the beginning; the value here fits that curve when it
  // is shifted and stretched to run exactly from 0 to 1.
  const std::pair<EEase, double> atAQuarter[] = {{EEase::Linear, 0.25},        {EEase::OutQuad, 0.4375},
                                                 {EEase::OutCubic, 0.578125},  {EEase::InQuart, 0.00390625},
                                                 {EEase::InOutQuart, 0.03125}, {EEase::InExpo, 0.0045520},
                                                 {EEase::ThereAndBack, 0.5}};
  for (const auto& [ease, value] : atAQuarter) {
    EXPECT_DOUBLE_EQ(engine::Ease(ease, 0), 0);
    EXPECT_NEAR(engine::Ease(ease, 0.25), value, 1e-6);
    EXPECT_DOUBLE_EQ(engine::Ease(ease, 1), ease == EEase::ThereAndBack ? 0 : 1);
  }
}

TEST_F(TweensTest, ASequenceKeepsItsOrderAndTimesHoweverLongFramesAre) {
  // The way to 10 lasts from 0 to 1, and Join starts along with it, so "half way" comes at 0.5.
  // The pause lasts until 1.25 and the way back until 1.75. Insert counts from the beginning of
  // the whole, so "inserted" comes at 0.1 and adds nothing to the length.
  const auto build = [this] {
    return Tween()
        .Then(Note("begin"))
        .Append(To(10, 1))
        .Join(Tween().Wait(0.5).Then(Note("half way")))
        .Wait(0.25)
        .Append(To(0, 0.5))  // from where the first one has left it
        .Insert(0.1, Tween().Then(Note("inserted")))
        .Then(Note("end"));
  };
  EXPECT_DOUBLE_EQ(build().Seconds(), 1.75);
  for (const double frame : {0.01, 0.25, 3.0}) {
    _value = 5;
    const auto playing = _tweens.Play(build());
    EXPECT_THAT(_journal, ElementsAre("begin"));
    double time = 0;
    while (playing.IsActive() && time < 5) {
      _tweens.Run(frame);
      time += frame;
      // Quarters add up exactly, so comparing with == works. At 1.5 the way from 10 to 0 is half
      // done, which makes 5; had its start been read when the sequence began, it would run from 5
      // and be at 2.5.
      if (frame == 0.25 && time == 1.5) {
        EXPECT_DOUBLE_EQ(_value, 5);
      }
    }
    EXPECT_DOUBLE_EQ(_value, 0);
    EXPECT_NEAR(time, std::max(frame, 1.75), 0.011);
    EXPECT_EQ(_journal.back(), "end");
    // A frame of 3 seconds holds "inserted" and "half way" at once, and their order is left open
    // here.
    EXPECT_THAT(Take(), testing::UnorderedElementsAre("begin", "inserted", "half way", "end"));
  }
}

TEST_F(TweensTest, RepeatsWhatStandsBeforeTheWord) {
  const auto playing = _tweens.Play(Tween().Wait(0.1).Then(Note("round")).Repeat(3).Then(Note("done")));
  _tweens.Run(0.15);
  EXPECT_THAT(Take(), ElementsAre("round"));
  for (int i = 0; i < 30; ++i) _tweens.Run(0.01);
  EXPECT_THAT(Take(), ElementsAre("round", "round", "done"));

  const auto forever = _tweens.Play(To(1, 0.1).Repeat());
  // That is 10000 rounds and half of another one. Each round has to begin at 0 again: one that
  // read its start anew would go from 1 to 1.
  _tweens.Run(1000.05);
  EXPECT_NEAR(_value, 0.5, 1e-6);
  EXPECT_TRUE(forever.IsActive());
  EXPECT_FALSE(_tweens.Play(To(1, 0).Repeat()).IsActive()) << "without a length there is nothing to repeat";
}

TEST_F(TweensTest, EveryRoundIsCountedOnceWhateverTheTimesRoundTo) {
  for (const double round : {0.1, 0.3, 1.0 / 3, 0.7}) {
    int rounds = 0;
    const auto playing = _tweens.Play(Tween().Wait(round).Then([&] { ++rounds; }).Repeat(1000));
    // The longest case needs 1000 * 0.7 = 700 seconds, which is 7000 frames of 0.1. Ten more leave
    // room for rounding.
    for (int i = 0; i < 7010 && playing.IsActive(); ++i) _tweens.Run(0.1);
    EXPECT_EQ(rounds, 1000) << round;
  }
}

TEST_F(TweensTest, EndsWithItsHandleAlsoInTheMiddleOfAFrame) {
  auto playing = _tweens.Play(To(1, 1).Then(Note("done")));
  _tweens.Run(0.5);
  playing.End();
  _tweens.Run(5);
  EXPECT_DOUBLE_EQ(_value, 0.5);

  // The wait lets Play return first, so that playing already holds the new handle when the
  // callback uses it. What follows in the same run must not be called any more.
  playing = _tweens.Play(Tween().Wait(0.1).Then([&] { playing.End(); }).Then(Note("after the end")));
  _tweens.Run(5);
  EXPECT_THAT(_journal, IsEmpty());
}

TEST_F(TweensTest, CompletesAndChangesSpeed) {
  auto playing = _tweens.Play(To(1, 1).Then(Note("done")));
  playing.SetSpeed(4);
  _tweens.Run(0.125);
  EXPECT_DOUBLE_EQ(_value, 0.5);
  playing.Complete();
  EXPECT_DOUBLE_EQ(_value, 1);
  EXPECT_THAT(Take(), ElementsAre("done"));

  playing = _tweens.Play(
      Tween().Wait(0.1).Then([&] { playing.Complete(); }).Append(To(7, 1)).Then(Note("skipped to")));
  _tweens.Run(0.1);
  EXPECT_DOUBLE_EQ(_value, 7);
  EXPECT_THAT(Take(), ElementsAre("skipped to"));
}

TEST_F(TweensTest, WhatIsThrownStopsNothingElse) {
  // The throwing step stands at time 0, so it is Play that meets the exception, and it must
  // neither let it out nor skip the step behind it.
  const auto playing =
      _tweens.Play(Tween().Then([] { throw std::runtime_error("on purpose"); }).Then(Note("next")));
  EXPECT_THAT(_journal, ElementsAre("next"));
}

TEST_F(TweensTest, AHandleThatOutlivesTheScopeIsHarmless) {
  auto tweens = std::make_unique<engine::Tweens>();
  auto playing = tweens->Play(To(1, 1).Then(Note("done")));
  tweens.reset();
  EXPECT_FALSE(playing.IsActive());
  playing.Complete();
  EXPECT_THAT(_journal, IsEmpty());
}

}  // namespace
