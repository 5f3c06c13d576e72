/*
 * Plays the tutorials in a driven game by doing what the finger shows. Watch stores the elements
 * named by the select and drag signals in _from and _to, FollowFinger turns them into a tap or a
 * drag, and FollowUntil and Follow repeat that with a limit, so a stuck tutorial fails instead of
 * hanging. A restart or a change of player needs a new Watch before the finger is followed again.
 * The last fixture looks at the hints that come to an idle player outside the tutorials.
 */
#include <gmock/gmock.h>

#include "features/board/BoardEntities.h"
#include "features/content_unlocking/inside/GameContentDatabase.h"
#include "features/economy/WorkingUnitContext.h"
#include "features/profile/PlayerProfileContext.h"
#include "features/shop/ShopSignals.h"
#include "features/tutorial/ITutorialController.h"
#include "features/tutorial/ITutorialService.h"
#include "features/tutorial/TutorialContext.h"
#include "features/tutorial/TutorialSignals.h"
#include "features/tutorial/inside/TutorialBase.h"
#include "session/server/Catalogue.h"
#include "tests/EveryPhone.h"
#include "ui/CustomUiMapperManager.h"
#include "ui/WindowNames.h"
#include "ui/WindowSignals.h"

namespace {

using testing::ElementsAre;
using testing::IsEmpty;

// A new player who does what the finger shows.
class TutorialPlayTest : public testing::Test {
 protected:
  TutorialPlayTest() { Watch(); }

  void Watch() {
    // Any state but Highlight empties _from, so a finger that has gone leaves nothing to tap. _to
    // is emptied as well; otherwise the end of an earlier drag would turn this tap into a drag.
    _game.On<tutorial::SignalTutorialSelect>([this](const tutorial::SignalTutorialSelect& signal) {
      _from = signal.State == tutorial::ElementState::Highlight ? signal.Name : "";
      _to = "";
    });
    _game.On<tutorial::SignalTutorialDrag>([this](const tutorial::SignalTutorialDrag& signal) {
      _from = signal.Start;
      _to = signal.End;
    });
  }
  // Empty when no tutorial runs, so waiting for a named step can't succeed by accident after the
  // end.
  std::string Step() {
    const auto current = _game.Get<tutorial::ITutorialService>().CurrentTutorial();
    return current ? current->Step : "";
  }
  bool IsActive() { return _game.Get<tutorial::TutorialContext>().IsTutorialActive(); }
  // Elements have names of their own in the mapper, which differ from node names: "BuyButton"
  // marks the node FastBuyButtonView.button. The place is read at the moment of the touch, as
  // elements may have moved since the signal.
  engine::Vector2 Place(const std::string& element) {
    return _game.Get<ui::CustomUiMapperManager>().GetElement(element).Marked().ScreenPosition();
  }
  // One pass of the player. An open dialogue goes first and gets a tap at a fixed point, then a
  // drag, then a tap; _to is asked before _from because a drag fills both. With nothing shown the
  // pass only lets time go by, which gives the next step a chance to begin.
  void FollowFinger() {
    _game.Wait(1);  // a look at the screen
    if (_game.Sees("TutorialGitView")) {
      _game.TapAt({160, 200});
    } else if (!_to.empty()) {
      _game.DragBetween(Place(_from), Place(_to));
    } else if (!_from.empty()) {
      _game.TapAt(Place(_from));
    }
    _game.Wait(1);
  }
  // Returns at once if the step is already there, and stops at its first occurrence: "BuyUnit"
  // comes twice in the intro, and the first one ends the loop. It only plays forward, so several
  // steps must be asked for in the order of the tutorial.
  bool FollowUntil(const std::string& step) {
    for (int i = 0; i < 40 && Step() != step; ++i) FollowFinger();
    return Step() == step;
  }

