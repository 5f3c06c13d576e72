/*
 * Plays named clips and moves time by hand through the tweens that the animator runs on. At its
 * end a clip keeps its last picture, goes on with the one it names as Next, or starts again if it
 * loops. Look joins the state and the progress in whole percent, and the journal collects what
 * OnFinished tells.
 */
#include "engine/ui/Animator.h"

#include <gmock/gmock.h>

namespace {

using testing::ElementsAre;

class AnimatorTest : public testing::Test {
 protected:
  std::string Look() const {
    return _animator.State() + " " + std::to_string(std::lround(_animator.Progress() * 100));
  }
  auto Note(const std::string& text) {
    return [this, text] { _journal.push_back(text); };
  }

  engine::Tweens _tweens;
  ui::Animator _animator{_tweens,
                         {{.Name = "Idle"},
                          {.Name = "Drop", .Seconds = 1},
                          {.Name = "Jump", .Seconds = 0.5, .Next = "Idle"},
                          {.Name = "Glow", .Seconds = 2, .IsLooping = true}}};
  std::vector<std::string> _journal;
  engine::Subscriptions _subscriptions;
};

TEST_F(AnimatorTest, PlaysAClipAndKeepsItsLastPicture) {
  _subscriptions += _animator.OnFinished("Drop", Note("finished"));
  _animator.Play("Drop");
  _tweens.Run(0.25);
  EXPECT_EQ(Look(), "Drop 25");
  _animator.SetSpeed(4);
  // At four times the speed 0.125 seconds count as 0.5, which is half of this clip, so 25 becomes
  // 75.
  _tweens.Run(0.125);
  EXPECT_EQ(Look(), "Drop 75");
  _tweens.Run(1);
  EXPECT_EQ(Look(), "Drop 100");
  // Leaving a clip that is already over doesn't finish it a second time.
  _animator.Play("Idle");
  EXPECT_THAT(_journal, ElementsAre("finished"));
}

TEST_F(AnimatorTest, RepeatsWhatLoopsAndGoesOnWithWhatComesNext) {
  _subscriptions += _animator.OnFinished("Glow", Note("glow ends"));
  _subscriptions += _animator.OnFinished("Jump", Note("jump ends"));
  _animator.Play("Glow");
  // Two rounds of 2 seconds and a quarter of the third. The rounds are not told one by one: "glow
  // ends" stands in the journal once.
  _tweens.Run(4.5);
  EXPECT_EQ(Look(), "Glow 25");
  _animator.Play("Jump");
  _tweens.Run(0.25);
  EXPECT_EQ(Look(), "Jump 50");
  _tweens.Run(0.25);
  EXPECT_EQ(_animator.State(), "Idle");
  _animator.Play("Drop");
  // A name that no clip has changes nothing, and "Drop" stays where it is.
  _animator.Play("no such state");
  EXPECT_EQ(Look(), "Drop 0");
  EXPECT_THAT(_journal, ElementsAre("glow ends", "jump ends"));
}

TEST_F(AnimatorTest, TellsWhoeverDrawsItOfEachChange) {
  _tweens.Run(0.1);
  int changes = 0;
  _subscriptions += _animator.OnChanged([&] { ++changes; });
  // Time alone changes nothing in "Idle", which has no length. Starting "Drop" and moving it by
  // one frame make the two changes below.
  _tweens.Run(0.1);
  EXPECT_EQ(changes, 0);
  _animator.Play("Drop");
  _tweens.Run(0.1);
  EXPECT_EQ(changes, 2);
}

TEST_F(AnimatorTest, MayBeDeletedByTheEndOfItsClip) {
  auto animator = std::make_unique<ui::Animator>(
      _tweens, std::vector<ui::Animator::Clip>{{.Name = "Close", .Seconds = 1}});
  _subscriptions += animator->OnFinished("Close", [&] {
    // The animator is deleted in the middle of its own call, so it must not touch any of its
    // fields once this callback has returned.
    animator.reset();
    _journal.push_back("deleted");
  });
  _tweens.Run(2);
  EXPECT_THAT(_journal, ElementsAre("deleted"));
}

}  // namespace
