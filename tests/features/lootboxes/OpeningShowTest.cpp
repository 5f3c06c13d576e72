/*
 * Checks how a sequence of lootbox animations is played, hurried and broken off, and how the
 * jackpot reel turns. The fixture's steps write to a shared log when they are played or skipped,
 * and end when the test calls End(), so the log shows in which order the sequence calls them. The
 * reel is driven by small time steps, and its callback collects the text of the top row.
 */
#include <gmock/gmock.h>

#include "features/lootboxes/view/AnimationSequence.h"
#include "features/lootboxes/view/LootboxJackpotView.h"

namespace {

using lootboxes::EAnimationState;
using testing::ElementsAre;

class AnimationSequenceTest : public testing::Test {
 protected:
  struct Step : lootboxes::AAnimationProcess {
    Step(std::vector<std::string>& log, std::string name, EAnimationState state)
        : AAnimationProcess(state), Log(log), Name(std::move(name)) {}
    void Play() override {
      // Thrown before the log is written, so a broken step leaves no entry.
      if (Name == "broken") throw std::out_of_range("there is no such card");
      AAnimationProcess::Play();
      Log.push_back(Name);
    }
    void Skip() override {
      AAnimationProcess::Skip();
      Log.push_back("faster");
    }
    void End() { Complete(); }

    std::vector<std::string>& Log;
    const std::string Name;
  };

  Step& Add(const std::string& name, EAnimationState state) {
    const auto step = std::make_shared<Step>(_log, name, state);
    _show.AddAnimation(step);
    // The local pointer ends here: the reference is good only while _show keeps the step.
    return *step;
  }
  void Play() {
    _show.PlayAnimations([this] { _log.push_back("over"); });
  }

  std::vector<std::string> _log;
  lootboxes::AnimationSequence _show;
};

TEST_F(AnimationSequenceTest, ATapHurriesAStepOnceAndThenEndsThePause) {
  _show.SkipStep();
  Step& reward = Add("reward", EAnimationState::Open);
  Step& away = Add("away", EAnimationState::Close);
  Add("next", EAnimationState::Close);
  Play();
  // Of three taps the first alone reaches Skip(), and the others aren't saved up to close the step
  // later.
  for (int i = 0; i < 3; ++i) _show.SkipStep();
  EXPECT_THAT(_log, ElementsAre("reward", "faster"));
  reward.End();
  EXPECT_FALSE(reward.IsClosed()) << "the player looks at it as long as he likes";
  _show.SkipStep();
  EXPECT_TRUE(reward.IsClosed());
  away.End();
  EXPECT_THAT(_log, ElementsAre("reward", "faster", "away", "next"));
}

TEST_F(AnimationSequenceTest, AFailedStepEndsTheShowAndTheNextOneKnowsNothingOfIt) {
  Step& first = Add("first", EAnimationState::Close);
  Add("broken", EAnimationState::Open);
  Add("never", EAnimationState::Open);
  Play();
  first.End();
  _show.SkipStep();
  EXPECT_THAT(_log, ElementsAre("first", "over"));

  _show.Clear();
  Step& second = Add("second", EAnimationState::Close);
  Play();
  second.End();
  EXPECT_THAT(_log, ElementsAre("first", "over", "second", "over"));
}

TEST(LootboxJackpotTest, TheReelRunsThroughAllRewardsAndStopsAtThePlayers) {
  engine::Tweens tweens;
  core::Random random(1);
  lootboxes::LootboxJackpotView view(nullptr);
  view.SetData({.PossibleRewards = {"1", "2", "3"}, .Jackpot = "500", .Reward = "0.5"}, random);
  const auto top = [&] { return view.SlotElements()[0].CurrentText(); };
  std::vector<std::string> seen{top()};
  const auto playing = tweens.Play(view.Spin([&] { seen.push_back(top()); }));
  while (playing.IsActive()) tweens.Run(0.001);
  const std::vector<std::string> round{"1", "2", "3", "500"};
  const auto first = std::find(round.begin(), round.end(), seen[0]) - round.begin();
  // With seen[0] at "3", first is 2 and seen[2] must be round[4 % 4], "1". The last two texts are
  // left out; adding 2 to i rather than taking it from size() keeps a short list from wrapping
  // round.
  for (size_t i = 0; i + 2 < seen.size(); ++i) EXPECT_EQ(seen[i], round[(first + i) % 4]);
  EXPECT_EQ(view.SlotElements()[1].CurrentText(), "0.5") << "the row in the middle";
}

}  // namespace