  GameDriver _game{GameDriver::New};
  std::string _from, _to;  // elements
};

TEST_F(TutorialPlayTest, ANewPlayerIsLedToHisFirstMergesAndTheRoad) {
  ASSERT_TRUE(_game.WaitFor("TutorialGitView"));
  // The lost save still shows up in Received below, but the server doesn't keep it. After the
  // restart the finished tutorial can therefore be known only from what the game itself has
  // stored.
  _game.Server().Lose(session::calls::SaveTutorialProgress);
  const double begin = _game.Clock().Seconds();
  std::vector<std::string> steps;
  bool wasOnTheRoad = false;
  while (IsActive() && steps.size() < 40) {
    // One entry for each pass, not for each different step: a step that needs a second pass would
    // be listed twice and fail the comparison. The step is noted before FollowFinger, which may
    // already lead to the next one.
    steps.push_back(Step());
    _game.Wait(1);
    _game.Picture(std::to_string(steps.size()) + " " + Step());
    FollowFinger();
    // Looked at after each pass and remembered, because the cat may be back from the road before
    // the tutorial ends.
    wasOnTheRoad |= _game.Get<economy::WorkingUnitContext>().WorkingUnitsAmount().Value > 0;
  }
  EXPECT_THAT(steps, ElementsAre("Welcome", "BuyUnit", "BuyUnit", "MergeUnit", "CloseUnlockedPanel", "Road",
                                 "CatToRunway", "BoxIntro", "OpenBox", "BuyUnit", "MergeUnit", "BackUnit",
                                 "MergeUnit"));
  EXPECT_TRUE(wasOnTheRoad);
  EXPECT_LT(_game.Clock().Seconds() - begin, 120);
  EXPECT_EQ(_game.Get<profile::PlayerProfileContext>().PlayerLevel().Value, 2);

  // The whole tutorial is saved with one call, not step by step. The size is asserted first
  // because sent[0] is read next.
  const auto sent = _game.Server().Received(session::calls::SaveTutorialProgress);
  ASSERT_EQ(sent.size(), 1u);
  EXPECT_EQ(sent[0].dataObject, R"({"Name":["Intro"]})");
  EXPECT_FALSE(_game.Server().Received(session::calls::SaveUsersProgress).empty());

  _game.Restart();
  _game.Wait(3);
  EXPECT_FALSE(IsActive());
  EXPECT_THAT(_game.Get<tutorial::TutorialContext>().CompletedTutorials().Value, ElementsAre("Intro"))
      << "the server hasn't heard of it";
  EXPECT_EQ(_game.Get<profile::PlayerProfileContext>().PlayerLevel().Value, 2);
}

TEST_F(TutorialPlayTest, ReadsWellOnASmallPhone) {
  _game.Game().Stage().Window().resize(320, 568);
  InEveryLanguage(_game, [this](const std::string& language) {
    FollowFinger();
    // In the order in which the intro reaches them, since FollowUntil can't go back. A failed
    // ASSERT leaves only this lambda, and the change of player below is then skipped.
    for (const char* step : {"Road", "BoxIntro", "BackUnit"}) {
      ASSERT_TRUE(FollowUntil(step));
      _game.Wait(1);
      _game.Picture(language + "-" + step);
      if (_game.Sees("TutorialGitView")) ExpectReadable(*_game.Find("TutorialGitView")->Item());
    }
    // The next language needs the intro from its first step again, so the game goes to a fresh
    // player, and Watch subscribes anew for him.
    _game.HandTo("who comes after " + language);
    Watch();
  });
}

TEST_F(TutorialPlayTest, OnlyWhatTheFingerShowsTakesTouches) {
  ASSERT_TRUE(FollowUntil("MergeUnit"));
  _game.Wait(0.5);
  _game.Tap("unitShopButton");
  _game.Tap("FastBuyButtonView");
  _game.Drag("HangarItemView#0", "HangarItemView#3");
  _game.Wait(0.5);
  EXPECT_EQ(Step(), "MergeUnit");
  EXPECT_FALSE(_game.Sees("UnitShopView"));
  // Still the two cats bought before: a purchase would make three, a merge one. The FollowFinger
  // after it shows that the refused touches haven't blocked the right one.
  EXPECT_EQ(board::GetUnitGroup(_game.Get<board::ItemContext>()).Count(), 2);
  FollowFinger();
  EXPECT_NE(Step(), "MergeUnit");
}

TEST_F(TutorialPlayTest, TheFingerIsGoneWhileACatIsDragged) {
  ASSERT_TRUE(FollowUntil("MergeUnit"));
  _game.Wait(0.5);
  const ui::Node& finger = *_game.Find("TutorialFingerView.finger");
  const engine::Vector2 cat = Place(_from);
  _game.Press(cat);
  // A short move is enough to make the press a drag. The cat is later let go where it was taken,
  // so nothing merges, the step stays, and the finger has to return.
  _game.Move(cat + engine::Vector2{0, 20});
  _game.Wait(0.1);
  EXPECT_EQ(finger.Opacity(), 0);
  _game.Release(cat);
  _game.Wait(0.1);
  EXPECT_EQ(finger.Opacity(), 1);
}

TEST_F(TutorialPlayTest, AfterALostConnectionTheFingerIsBack) {
  ASSERT_TRUE(FollowUntil("BuyUnit"));
  // Must come before HangUp, or the game could connect again at once and ReconnectView might not
  // be seen.
  _game.Server().TakesClients = false;
  _game.Server().HangUp();
  _game.WaitFor("ReconnectView");
  _game.Wait(1);
  EXPECT_FALSE(_game.Sees("TutorialFingerView.finger"));
  _game.Server().TakesClients = true;
  _game.WaitForEnd("ReconnectView", 60);
  _game.Wait(0.5);
  EXPECT_TRUE(_game.Sees("TutorialFingerView.finger"));
  EXPECT_TRUE(FollowUntil("Road"));
}

// Steps aren't kept one by one: a player who stops at "CatToRunway" gets "Welcome" again, and must
// be able to reach the same step a second time.
TEST_F(TutorialPlayTest, KilledInTheMiddleItBeginsAnew) {
  ASSERT_TRUE(FollowUntil("CatToRunway"));
  _game.Restart();
  Watch();
  EXPECT_TRUE(_game.WaitFor("TutorialGitView"));
  EXPECT_EQ(Step(), "Welcome");
  EXPECT_TRUE(FollowUntil("CatToRunway"));
}

TEST_F(TutorialPlayTest, AnErrorEndsATutorialWithoutATrace) {
  _game.Allow("There is no element Nowhere");
  _game.Allow("Can't find tutorial with name: Unknown");
  ASSERT_TRUE(FollowUntil("BuyUnit"));
  auto& steps = const_cast<tutorial::TutorialBase&>(_game.Get<tutorial::TutorialBase>()).Tutorials;
  // A tutorial of one step that points to an element nobody has registered. It is tried twice:
  // now, while the intro runs and must keep its step, and once more when nothing else is active.
  steps.push_back({"Broken", {{"", "Somewhere", "Nowhere", {}, {"game.buyunit", 1}, false}}});
  // Nothing but the last of them may be played while another one runs.
  _game.Allow("Can't start tutorial 'Broken'");
  _game.Get<tutorial::ITutorialController>().StartTutorial("Broken");
  _game.Wait(0.5);
  EXPECT_EQ(Step(), "BuyUnit");
  for (int i = 0; i < 40 && IsActive(); ++i) FollowFinger();
  // Windows left over from the intro are closed first, so that the starts below fail for their own
  // reasons and not because something is open.
  for (const char* window : {"UnitUnlockView", "LevelUpView"}) {
    _game.Wait(1);
    if (_game.Sees(window)) _game.Tap(std::string(window) + ".close");
  }
  for (const char* name : {"Broken", "Unknown"}) {
    _game.Get<tutorial::ITutorialController>().StartTutorial(name);
    _game.Wait(0.5);
    EXPECT_FALSE(IsActive()) << name;
  }
  EXPECT_THAT(_game.Get<tutorial::TutorialContext>().CompletedTutorials().Value, ElementsAre("Intro"));
}

// Later tutorials begin when their content opens.
class ContentTutorialTest : public TutorialPlayTest {
 protected:
  // Plays what has just opened and returns its steps, with repeats in a row counted once, unlike
  // the list in the first test. It makes at least eight passes even if nothing is active, because
  // a tutorial may begin only after the windows in its way are closed.
  std::vector<std::string> Follow() {
    std::vector<std::string> steps;
    for (int i = 0; i < 40 && (IsActive() || i < 8); ++i) {
      for (const char* window : {"ContentUnlockedView", "LevelUpView", "UnitUnlockView"}) {
        if (_game.Sees(window)) _game.Tap(std::string(window) + ".close");
      }
      if (IsActive() && (steps.empty() || steps.back() != Step())) {
        steps.push_back(Step());
        _game.Wait(1);
        _game.Picture(Step());
      }
      FollowFinger();
    }
    return steps;
  }
};

TEST_F(ContentTutorialTest, TheFirstCoachIsSentToWork) {
  // The intro has to be over first: while it runs, another tutorial is refused.
  for (int i = 0; i < 60 && IsActive(); ++i) FollowFinger();
  _game.Get<profile::PlayerProfileContext>().ReplacePlayerLevel(4);
  EXPECT_THAT(Follow(), ElementsAre("CoachIntro", "OpenCoachSelection", "SelectCoach", "CloseCoachSelection",
                                    "ActivateCoach"));
  EXPECT_TRUE(_game.Sees("CoachPlatformView.timer"));
}

TEST_F(ContentTutorialTest, AGuestIsShownTheQuests) {
  for (int i = 0; i < 60 && IsActive(); ++i) FollowFinger();
  _game.Get<profile::PlayerProfileContext>().ReplaceMaxUnitLevel(6).ReplacePlayerLevel(3);
  EXPECT_THAT(Follow(), ElementsAre("QuestsIntro", "OpenQuests", "Reward"));
  EXPECT_TRUE(_game.Sees("QuestsView"));
}

TEST_F(ContentTutorialTest, TheWalletIsAnnounced) {
  for (int i = 0; i < 60 && IsActive(); ++i) FollowFinger();
  _game.Get<tutorial::ITutorialController>().StartTutorial("WithdrawalIntro");
  EXPECT_THAT(Follow(), ElementsAre("Wallet"));
  EXPECT_TRUE(_game.Sees("HomeView"));
}

TEST_F(ContentTutorialTest, AGuestFindsHisFirstCapsuleAndIsFreeToRegister) {
  for (int i = 0; i < 60 && IsActive(); ++i) FollowFinger();
  for (auto& content : _game.Get<content_unlocking::GameContentDatabase>().Contents) {
    // Level 9 opens other content too. Without their names the other tutorials don't start, and
    // the list of steps holds the capsule's alone.
    if (content.Key != ui::EGameContentType::Lootbox) content.TutorialName.clear();
  }
  _game.Get<profile::PlayerProfileContext>().ReplacePlayerLevel(9);
  EXPECT_THAT(Follow(), ElementsAre("LootboxIntro", "OpenShop", "OpenLootboxInfo"));
  // Off the screen, the shelves find their heights only with a picture.
  _game.Get<engine::SignalBus>().Fire(shop::SignalInAppStoreScroll{shop::EShopCategory::LootBoxes});
  _game.Wait(1);
  _game.Picture("capsules");
  FollowFinger();
  EXPECT_FALSE(IsActive());
  _game.Picture("info");
  _game.Tap("LootboxInfoView.buyButton");
  _game.WaitFor("AuthorizationOfferView");
  _game.Wait(0.5);
  _game.Tap("AuthorizationOfferView.close");
  _game.WaitForEnd("AuthorizationOfferView");
}

TEST(TutorialStepsTest, NobodyIsAskedForWhatIsStillCoolingDown) {
  GameDriver game;
  auto& tutorials = const_cast<tutorial::TutorialBase&>(game.Get<tutorial::TutorialBase>()).Tutorials;
  tutorials.push_back({"Boost", {{"", "ActivateSpeedBoost", "", {}, {"game.speedboost", 1}, false}}});
  // Returns whether the tutorial is still active half a second after its start. The first call
  // finds a boost to take; the second comes right after it was taken, so there is no step to wait
  // for.
  const auto begins = [&game] {
    game.Get<tutorial::ITutorialController>().StartTutorial("Boost");
    game.Wait(0.5);
    return game.Get<tutorial::TutorialContext>().IsTutorialActive();
  };
  EXPECT_TRUE(begins());
  ui::OpenWindow(game.Get<engine::SignalBus>(), ui::WindowNames::SPEED_BOOST);
  game.WaitFor("SpeedBoostView");
  game.Wait(0.3);
  game.Tap("SpeedBoostView.freeButton");
  game.Wait(0.5);
  EXPECT_FALSE(game.Get<tutorial::TutorialContext>().IsTutorialActive()) << "done";
  game.Allow("has already been saved");
  EXPECT_FALSE(begins());
}

class HelperFingerTest : public testing::Test {
 protected:
  bool HasHint() { return _game.Sees("TutorialFingerView.finger"); }

