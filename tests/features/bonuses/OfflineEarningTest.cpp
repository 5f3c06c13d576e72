/*
 * Checks what the cats earn while nobody plays, and that each absence is paid once. The fixture
 * starts a game with one working cat of known income, and a test then leaves it by pause, kill,
 * sleep of the computer or a lost connection. Offered tells what the window holds, and Coins what
 * has reached the purse. Time passes in two ways: _game.Wait plays on, while Sleep between Pause
 * and Resume makes an absence. An offer that is left open stays unpaid until a button is tapped or
 * the game is paused.
 */
#include "core/IDataService.h"
#include "core/LifecycleSignals.h"
#include "core/PreferenceKeys.h"
#include "engine/Preferences.h"
#include "features/board/IHangarsService.h"
#include "features/board/IItemService.h"
#include "features/bonuses/IOfflineEarningManager.h"
#include "features/bonuses/OfflineEarningDatabase.h"
#include "features/cards/CardContext.h"
#include "features/cards/CardDatabases.h"
#include "features/economy/IBonusCatService.h"
#include "features/economy/IWorkingUnitService.h"
#include "features/progress/CommandContext.h"
#include "features/skills/SkillContext.h"
#include "features/tutorial/TutorialContext.h"
#include "features/tutorial/TutorialSignals.h"
#include "net/IWebSockets.h"
#include "server/Membership.h"
#include "session/startup/ISceneLoadingService.h"
#include "tests/features/bonuses/BonusPlayTest.h"

namespace {

using core::BigInteger;
using session::calls::BuySkill;

// One cat on the track.
class OfflineEarningPlayTest : public BonusPlayTest {
 protected:
  // The cat needs all three steps: it is created, gets a hangar of its own, and is then sent to
  // work by its uid. Without the last step it would stand at home and the sums below would not
  // hold.
  OfflineEarningPlayTest() {
    Begin(11);
    auto& hangars = _game.Get<board::IHangarsService>();
    board::ItemEntity& cat = _game.Get<board::IItemService>().CreateUnitByLevel(11);
    hangars.Occupy(hangars.CreateHangar(board::EHangarType::Common), cat, board::EItemAdditionType::None);
    _game.Get<economy::IWorkingUnitService>().CreateWorkingUnit(cat.ItemUid().Value, 0);
    _game.Wait(0.2);
  }
  // The two seconds after the return give the game time to learn how long it was away and to open
  // its window.
  void BeAway(int seconds) {
    _game.Pause();
    Sleep(seconds);
    _game.Resume();
    _game.Wait(2);
  }
  // Unlike _game.Kill, this also goes through Continue, so the test finds itself back in the game
  // where the offer can be seen.
  void Kill() {
    _game.Kill();
    Continue();
    _game.Wait(2);
  }
  BigInteger Offered() { return _game.Get<bonuses::IOfflineEarningManager>().OfflineEarnings().Value; }

