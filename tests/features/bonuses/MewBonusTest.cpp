/*
 * Plays the visitor who flies across the home screen and leaves a bonus when he is tapped: gold
 * boxes or a boost of the income. Bring narrows the live settings to one kind of bonus, Catch
 * waits for the visitor and taps him until his window is open, and Boxes and TimeLeft read what
 * the player got. The settings are changed in the running game, so Bring has to come before the
 * visit it is meant for.
 */
#include "features/board/ItemContext.h"
#include "features/economy/GameplayBonusesDatabase.h"
#include "features/progress/CommandContext.h"
#include "features/skills/SkillContext.h"
#include "tests/features/bonuses/BonusPlayTest.h"

namespace {

using economy::ERewardType;

class MewBonusPlayTest : public BonusPlayTest {
 protected:
  // This is a reference into the game's own database, so what a test writes here counts from then
  // on.
  economy::MewBonusVo& Settings() { return _game.Get<economy::GameplayBonusesDatabase>().Bonuses.MewBonus; }
  // The visitor brings only this.
  void Bring(ERewardType type) {
    // The wanted type gets 1 and the others -1, which leaves a single type with a chance above
    // zero.
    for (economy::MewBonusTypeVo& bonus : Settings().MewBonusTypes)
      bonus.Chance = bonus.Type == type ? 1 : -1;
  }
  void Catch(double secondsLater = 2) {
    _game.WaitFor("mewBonusButton", Settings().IntervalAppearance + 2);
    _game.Wait(secondsLater);
    _game.Picture("visitor");
    const engine::Vector2 visitor = _game.Place("mewBonusButton");
    // The spot is read once, and the finger is lifted where it went down 0.3 seconds earlier. The
    // tap has to count even if the visitor has moved on by then.
    _game.Press(visitor);
    _game.Wait(0.3);
    _game.Release(visitor);
    _game.WaitFor("MewBonusView");
    _game.Wait(0.3);
  }
  int Boxes() {
    int count = 0;
    for (const board::ItemEntity& item :
         _game.Get<board::ItemContext>().GetGroup(board::ItemMatcher::BoxType)) {
      count += item.BoxType().Value == board::EBoxType::Gold;
    }
    return count;
  }
  std::int64_t TimeLeft() {
    // Skill 2 is the income boost. Without an entity for it no boost runs, which counts as 0
    // seconds.
    const skills::SkillEntity* boost = _game.Get<skills::SkillContext>().GetEntityWithId(2);
    return boost ? boost->TimerTimeLeft().Seconds : 0;
  }
};

TEST_F(MewBonusPlayTest, TheVisitorComesAndGoesAndLeavesABonus) {
  Begin(9);
  Bring(ERewardType::UnitsDrop);
  // Five seconds before his time he may not be there; the 7 seconds after that reach two seconds
  // past it.
  _game.Wait(Settings().IntervalAppearance - 5);
  EXPECT_FALSE(_game.Sees("mewBonusButton"));
  _game.WaitFor("mewBonusButton", 7);
  // The item is kept by reference because its place and visibility are read again after the button
  // should be gone.
  const QQuickItem& visitor = *_game.Find("mewBonusButton")->Item();
  _game.Wait(Settings().WainingTime + 0.5);
  EXPECT_GT(visitor.x(), 180) << "he flies on";
  _game.Wait(1);
  EXPECT_FALSE(visitor.isVisible());

  Catch();
  EXPECT_FALSE(_game.Sees("mewBonusButton"));
  EXPECT_EQ(_game.Text("rewardCount"), "x2");
  _game.Tap("MewBonusView.close");
  _game.Wait(0.5);
  EXPECT_EQ(Boxes(), 2) << "whoever closes the window gets the free ones";
  EXPECT_TRUE(_game.Sees("HomeView"));

  Bring(ERewardType::IncomeBoost);
  // This lies between the 0.5 seconds past WainingTime, when he was still flying above, and the
  // 1.5 seconds, when he was gone.
  Catch(Settings().WainingTime + 0.7);  // as long as he is in sight
  EXPECT_FALSE(_game.Sees("mewBonusButton")) << "but only once";
  EXPECT_FALSE(_game.Sees("rewardCount"));
  Buy("MewBonusView");
  EXPECT_FALSE(_game.Sees("MewBonusView"));
  EXPECT_NEAR(static_cast<double>(TimeLeft()), 1200, 3);
  EXPECT_EQ(Boxes(), 2);

  Settings().MewBonusTypes.clear();
  _game.Wait(Settings().IntervalAppearance + 2);
  EXPECT_FALSE(_game.Sees("mewBonusButton")) << "with empty hands";
}

TEST_F(MewBonusPlayTest, AVideoBringsMore) {
  Begin(9);
  BringVideos();
  Bring(ERewardType::UnitsDrop);
  Catch();
  Watch("MewBonusView.adButton");
  EXPECT_FALSE(_game.Sees("MewBonusView"));
  // More than the two boxes that closing the window gives.
  EXPECT_GT(Boxes(), 2);
}

TEST_F(MewBonusPlayTest, NobodyWatchesAVideoForMinutesThatHeDoesntGet) {
  Begin(9);
  BringVideos();
  Bring(ERewardType::IncomeBoost);
  for (int third = 0; third < 3; ++third) {
    _game.Get<progress::CommandContext>().CreateEntity().AddUseSkill(2, 3);
    _game.Wait(0.1);
  }
  Catch();
  // Above 3000 seconds the ad button starts no video and the window stays open.
  ASSERT_GT(TimeLeft(), 3000);
  _game.Tap("MewBonusView.adButton");
  _game.Wait(1);
  EXPECT_FALSE(_game.Sees("VideoView"));
  EXPECT_TRUE(_game.Sees("MewBonusView"));
  _game.Tap("MewBonusView.freeButton");
  _game.Wait(0.5);

  // Leaves 2999 seconds: with 3590 left, for example, this waits 591. From there a video adds its
  // full 600.
  _game.Wait(static_cast<double>(TimeLeft()) - 3000 + 1);
  Catch();
  const std::int64_t before = TimeLeft();
  Watch("MewBonusView.adButton");
  EXPECT_NEAR(static_cast<double>(TimeLeft()), static_cast<double>(before + 600), 10);
}

TEST_F(MewBonusPlayTest, TheOfferReadsWellOnEveryPhone) {
  Begin(9);
  LookAt(
      "MewBonusView", [this] { Catch(); }, [this] { _game.Tap("MewBonusView.freeButton"); });
}

}  // namespace