  GameDriver _game;
};

TEST_F(HelperFingerTest, WhoDoesNothingIsShownTheNextMove) {
  // No hint after 3, but one after 3 + 4 = 7: the delay lies between. Each touch hides the hint
  // and the waiting begins again, whether the touch buys something or hits an empty place.
  _game.Wait(3);
  EXPECT_FALSE(HasHint());
  _game.Wait(4);
  EXPECT_TRUE(HasHint()) << "buy a cat";
  _game.Picture("buy");
  _game.Tap("FastBuyButtonView");
  EXPECT_FALSE(HasHint());
  // The next wait starts with the loop at rest, so the hint has to come even when nothing else
  // moves on the screen.
  _game.WaitUntil(
      "a frame in which nothing moves", [this] { return _game.Game().Stage().Loop().Rest() > 0; }, 2);
  _game.Wait(7);
  _game.Picture("road");
  const engine::Vector2 hangar = _game.Place("HangarItemView#0");
  const engine::Vector2 finger = _game.Place("TutorialFingerView.finger");
  EXPECT_NE(finger, hangar) << "it moves to the road";
  _game.Tap("FastBuyButtonView");
  _game.Wait(7);
  _game.Picture("merge");
  EXPECT_TRUE(HasHint());
  _game.TapAt({200, 95});
  EXPECT_FALSE(HasHint());
}

TEST_F(HelperFingerTest, APlayerWhoComesBackIsMetByNoHint) {
  // 3 is too short for a hint and 7 is long enough, so the game is paused once before it and once
  // while it shows. The 30 spent away mustn't count as idling, and an old hint mustn't survive.
  for (const double before : {3, 7}) {
    _game.Wait(before);
    _game.Pause();
    _game.Clock().Advance(30);
    _game.Resume();
    _game.Wait(0.5);
    EXPECT_FALSE(HasHint()) << before;
  }
}

}  // namespace