  // A speed boost of 100% for 30 more seconds, and a coach who raises the income by 50% for 80 more.
  void Boost() {
    _game.Get<progress::CommandContext>().CreateEntity().AddUseSkill(1, 1);
    cards::CardEntity& coach = *_game.Get<cards::CardContext>().GetEntityWithId(1);
    // The coach is taken off his cooldown as well, since in a second round he still rests from the
    // first.
    coach.IsCooldown(false).IsSelected(true).IsActive(true);
    _game.Wait(0.2);
    skills::SkillEntity& speed = *_game.Get<skills::SkillContext>().GetEntityWithId(1);
    // Both boosts get ends that the test knows. The timer holds the end in seconds, while Now()
    // counts milliseconds, hence the division; the time left must agree with it.
    speed.ReplaceTimer(Now() / 1000 + 30).ReplaceTimerTimeLeft(30);
    coach.ReplaceTimer(Now() / 1000 + 80).ReplaceTimerTimeLeft(80);
    _game.Get<economy::IBonusCatService>().RecalculateParameters();
    // Twice the speed times one and a half the income makes 3 times Income. If this fails, the
    // sums in the tests mean nothing.
    ASSERT_EQ(_game.Get<economy::IBonusCatService>().GetIncomePerSec(), 3 * Income);
  }
  // What the one cat of level 11 earns without any boost.
  static constexpr int Income = 3060;  // a second
};

TEST_F(OfflineEarningPlayTest, BoostsAndCoachesEarnUntilTheyRunOut) {
  for (const bool isKilled : {false, true}) {
    SCOPED_TRACE(isKilled ? "killed" : "left");
    Boost();
    // Taken before the game is left, because the coach's rest is counted from the end of his work
    // and not from the return.
    const std::int64_t endOfWork = Now() / 1000 + 80;
    // In the second round the offer of the first is still open. Leaving pays it out, so the next
    // offer holds the new absence alone.
    _game.Pause();
    Sleep(100);
    isKilled ? Kill() : _game.Resume();
    _game.Wait(2);
    EXPECT_TRUE(_game.Sees("OfflineEarningsView"));
    // Of the 100 seconds, 30 earn threefold (90), the next 50 one and a half times (75) and the
    // last 20 plainly. That makes 185 seconds' worth, or 566,100 coins.
    EXPECT_EQ(Offered(), (30 * 3 + 50 * 3 / 2 + 20) * Income);
    EXPECT_FALSE(_game.Get<skills::SkillContext>().GetEntityWithId(1));
    const cards::CardEntity& coach = *_game.Get<cards::CardContext>().GetEntityWithId(1);
    EXPECT_FALSE(coach.IsActive());
    ASSERT_TRUE(coach.IsCooldown());
    const auto& times = _game.Get<cards::CoachTimersDatabase>().GetByLevel(1, coach.Level().Value);
    // He stopped 80 seconds after the boost began, so 20 seconds of his rest are over already at
    // the return.
    EXPECT_EQ(coach.Timer().Seconds, endOfWork + times.Cooldown);
  }
}

// Its countdown may not end before the absence is counted.
TEST_F(OfflineEarningPlayTest, ABoostEarnsUntilItRunsOutThoughTheConnectionWasCut) {
  Boost();
  _game.Server().IsSlow = true;
  _game.Pause();
  Sleep(100);
  // The connection is cut during the absence, so the time has to be asked for over a new and slow
  // one.
  _game.Server().HangUp();
  _game.Resume();
  _game.Wait(6);
  // The same 185 seconds as with an intact connection. The margin of 10 allows for what is earned
  // during the reconnect, yet is far from the 100 that an absence without boosts would bring.
  constexpr int Seconds = 30 * 3 + 50 * 3 / 2 + 20;
  EXPECT_GT(Offered(), (Seconds - 10) * Income) << "the cats run while the game reconnects";
  EXPECT_LT(Offered(), (Seconds + 10) * Income);
}

// What is saved then has no boost any more.
TEST_F(OfflineEarningPlayTest, AnOfferHoldsWhatTheBoostsBroughtThoughTheGameIsKilled) {
  Boost();
  BeAway(100);
  const BigInteger offered = Offered();
  // The second start reads what the first one saved. An offer reckoned anew from that state,
  // without the boosts, would be smaller.
  for (int kill = 0; kill < 2; ++kill) {
    Kill();
    EXPECT_TRUE(_game.Sees("OfflineEarningsView"));
    EXPECT_EQ(Offered(), offered);
  }
  _game.Tap("OfflineEarningsView.freeButton");
  _game.Wait(1);
  BeAway(100);
  // The boosts are over by now, so a further 100 seconds bring their plain income. Nothing of the
  // old offer comes back.
  EXPECT_EQ(Offered(), 100 * Income);
}

TEST_F(OfflineEarningPlayTest, ABoostThatOutlastsTheAbsenceGoesOnThoughTheGameIsKilled) {
  // Boost() would cut the timer to 30 seconds. Used directly, the skill keeps its full length,
  // which an absence of 400 seconds doesn't use up.
  _game.Get<progress::CommandContext>().CreateEntity().AddUseSkill(1, 1);
  _game.Wait(1);
  BeAway(400);
  const BigInteger offered = Offered();
  Kill();
  EXPECT_TRUE(_game.Get<skills::SkillContext>().GetEntityWithId(1));
  EXPECT_EQ(Offered(), offered);
}

// It is over by the time the night is counted, and the next one is no member's.
TEST_F(OfflineEarningPlayTest, TheLastNightOfAMembershipIsPaidAsOne) {
  // A platinum night is worth 4 * 28,800 * 3060 = 352,512,000 coins, which still fits an int.
  constexpr int Night = 8 * 3600, Platinum = 5, Factor = 4;
  const struct {
    const char* Name;
    std::function<void()> Return;
  } ways[] = {{"a start", [this] { Kill(); }},
              {"a return", [this] { _game.Resume(); }},
              {"a return over a new connection",
               [this] {
                 // The old connection is dead at the return, so both the time and the membership
                 // come over a new one.
                 _game.Server().HangUp();
                 _game.Resume();
               }},
              {"a return whose last answer comes late",
               [this] {
                 _game.Server().HangUp();
                 // The progress is the last answer to arrive. It is let through six seconds after
                 // the return, and the night must still be counted with the membership that
                 // covered its beginning.
                 _game.Server().Delay(session::calls::RetrieveProgress);
                 _game.Resume();
                 _game.Wait(6);
                 _game.Server().SendDelayed();
               }},
              {"a start whose connection is gone with the load screen", [this] {
                 // Each way is gone twice, once per night. The silence of the first night has to
                 // be lifted or the second start would get no answer at all.
                 _game.Server().IsSilent = false;
                 _game.Server().FallSilentAfter(session::calls::GetLootboxesInfo);
                 Kill();
               }}};
  for (const auto& way : ways) {
    SCOPED_TRACE(way.Name);
    // The membership ends one hour into a night of eight. The whole night is still paid fourfold.
    _game.Server().Keep(server::Membership{.Id = Platinum, .Until = Now() + 3600 * 1000});
    // The client asks for the player's data once more, so that it knows of the membership before
    // it is left.
    _game.Get<net::IWebSockets>().GetUserInfo();
    _game.Wait(1);
    // The first night counts fourfold, the second, which begins after the end of the membership,
    // once.
    for (const int factor : {Factor, 1}) {
      _game.Pause();
      Sleep(Night);
      way.Return();
      _game.Wait(5);
      EXPECT_GE(Offered(), factor * Night * Income);
      // Up to ten seconds more are allowed, as the return itself takes time.
      EXPECT_LT(Offered(), factor * (Night + 10) * Income);
      _game.Tap("OfflineEarningsView.freeButton");
      _game.Wait(1);
    }
  }
}

TEST_F(OfflineEarningPlayTest, AMembershipThatIsBoughtOnTheWayOutCountsForTheAbsence) {
  _game.Pause();
  // Kept after the pause, so the game can learn of it only at its next start. The hour is paid
  // fourfold all the same: 4 * 3600 * 3060 = 44,064,000.
  _game.Server().Keep(server::Membership{.Id = 5, .Until = Now() + 30 * server::Call::DayMs});
  Sleep(3600);
  Kill();
  EXPECT_EQ(Offered(), 4 * 3600 * Income);
}

TEST_F(OfflineEarningPlayTest, OnlyAnAbsenceCounts) {
  const auto& settings = _game.Get<bonuses::OfflineEarningDatabase>().OfflineEarningVo;
  // One second short of the minimum opens no window. The next absence meets it exactly and is paid
  // in full, without the short one added.
  BeAway(settings.MinOfflineTime - 1);
  EXPECT_FALSE(_game.Sees("OfflineEarningsView"));
  BeAway(settings.MinOfflineTime);
  EXPECT_EQ(Offered(), settings.MinOfflineTime * Income);
  _game.Tap("OfflineEarningsView.freeButton");
  _game.Wait(1);
  BeAway(100 * 3600);
  // A hundred hours are cut to the longest time that is paid. The product is reckoned in 64 bits,
  // since an int would overflow from about 701,800 seconds on.
  EXPECT_EQ(Offered(), std::int64_t{settings.MaxOfflineTime} * Income);
}

TEST_F(OfflineEarningPlayTest, OnlyTheLatestReturnEndsAnAbsence) {
  // The answer to the first return is held back until the player has left again.
  _game.Server().Delay(session::calls::GetServerTime);
  _game.Pause();
  Sleep(3600);
  _game.Resume();
  _game.Wait(0.1);
  _game.Pause();
  Sleep(2 * 3600);
  _game.Server().SendDelayed();  // which the device hears when it wakes up
  _game.Resume();
  _game.Wait(2);
  // Two hours, which is the second absence alone. Had the late answer ended it, the time slept
  // since the second pause would be missing.
  EXPECT_EQ(Offered(), 2 * 3600 * Income);
  _game.Tap("OfflineEarningsView.freeButton");
  _game.Wait(1);

  // The connection has died in the meantime.
  _game.Pause();
  Sleep(3600);
  // The question for the time gets lost and then the connection drops, so the game has to ask
  // again after it has reconnected.
  _game.Server().Lose(session::calls::GetServerTime);
  _game.Resume();
  _game.Server().HangUp();
  _game.Wait(20);
  EXPECT_GE(Offered(), 3600 * Income);
}

// Nobody tells the game that its computer sleeps.
TEST_F(OfflineEarningPlayTest, ASleepWithTheGameOpenIsAnAbsence) {
  int pauses = 0;
  // A pause adds 1 and a return adds 0, so the sum counts the pauses only.
  _game.On<core::SignalApplicationPause>(
      [&pauses](const core::SignalApplicationPause& signal) { pauses += signal.IsPause; });
  const auto expectAnHour = [this] {
    _game.Wait(2);
    EXPECT_GT(Offered(), 3590 * Income);
    EXPECT_LE(Offered(), 3600 * Income);
  };
  // The clock jumps without Pause or Resume, as on a computer that slept. The game has to notice
  // the gap by itself.
  _game.Clock().Advance(3600);
  expectAnHour();
  // The game treated the gap as a pause of its own, exactly one.
  EXPECT_EQ(pauses, 1);

  _game.Pause();
  _game.Clock().Advance(3600);
  _game.Resume();
  expectAnHour();
  // One from the jump and one from Pause. A third would mean that the same gap was noticed again
  // after the return.
  EXPECT_EQ(pauses, 2) << "it was told of this one";
}

TEST_F(OfflineEarningPlayTest, WhatIsPlayedAfterAReturnWithoutReceptionStays) {
  _game.Allow("the server takes nobody");
  // Ten times as much in each round, so the purse can't be mistaken for an older save. An hour's
  // earnings, 11,016,000, are small beside it.
  BigInteger coins = 1'000'000'000;
  for (const bool isKilled : {true, false}) {
    SCOPED_TRACE(isKilled ? "killed" : "back on the load screen");
    _game.Pause();
    Sleep(3600);
    _game.Server().TakesClients = false;
    _game.Server().HangUp();
    _game.Resume();
    _game.Wait(isKilled ? 5 : 12);
    coins *= 10;
    _game.Get<economy::ICurrencyService>().SetCurrency(economy::ECurrencyType::Soft, coins);
    if (isKilled) {
      _game.Wait(6);
      // The kill must find the coins on the disk. Without the flush the test would depend on when
      // the preferences happen to be written.
      _game.Get<engine::Preferences>().FlushAndWait();
      Kill();
    } else {
      _game.WaitFor("LoadScreenView");
      // The server is back only once the load screen is up, so the game has really given up its
      // old session before it gets a new one.
      _game.Server().TakesClients = true;
      _game.WaitForEnd("LoadScreenView");
      Continue();
      _game.Wait(2);
    }
    EXPECT_GE(Coins(), coins);
    // The hour is still in the offer and hasn't been paid into the purse as well.
    EXPECT_LT(Coins(), coins + 3600 * Income);
    EXPECT_GE(Offered(), 3600 * Income);
    EXPECT_LT(Offered(), 3660 * Income);
    _game.Tap("OfflineEarningsView.freeButton");
    _game.Wait(1);
  }
}

// The server has told the time, but not yet whether another device was played.
TEST_F(OfflineEarningPlayTest, ABoostEarnsForTheAbsenceThoughTheGameIsKilledDuringTheReturn) {
  Boost();
  _game.Pause();
  Sleep(100);
  // Time is known and progress is not: the return is half done when the game is killed.
  _game.Server().Delay(session::calls::RetrieveProgress);
  _game.Resume();
  _game.Wait(12);
  _game.Get<engine::Preferences>().FlushAndWait();
  Kill();
  // Less would mean that the boosts were saved as run out before the absence was counted. Without
  // them, 100 seconds bring just 306,000 coins.
  EXPECT_GE(Offered(), (30 * 3 + 50 * 3 / 2 + 20) * Income);
}

TEST_F(OfflineEarningPlayTest, WhoLeavesWhileTheGameLoadsIsPaidToo) {
  // Holding back this answer keeps the load screen up, so that the pause falls into the loading.
  _game.Server().Delay(session::calls::GetUsersCards);
  _game.Get<session::ISceneLoadingService>().Restart();
  _game.WaitFor("LoadScreenView", 1);
  _game.Wait(1);
  _game.Pause();
  Sleep(3600);
  _game.Resume();
  _game.Server().SendDelayed();
  _game.WaitForEnd("LoadScreenView");
  Continue();
  _game.Wait(2);
  EXPECT_GE(Offered(), 3600 * Income);
  EXPECT_LT(Offered(), 3610 * Income);
}

// Nothing more is saved until its end.
TEST_F(OfflineEarningPlayTest, ATutorialAtTheStartDoesNotEndAnAbsence) {
  // This level and these finished tutorials make one start with the game, which the loop checks
  // before it looks at the offer.
  _game.Get<profile::PlayerProfileContext>().ReplacePlayerExperience(120).ReplacePlayerLevel(5);
  _game.Get<tutorial::TutorialContext>().ReplaceCompletedTutorials({"Intro", "Quests"});
  _game.Pause();
  Sleep(3600);
  // The second start shows that the first, though it ran into the tutorial, didn't save a new end
  // of the absence.
  for (const char* start : {"first", "second"}) {
    _game.Kill();
    _game.Wait(1);
    EXPECT_TRUE(_game.Get<tutorial::TutorialContext>().IsTutorialActive()) << start;
    EXPECT_GE(Offered(), 3600 * Income) << start;
  }
}

TEST_F(OfflineEarningPlayTest, AnAbsenceIsPaidOnceHoweverTheGameEnds) {
  BigInteger before = Coins();
  BeAway(8 * 3600);
  const BigInteger earned = Offered();
  _game.Tap("OfflineEarningsView.freeButton");
  _game.Wait(0.2);
  EXPECT_FALSE(_game.Sees("OfflineEarningsView"));
  EXPECT_GE(Coins(), before + earned);
  // Ten minutes of play with the offer taken. The start after them must not count them as an
  // absence, nor the old night again.
  _game.Wait(600);
  _game.StartOver();
  Continue();
  _game.Wait(2);
  EXPECT_EQ(Offered(), 0);

  // Killed while it plays, after minutes that it was paid for.
  _game.Wait(300);
  Kill();
  EXPECT_EQ(Offered(), 0);

  // Left with the offer open, and killed; then killed at once.
  BeAway(3600);
  before = Coins();
  // Leaving with the offer open pays it at once and empties it, exactly 3600 * 3060 coins since no
  // time has passed between.
  _game.Pause();
  EXPECT_EQ(Offered(), 0);
  EXPECT_EQ(Coins(), before + 3600 * Income);
  Kill();
  EXPECT_EQ(Offered(), 0);
  EXPECT_GE(Coins(), before + 3600 * Income);
  before = Coins();
  BeAway(3600);
  // Ten minutes are played beside the open offer, then the game is killed without a pause. The
  // offer comes back, and those minutes are in the purse already.
  _game.Wait(600);
  Kill();
  EXPECT_GE(Offered(), 3600 * Income);
  EXPECT_LT(Offered(), 3610 * Income) << "what was earned beside the open offer is there already";
  // Ten minutes bring about 1,836,000 coins and the hour 11,016,000, so a purse below that shows
  // that the offer wasn't paid on top.
  EXPECT_LT(Coins(), before + 3600 * Income);
}

TEST_F(OfflineEarningPlayTest, AVideoDoublesItUnlessThePlayerLeavesBeforeItsEnd) {
  BringVideos();
  BeAway(3600);
  BigInteger before = Coins();
  Watch("OfflineEarningsView.adButton");
  EXPECT_FALSE(_game.Sees("OfflineEarningsView"));
  EXPECT_GE(Coins(), before + 2 * 3600 * Income);

  BeAway(3600);
  before = Coins();
  _game.Tap("OfflineEarningsView.adButton");
  _game.Wait(2);
  // Closed before its end, the video doubles nothing. The offer is still open then, and the next
  // pause pays it once.
  _game.Tap("VideoView.close");
  _game.Wait(0.2);
  BeAway(3600);
  EXPECT_GE(Coins(), before + 3600 * Income) << "as it is";
  EXPECT_GE(Offered(), 3600 * Income) << "for the second absence";

  before = Coins();
  _game.Tap("OfflineEarningsView.adButton");
  _game.Wait(1);
  BeAway(3600);
  _game.Wait(3);
  // The hour on offer and the hour during the video are both doubled: 2 * (1 + 1) = 4 hours.
  EXPECT_GE(Coins(), before + 4 * 3600 * Income) << "for the absence during the video, too";
  EXPECT_FALSE(_game.Sees("OfflineEarningsView"));

  BeAway(3600);
  _game.Tap("OfflineEarningsView.adButton");
  _game.Wait(2);
  before = Coins();
  // Killed without a pause, the game had no chance to pay. The hour is offered again and not found
  // in the purse.
  _game.Kill();
  Continue();
  _game.Wait(2);
  EXPECT_GE(Offered(), 3600 * Income);
  EXPECT_LT(Coins(), before + 3600 * Income);
}

TEST_F(OfflineEarningPlayTest, WhatWasBoughtIsPaidOnceWhateverIsPressedMeanwhile) {
  BeAway(3600);
  const BigInteger before = Coins();
  _game.Server().Delay(BuySkill);
  Buy("OfflineEarningsView");
  // While the purchase is under way, the free button must not pay the single sum and close the
  // window.
  _game.Tap("OfflineEarningsView.freeButton");
  _game.Wait(0.2);
  EXPECT_TRUE(_game.Sees("OfflineEarningsView"));
  _game.Server().SendDelayed();
  _game.Wait(0.5);
  EXPECT_EQ(_game.Server().Received(BuySkill).size(), 1u);
  EXPECT_FALSE(_game.Sees("OfflineEarningsView"));
  EXPECT_TRUE(_game.Sees("HomeView"));
  // Two hours' worth, plus at most a minute that the cat earned meanwhile. The free tap on top
  // would make it three.
  const BigInteger paid = Coins() - before;
  EXPECT_GE(paid, 2 * 3600 * Income);
  EXPECT_LT(paid, 2 * 3600 * Income + 60 * Income);
}

TEST_F(OfflineEarningPlayTest, WhatWasBoughtComesThoughTheOfferIsGone) {
  BeAway(3600);
  const BigInteger before = Coins();
  _game.Server().Delay(BuySkill);
  Buy("OfflineEarningsView");
  _game.Pause();
  EXPECT_EQ(Coins() - before, 3600 * Income) << "as it is";
  _game.Resume();
  _game.Server().SendDelayed();
  _game.Wait(0.5);
  // The single sum was paid at the pause, so the purchase adds just the missing half. The total is
  // two hours and not three.
  EXPECT_GE(Coins() - before, 2 * 3600 * Income);
  EXPECT_LT(Coins() - before, 2 * 3600 * Income + 60 * Income);
}

// In the first of all, nothing was saved so far.
TEST_F(OfflineEarningPlayTest, WhoLeavesDuringATutorialIsPaidAfterIt) {
  _game.Get<core::IDataService>().Delete(core::PreferenceKeys::OfflineTime);
  _game.Get<tutorial::TutorialContext>().IsTutorialActive(true);
  BeAway(3600);
  // Two absences within the tutorial add up. Neither is shown, and the second doesn't replace the
  // first.
  BeAway(3600);
  EXPECT_FALSE(_game.Sees("OfflineEarningsView"));
  _game.Get<engine::SignalBus>().Fire(tutorial::SignalTutorialComplete{"First"});
  // The first round looks at the offer as the tutorial ends, the second after the kill that closes
  // the first round.
  for (const char* when : {"at its end", "after a kill"}) {
    EXPECT_TRUE(_game.WaitFor("OfflineEarningsView")) << when;
    EXPECT_GE(Offered(), 2 * 3600 * Income) << when;
    EXPECT_LT(Offered(), 2 * 3610 * Income) << when;
    Kill();
  }
}

TEST_F(OfflineEarningPlayTest, TheOfferReadsWellOnEveryPhone) {
  LookAt(
      "OfflineEarningsView", [this] { BeAway(8 * 3600); },
      [this] { _game.Tap("OfflineEarningsView.freeButton"); });
}

}  // namespace
