/*
 * Plays the speed boost window with its three ways to a boost: free after a wait, by a video, or
 * bought. The server's memory of the last uses is laid down before the game starts, then Open
 * brings up the window and TimeLeft and Ribbon tell what a tap has changed. The calls that the
 * server received show whether a button that should do nothing really stayed silent.
 */
#include "features/skills/SkillContext.h"
#include "tests/features/bonuses/BonusPlayTest.h"

namespace {

using session::calls::BuySkill;
using session::calls::UseFreeSpeedBoost;

// What the server keeps of the boosts.
struct LastUse {
  static constexpr const char* Kind = "speedboost";
  std::int64_t Free = 0;
  std::int64_t Ad = 0;
  JSON_FIELDS(Free, Ad)
};

class SpeedBoostPlayTest : public BonusPlayTest {
 protected:
  // Hides the Begin of the base class. The last use must be kept before the game starts, because
  // the start reads it. Zeros stand for a boost that was never used.
  void Begin(LastUse lastUse = {}) {
    _game.Server().Keep(lastUse);
    BonusPlayTest::Begin(7);
  }
  void Open() {
    _game.Tap("speedBonusButton");
    _game.WaitFor("SpeedBoostView");
    _game.Wait(0.3);
  }
  std::int64_t TimeLeft() {
    // Skill 1 is the speed boost; without an entity for it no time is left.
    const skills::SkillEntity* boost = _game.Get<skills::SkillContext>().GetEntityWithId(1);
    return boost ? boost->TimerTimeLeft().Seconds : 0;
  }
  // The ribbon on the free button.
  std::string Ribbon() { return _game.Text("RibbonedButtonView.ribbonText"); }
};

TEST_F(SpeedBoostPlayTest, AFreeBoostComesAgainAfterItsTime) {
  Begin();
  EXPECT_TRUE(_game.Sees("speedBonusNotification"));
  Open();
  EXPECT_EQ(Ribbon(), "Free");
  _game.Tap("SpeedBoostView.freeButton");
  _game.Wait(1.5);
  _game.Picture("running");
  EXPECT_NEAR(static_cast<double>(TimeLeft()), 600, 3);
  EXPECT_EQ(_game.Text("SpeedBoostView.timer").substr(0, 2), "9:");
  // The next free boost is four hours away, counted from the use and not from the end of the ten
  // minutes.
  EXPECT_EQ(Ribbon(), "04h 00m");
  _game.Tap("SpeedBoostView.freeButton");
  _game.Wait(0.5);
  // The second tap came within the wait and sent nothing.
  EXPECT_EQ(_game.Server().Received(UseFreeSpeedBoost).size(), 1u);
  _game.Tap("SpeedBoostView.close");
  _game.Wait(0.5);
  EXPECT_FALSE(_game.Sees("speedBonusNotification"));
  EXPECT_EQ(_game.Text("speedBonusText").substr(0, 5), "00:09");
}

// Somebody who has just installed the game again.
TEST_F(SpeedBoostPlayTest, TheServerKnowsTheLastUseToo) {
  // Used 190 minutes ago, which leaves 240 - 190 = 50 minutes of the four hours.
  Begin({.Free = Now() - 190 * 60 * 1000});
  EXPECT_FALSE(_game.Sees("speedBonusNotification"));
  Open();
  EXPECT_EQ(Ribbon(), "00h 50m");
  _game.Tap("SpeedBoostView.freeButton");
  _game.Wait(0.5);
  EXPECT_EQ(TimeLeft(), 0);
  _game.Tap("SpeedBoostView.close");
  _game.Wait(50 * 60);
  EXPECT_TRUE(_game.Sees("speedBonusNotification"));
  Open();
  EXPECT_EQ(Ribbon(), "Free");
}

TEST_F(SpeedBoostPlayTest, OnlyWholeBoostsAreToBeHad) {
  Begin();
  BringVideos();
  Open();
  Buy("SpeedBoostView");
  Buy("SpeedBoostView");
  // Two purchases of 1800 seconds each fill the hour.
  EXPECT_NEAR(static_cast<double>(TimeLeft()), 3600, 5);
  // At a full hour no button may start anything, because the player would pay, watch or wait for
  // time that is cut off.
  for (const char* button : {"nuvelButton", "freeButton", "adButton"}) {
    _game.Tap("SpeedBoostView." + std::string(button));
    _game.Wait(0.5);
    EXPECT_FALSE(_game.Sees("ConfirmPurchaseView"));
    EXPECT_FALSE(_game.Sees("VideoView"));
  }
  EXPECT_EQ(_game.Server().Received(BuySkill).size(), 2u);
  EXPECT_TRUE(_game.Server().Received(UseFreeSpeedBoost).empty());
  // Ten minutes later 3000 seconds are left, so a free boost of 600 fits exactly. After it the
  // hour is full again, and the video is refused.
  _game.Wait(600);
  _game.Tap("SpeedBoostView.freeButton");
  _game.Wait(0.5);
  EXPECT_NEAR(static_cast<double>(TimeLeft()), 3600, 5);
  _game.Tap("SpeedBoostView.adButton");
  _game.Wait(0.5);
  EXPECT_FALSE(_game.Sees("VideoView"));
}

TEST_F(SpeedBoostPlayTest, OnlyAVideoThatIsWatchedToItsEndBringsABoost) {
  Begin();
  BringVideos();
  Open();
  _game.Tap("SpeedBoostView.adButton");
  _game.Wait(4);
  _game.Tap("VideoView.close");
  _game.Wait(3);
  EXPECT_FALSE(_game.Sees("VideoView"));
  EXPECT_EQ(TimeLeft(), 0);
  Watch("SpeedBoostView.adButton");
  // A video brings more than the 600 seconds of a free boost.
  EXPECT_GT(TimeLeft(), 600);
  EXPECT_TRUE(_game.Sees("SpeedBoostView.adCooldownButton"));
}

TEST_F(SpeedBoostPlayTest, TheVideoReadsWellOnEveryPhone) {
  Begin();
  BringVideos();
  LookAt(
      "VideoView",
      [this] {
        _game.Tap("speedBonusButton");
        _game.Wait(0.3);
        _game.Tap("SpeedBoostView.adButton");
      },
      [this] {
        // The video lies over the boost window, so both are closed, the upper one first.
        _game.Tap("VideoView.close");
        _game.Tap("SpeedBoostView.close");
      });
}

TEST_F(SpeedBoostPlayTest, TheWindowReadsWellOnEveryPhone) {
  // A use at this very moment shows the window with the waiting time on its ribbon instead of the
  // word for free.
  Begin({.Free = Now()});
  LookAt(
      "SpeedBoostView", [this] { _game.Tap("speedBonusButton"); },
      [this] { _game.Tap("SpeedBoostView.close"); });
}

}  // namespace
