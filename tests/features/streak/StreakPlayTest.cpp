/*
 * Plays the game against a fake server that keeps the player's streak, and checks the celebration,
 * the rewards, the rescue of a lost streak and the days the quests count. Begin stores the
 * account, gems and streak on the server and restarts the game, which then asks for its streak and
 * shows a celebration, an offer to save it or a short notice. Tests move the server's clock, hold
 * back, refuse or lose answers, and pause or kill the game in between. They then compare coins,
 * gems and the number of requests, so a reward or price that is lost or counted twice shows.
 */
#include <gmock/gmock.h>

#include "core/ITimeProvider.h"
#include "core/SIUtils.h"
#include "engine/Preferences.h"
#include "features/account/AccountSignals.h"
#include "features/board/IHangarsService.h"
#include "features/board/IItemService.h"
#include "features/economy/ICurrencyService.h"
#include "features/economy/IOfflineEarningService.h"
#include "features/economy/IWorkingUnitService.h"
#include "features/economy/ParameterContext.h"
#include "features/profile/PlayerProfileContext.h"
#include "features/quests/IGameEventManager.h"
#include "features/streak/StreakSignals.h"
#include "features/streak/inside/StreakSaveService.h"
#include "features/streak/inside/StreakSettingsDatabase.h"
#include "features/streak/view/StreakController.h"
#include "server/Holdings.h"
#include "tests/EveryPhone.h"
#include "ui/WindowSignals.h"

namespace {

using namespace session::calls;
using economy::ECurrencyType;
using streak::EStreakDayStatus;

// In seconds. The clock's seconds divided by it give the number of a day, and midnight is a
// multiple of it.
constexpr std::int64_t Day = 24 * 60 * 60;

// A player with an account, whose streak the server keeps.
class StreakPlayTest : public testing::Test {
 protected:
  struct StreakDay {
    std::int64_t Day = 0;
    EStreakDayStatus Status = EStreakDayStatus::Completed;
    JSON_FIELDS(Day, Status)
  };
  // Length may be greater than the number of LastDays, as Begin lists seven of them at most.
  struct Streak {
    static constexpr const char* Kind = "streak";
    int Length = 0;
    int FreezeDays = 0;
    std::vector<StreakDay> LastDays;
    JSON_FIELDS(Length, FreezeDays, LastDays)
  };

  // The last of `length` days in a row was so many days ago.
  void Begin(int length, int daysAgo, const engine::Decimal& gems = 0, int freezeDays = 0) {
    // All that the game is to find at its start has to be in place before the restart below.
    _game.HasStreakRewards = true;
    _game.Server().Keep(RegisteredAccount());
    server::HoldingsRecord has;
    has.Hard = gems;
    _game.Server().Keep(has);
    Streak streak{length, freezeDays, {}};
    // With daysAgo 0 today is done already, with 1 today's visit carries the streak on, and with 3
    // two whole days were missed.
    const std::int64_t last = Now() / Day - daysAgo;
    for (std::int64_t day = last - std::min(length, 7) + 1; day <= last; ++day)
      streak.LastDays.push_back({day});
    _game.Server().Keep(streak);
    // The profile is changed after the restart, before any time passes in the game. Its reward day
    // is the last day of the streak, so a later day still has its reward to come.
    _game.Restart();
    // His progress is worth saving, and has what the last of these days brought.
    _game.Get<profile::PlayerProfileContext>()
        .ReplaceMaxUnitLevel(2)
        .ReplacePlayerLevel(2)
        .ReplaceStreakRewardDay(static_cast<int>(last));
  }
  std::int64_t Now() { return _game.Get<core::ITimeProvider>().NetworkTimeS().Value(); }
  // The server's clock, with the game closed.
  void SetTime(std::int64_t seconds) { _game.Server().SetTime(seconds * 1000); }
  engine::BigInteger Coins() {
    return _game.Get<economy::ICurrencyService>().GetCurrency(ECurrencyType::Soft).CurrencyAmount().Value;
  }
  // Prices have fractions, so the fractional amount is read: a rescue takes 10 gems down to 7.5,
  // written as Decimal(75, 1).
  engine::Decimal Gems() {
    return _game.Get<economy::ICurrencyService>()
        .GetCurrency(ECurrencyType::Game)
        .FractionalCurrencyAmount()
        .Value;
  }
  // Reads the count that the quests go by, not the length the server keeps, so a visit that was
  // shown but not reported is noticed.
  int DaysInARow() {
    return _game.Get<quests::IGameEventManager>().GetKeyValue(quests::EventLifeType::PlayerLife,
                                                              "game.gainstreak.1");
  }
  // Counts all requests so far, so tests compare it with an earlier value.
  size_t Asked() { return _game.Server().Received(GetStreakInfo).size(); }
  // Takes the player from the streak window to the reward window and leaves that one open; whoever
  // wants to go on has to tap its continueButton. The wait of 3.5 s lets the animation finish
  // before the flame is read and the button is tapped.
  void Celebrate() {
    _game.WaitFor("StreakView");
    _game.Wait(3.5);
    const ui::Image& flame = _game.Get<streak::StreakView>().DayImage;
    const std::string lit = flame.Picture();
    _game.Tap("closeRewardButton");
    EXPECT_EQ(flame.Picture(), lit) << "it is still to be seen while the window fades";
    _game.WaitFor("StreakRewardView");
    _game.Wait(2);
  }

  GameDriver _game;
};

TEST_F(StreakPlayTest, TheFirstVisitOfADayIsCelebratedOnce) {
  Begin(4, 1);
  const engine::BigInteger before = Coins();
  _game.WaitFor("StreakView");
  _game.Wait(0.3);
  EXPECT_EQ(_game.Text("oldStreakDaysAmount"), "4");
  EXPECT_EQ(_game.Text("newStreakDaysAmount"), "5");
  // Taken while the window is open, so that the one request the celebration makes can be told from
  // those of the start.
  const size_t asked = Asked();
  Celebrate();
  EXPECT_EQ(Asked(), asked + 1);
  EXPECT_EQ(DaysInARow(), 5);
  EXPECT_GT(Coins(), before);
  EXPECT_EQ(_game.Text("StreakCardItemView.rewardText"),
            core::SIUtils::GetValueWithSuffix(Coins() - before, true));
  _game.Tap("continueButton");
  _game.Wait(1);
  EXPECT_TRUE(_game.Sees("HomeView"));
  // Opened by hand after the celebration, the same window has no reward to close, just a way back.
  ui::OpenWindow<streak::StreakWindow>(_game.Get<engine::SignalBus>());
  _game.Wait(0.5);
  EXPECT_FALSE(_game.Sees("closeRewardButton"));
  _game.Tap("StreakView.backButton");

  _game.Restart();
  _game.Wait(5);
  EXPECT_TRUE(_game.Sees("HomeView"));
  EXPECT_FALSE(_game.Sees("StreakView"));
  EXPECT_FALSE(_game.Sees("StreakSidebarItemView")) << "the day is done";
}

TEST_F(StreakPlayTest, WhoLeavesAtOnceHasHisRewardAllTheSame) {
  Begin(4, 1);
  const engine::BigInteger before = Coins();
  _game.Wait(0.2);
  // The reward is paid before the celebration has run, so leaving after 0.2 s doesn't cost it. The
  // celebration later shows it without paying again.
  _game.Pause();
  const engine::BigInteger after = Coins();
  EXPECT_GT(after, before);
  _game.Resume();
  Celebrate();
  EXPECT_EQ(Coins(), after);
  EXPECT_EQ(DaysInARow(), 5);
}

TEST_F(StreakPlayTest, NeitherALostAnswerNorAKillCostsAReward) {
  // Set before Begin, because the restart in there sends the request whose answer is to be lost.
  _game.Server().Delay(GetSpinRewards);
  Begin(4, 1);
  engine::BigInteger before = Coins();
  _game.Wait(0.2);
  _game.Server().HangUp();
  Celebrate();
  EXPECT_GT(Coins(), before) << "though the first answer was lost";
  EXPECT_EQ(DaysInARow(), 5);

  SetTime(Now() + Day);
  _game.Restart();
  // Read again, so that yesterday's reward can't make up for a missing one today.
  before = Coins();
  _game.Wait(0.1);
  _game.Kill();
  Celebrate();
  EXPECT_GT(Coins(), before) << "though the game was killed before it could celebrate";
  EXPECT_EQ(DaysInARow(), 6);
}

TEST_F(StreakPlayTest, AtMidnightAnotherDayBegins) {
  Begin(3, 0);
  const std::int64_t midnight = (Now() / Day + 1) * Day;
  // That is 3726 s before midnight. The waits up to the check take 4 s and leave 3722, which is 1
  // h 2 min 2 s. Longer waits in between would soon turn the text into "01h 01m".
  SetTime(midnight - 3725 - 1);
  _game.Restart();
  _game.Wait(2);
  // A cat on the track makes the hour's earnings greater than 0, which the reward is compared with
  // at the end.
  _game.Tap("FastBuyButtonView");
  _game.Wait(0.5);
  _game.Drag("HangarItemView#0", "CurveTrackView.runway");
  _game.Wait(0.5);
  _game.Tap("analyticsButton");
  _game.Wait(1);
  EXPECT_TRUE(_game.Sees("01h 02m")) << _game.Texts();
  EXPECT_EQ(_game.FindAll("StreakCalendarItemView").size(), 7u);
  _game.Picture("career");
  const size_t asked = Asked();
  // Longer than the time left until midnight, so the game itself has to notice the new day and ask
  // once.
  _game.Wait(3740);
  EXPECT_EQ(Asked(), asked + 1);
  EXPECT_FALSE(_game.Sees("StreakView")) << "not while the player is elsewhere";
  _game.Tap("CareerView.close");
  Celebrate();
  EXPECT_EQ(DaysInARow(), 4);
  const auto hour = _game.Get<economy::IOfflineEarningService>().CalculateOfflineReward(3600).Value;
  EXPECT_GT(hour, 0);
  EXPECT_EQ(_game.Text("StreakCardItemView.rewardText"), core::SIUtils::GetValueWithSuffix(hour, true));
}

TEST_F(StreakPlayTest, ANightInTheBackgroundCountsForTheDaysQuest) {
  constexpr std::int64_t Days = 5;  // until the streak's quest stands in the list again
  // An hour before midnight; eight hours in the background then end seven hours into the next day.
  // The clock is set before Begin, which counts its days back from now.
  SetTime((Now() / Day + Days) * Day - 3600);
  _game.Restart();
  Begin(4, 0);
  _game.Wait(1);
  _game.Pause();
  SetTime(Now() + 8 * 3600);
  _game.Resume();
  _game.Wait(5);
  EXPECT_EQ(DaysInARow(), 5);
  EXPECT_GT(
      _game.Get<quests::IGameEventManager>().GetKeyValue(quests::EventLifeType::Day, "game.completestreak"),
      0);
}

TEST_F(StreakPlayTest, ADayCountsWhateverFailsOnce) {
  // Seconds allowed for the game to try again after a failure.
  constexpr double InTime = 180;
  for (const bool isLost : {false, true}) {
    SCOPED_TRACE(isLost ? "lost" : "refused");
    // Comes before Begin, as the request that is to fail is sent at the start.
    _game.FailNext(GetSpinRewards, isLost);
    Begin(3, 1);
    EXPECT_TRUE(_game.WaitFor("StreakView", InTime)) << "at the start";
    for (const bool isQuestion : {true, false}) {
      constexpr double Evening = 60;
      SetTime((Now() / Day + 1) * Day - static_cast<std::int64_t>(Evening));
      Begin(3, 0);
      _game.Wait(1);
      // Comes a second after the start, so that the failure hits a request of midnight and not one
      // of the start. Either the question for the streak fails or the one for the reward.
      isQuestion ? _game.FailNext(GetStreakInfo, isLost) : _game.FailNext(GetSpinRewards, isLost);
      EXPECT_TRUE(_game.WaitFor("StreakView", Evening + InTime)) << "at midnight " << isQuestion;
    }
  }
}

TEST_F(StreakPlayTest, CelebrationsThatWaitedSayTheirOwnDays) {
  Begin(3, 0);
  _game.Wait(1);
  _game.Tap("Shop");
  for (int day = 1; day <= 2; ++day) {
    // The 4 and 5 expected below need two days in a row, so day * Day is counted from a game clock
    // that hasn't followed the server's.
    SetTime(Now() + day * Day);
    _game.Get<streak::StreakSaveService>().AskForStreak();
    _game.Wait(1);
  }
  _game.Tap("Home");
  // Both celebrations waited while the shop was open, and each must show the number of its own
  // day, the older one first.
  for (const char* days : {"4", "5"}) {
    _game.WaitFor("StreakView");
    EXPECT_EQ(_game.Text("newStreakDaysAmount"), days);
    Celebrate();
    _game.Tap("continueButton");
    _game.Wait(0.5);
  }
}

// The server tells only of the last one again.
TEST_F(StreakPlayTest, AKillCostsNoneOfTheDaysThatWaited) {
  Begin(3, 0);
  _game.Wait(1);
  _game.Tap("Shop");
  const engine::BigInteger before = Coins();
  for (int day = 1; day <= 3; ++day) {
    SetTime(Now() + day * Day);
    // Asked twice a day, where the second answer mustn't pay again: three days bring 3 * 100 and
    // not 6 * 100.
    for (int hour = 0; hour < 2; ++hour) _game.Get<net::IWebSockets>().GetSpinRewards();
    _game.Wait(1);
  }
  // What is still waiting to be written has to reach the storage before the kill, or the days that
  // waited would be gone with it.
  _game.Get<engine::Preferences>().FlushAndWait();
  _game.Kill();
  Celebrate();
  EXPECT_EQ(Coins(), before + 3 * 100) << "nothing runs, so each brings the price of a cat";
  EXPECT_EQ(DaysInARow(), 6);
}

TEST_F(StreakPlayTest, ALostStreakIsBoughtBackOnce) {
  // The player has 1.25 gems and a rescue costs 2.5, so another 1.25 are missing, which the window
  // must say.
  Begin(4, 3, {125, 2});
  _game.WaitFor("StreakSaveView");
  _game.Wait(0.5);
  _game.Picture("lost");
  _game.Tap("StreakSaveView.buyButton");
  _game.WaitFor("NotEnoughCurrencyView");
  EXPECT_TRUE(_game.Sees("1.25")) << _game.Texts();
  _game.Wait(0.3);
  _game.Tap("NotEnoughCurrencyView.close");
  _game.Wait(0.5);

  Begin(4, 3, 10);
  _game.WaitFor("StreakSaveView");
  _game.Wait(0.5);
  _game.Allow("lobby_saveStreak");
  // A refused rescue costs nothing and leaves the window open for another try.
  _game.Server().Refuse(SaveStreak, net::ErrorCode::InternalServerError);
  _game.Tap("StreakSaveView.buyButton");
  _game.Wait(0.5);
  EXPECT_EQ(Gems(), 10);
  // While the answer is held back, the second tap mustn't send a second request or pay twice.
  _game.Server().Delay(SaveStreak);
  _game.Tap("StreakSaveView.buyButton");
  _game.Tap("StreakSaveView.buyButton");
  _game.Server().SendDelayed();
  _game.Wait(0.5);
  EXPECT_EQ(_game.Server().Received(SaveStreak).size(), 2u) << "with the refused one";
  EXPECT_EQ(Gems(), engine::Decimal(75, 1));
  EXPECT_FALSE(_game.Sees("StreakSaveView"));
  EXPECT_TRUE(_game.Sees("HomeView"));
  _game.WaitFor("StreakView");
  EXPECT_EQ(_game.Text("newStreakDaysAmount"), "5");
  const auto today = _game.Get<streak::DayStreakContext>().CurrentDayEntity()->DayOfWeek().Value;
  const ui::Image& flame = _game.Get<streak::StreakView>().Calendar->Days.GetDay(today).DayStatusImage;
  // Kept to see that the flame of today stays the same until its celebration lights it.
  const std::string out = flame.Picture();
  _game.Wait(1);
  EXPECT_EQ(flame.Picture(), out) << "it doesn't burn before it is lit";
  Celebrate();
  EXPECT_EQ(DaysInARow(), 5);
}

TEST_F(StreakPlayTest, WhoPaysForHisStreakAndLeavesAtOnceKeepsItWithItsBonus) {
  Begin(14, 3, 10);
  // Puts a cat on the track straight through the services, since without one there would be no
  // earnings for a bonus to raise.
  auto& hangars = _game.Get<board::IHangarsService>();
  board::ItemEntity& cat = _game.Get<board::IItemService>().CreateUnitByLevel(2);
  hangars.Occupy(hangars.CreateHangar(board::EHangarType::Common), cat, board::EItemAdditionType::None);
  _game.Get<economy::IWorkingUnitService>().CreateWorkingUnit(cat.ItemUid().Value, 0);
  _game.WaitFor("StreakSaveView");
  _game.Wait(0.5);
  const auto dayBrings = [this] {
    return _game.Get<economy::IOfflineEarningService>()
        .CalculateOfflineReward(_game.Get<streak::StreakSettingsDatabase>().OfflineEarningRewardDuration)
        .Value;
  };
  const engine::BigInteger before = Coins(), withoutBonus = dayBrings();
  // With this answer held back, the bonus and the reward must be there on the strength of the paid
  // rescue alone.
  _game.Server().Delay(GetStreakInfo);
  _game.Tap("StreakSaveView.buyButton");
  _game.Wait(0.1);
  _game.Pause();
  EXPECT_GT(dayBrings(), withoutBonus);
  // At least, not exactly, because the cat goes on earning while time passes.
  EXPECT_GE(Coins() - before, dayBrings());

  SetTime(Now() + Day);
  _game.Kill();
  EXPECT_FALSE(_game.Get<streak::DayStreakContext>().DataEntity()->IsStreakLost());
}

TEST_F(StreakPlayTest, ARescueThatIsPaidIsNotOfferedAgainWhateverFailsNext) {
  Begin(4, 3, 10);
  _game.WaitFor("StreakSaveView");
  _game.Wait(0.5);
  // The rescue is paid, but the question that follows fails. The window must close all the same,
  // or the player could pay again.
  _game.FailNext(GetStreakInfo, false);
  _game.Tap("StreakSaveView.buyButton");
  _game.Wait(0.5);
  EXPECT_EQ(Gems(), engine::Decimal(75, 1));
  EXPECT_FALSE(_game.Sees("StreakSaveView"));

  // The next time he has to buy the gems first, and the server tells of the former rescue with them.
  Begin(4, 3);
  _game.WaitFor("StreakSaveView");
  _game.Get<net::IWebSockets>().GetMyBalancesWithRounding();
  _game.Wait(0.5);
  EXPECT_TRUE(_game.Sees("StreakSaveView"));
}

TEST_F(StreakPlayTest, WhoGivesAStreakUpSaysSoTwice) {
  Begin(4, 3);
  _game.WaitFor("StreakSaveView");
  _game.Wait(0.5);
  _game.Tap("StreakSaveView.closeButton");
  _game.Wait(0.3);
  _game.Picture("warning");
  // Cancelling the warning leads back to the offer, so nothing is given up by one careless tap.
  _game.Tap("warningCancelButton");
  _game.Wait(0.3);
  EXPECT_TRUE(_game.Sees("StreakSaveView.buyButton"));
  _game.Tap("StreakSaveView.closeButton");
  _game.Wait(0.3);
  // The answer is lost on its way.
  _game.Server().Delay(RefusalToSaveStreak);
  _game.Tap("warningAcceptButton");
  _game.Wait(0.2);
  // Even without the answer the game goes on to a new streak, which stands at day 1.
  _game.Server().HangUp();
  _game.WaitFor("GameplayNotificationsView");
  _game.Wait(0.2);
  EXPECT_EQ(DaysInARow(), 1);
}

TEST_F(StreakPlayTest, WhoComesNowAndThenIsntStopped) {
  // One day was missed. A streak of 34 days with the same gap is offered a rescue in the last
  // test, so it is the short length that brings just a notice here.
  Begin(2, 2);
  const engine::BigInteger before = Coins();
  _game.WaitFor("GameplayNotificationsView");
  _game.Wait(0.3);
  _game.Picture("again");
  const engine::BigInteger paid = Coins() - before;
  EXPECT_GT(paid, 0);
  EXPECT_EQ(_game.Text("GameplayNotificationsView.notificationText"),
            "Day 1 of a new streak: +" + core::SIUtils::GetValueWithSuffix(paid, true) + " coins");
  EXPECT_EQ(DaysInARow(), 1);
  _game.Wait(2);
  EXPECT_FALSE(_game.Sees("StreakView"));
  EXPECT_FALSE(_game.Sees("StreakSidebarItemView")) << "the day is done";
}

TEST_F(StreakPlayTest, AStreakBeginsWithTheAccount) {
  // There is no Begin in this test, as the player starts as a guest without a streak, so the
  // rewards are switched on here.
  _game.HasStreakRewards = true;
  _game.Tap("analyticsButton");
  _game.Wait(0.5);
  EXPECT_TRUE(_game.Sees("streakLoginButton"));
  _game.Picture("guest");
  _game.Server().Keep(RegisteredAccount());
  // Stands in for the sign-up itself: the open window has to change from the login button to the
  // calendar by this signal.
  _game.Game().Project().Signals().Fire<account::SignalOnSignUp>();
  _game.Wait(0.5);
  EXPECT_FALSE(_game.Sees("streakLoginButton"));
  EXPECT_EQ(_game.FindAll("StreakCalendarItemView").size(), 7u);
  _game.Tap("CareerView.close");
  Celebrate();
  EXPECT_EQ(DaysInARow(), 1);
}

TEST_F(StreakPlayTest, TheIncomeBonusCountsOnceHoweverOftenTheGameStartsOver) {
  Begin(14, 0);
  for (int start = 0; start < 2; ++start) {
    _game.Wait(1);
    const auto& income =
        *_game.Get<economy::ParameterContext>().GetEntityWithType(economy::EParameterType::Income);
    // The bonus is a tenth. Were it added again when the game starts over, the second round would
    // read 1.2.
    EXPECT_NEAR(income.Multiplier().Value.ToDouble(), 1.1, 1e-9);
    _game.StartOver();
  }
}

// Whatever became of it, the server is asked once there is a connection again.
TEST_F(StreakPlayTest, ALostAnswerCostsNothingTwice) {
  Begin(4, 3, 10);
  _game.WaitFor("StreakSaveView");
  _game.Wait(0.5);
  _game.Server().Delay(SaveStreak);
  _game.Tap("StreakSaveView.buyButton");
  _game.Wait(0.2);
  _game.Server().HangUp();
  Celebrate();
  // The request had arrived before the connection broke. The game learns of it by asking, not by
  // sending it again, so 2.5 gems are paid once.
  EXPECT_EQ(_game.Server().Received(SaveStreak).size(), 1u);
  EXPECT_EQ(Gems(), engine::Decimal(75, 1));
}

TEST_F(StreakPlayTest, ARewardSaysHowMuchMoreTheCatsEarn) {
  // Today is day 70 of the streak, and its reward window names the bonus.
  Begin(69, 1);
  Celebrate();
  EXPECT_EQ(_game.Text("bonusValueText"), "+5%");
  OnEveryPhone(_game, [this](const std::string& phone) { LookAt(_game, "StreakRewardView", phone); });
}

TEST_F(StreakPlayTest, EveryScreenReadsWellOnEveryPhone) {
  // One day was missed, and the one freeze day makes up for it, so the celebration comes and not
  // the offer to save the streak.
  Begin(209, 2, 0, 1);
  _game.WaitFor("StreakView");
  // The waits catch the animation on its way, at 0.4 s and 0.7 s; the 3 s after them let it come
  // to rest before the phones are compared.
  _game.Wait(0.4);
  _game.Picture("rolling");
  _game.Wait(0.3);
  _game.Picture("lit");
  _game.Wait(3);
  OnEveryPhone(_game, [this](const std::string& phone) { LookAt(_game, "StreakView", phone); });
  Celebrate();
  OnEveryPhone(_game, [this](const std::string& phone) { LookAt(_game, "StreakRewardView", phone); });
  _game.Tap("continueButton");
  _game.Wait(0.5);
  _game.Tap("analyticsButton");
  OnEveryPhone(_game, [this](const std::string& phone) { LookAt(_game, "CareerView", phone); });

  // The same gap without a freeze day brings the offer.
  Begin(34, 2);
  _game.WaitFor("StreakSaveView");
  OnEveryPhone(_game, [this](const std::string& phone) { LookAt(_game, "StreakSaveView", phone); });
  _game.Tap("StreakSaveView.closeButton");
  // The warning belongs to the same view, so its pictures need a name of their own.
  OnEveryPhone(_game,
               [this](const std::string& phone) { LookAt(_game, "StreakSaveView", phone + "-warning"); });
}

}  // namespace
