/*
 * Plays the wheel of fortune from the button on the home screen to the prize, with free and with
 * paid spins. Begin brings the player to the wheel, Spin taps a button, and the prize shows in a
 * congratulation window that has to be closed before the next round. The game's balance is
 * compared with the record that the test server keeps, and that record can be replaced to set up a
 * case. Server answers are delayed, lost or refused, and the clock is moved, to see that a spin is
 * paid and rewarded once.
 */
#include "features/economy/GameRewardsDatabase.h"
#include "features/gamble/SpinRewardsDatabase.h"
#include "features/gamble/view/FortunesWheelController.h"
#include "features/skills/SkillContext.h"
#include "tests/EveryPhone.h"
#include "tests/features/bonuses/BonusPlayTest.h"
#include "ui/PopupSignals.h"

namespace {

using gamble::ESpinType;
using session::calls::GetSpinRewards;
using session::calls::UseSpin;

// What the server keeps of the free spins.
struct FreeSpins {
  static constexpr const char* Kind = "spins";
  std::int64_t LastDate = 0;
  int Used = 0;
  JSON_FIELDS(LastDate, Used)
};

class FortunesWheelPlayTest : public BonusPlayTest {
 protected:
  // Level 8 is the one whose first cat opens the free spins.
  void Begin() {
    BonusPlayTest::Begin(8);
    Open();
  }
  // Needs the home screen in front, so a wheel that is open already must be closed first.
  void Open() {
    _game.Tap("freeSpinButton");
    _game.WaitFor("FortunesWheelView", 2);
    _game.Wait(0.1);
    EXPECT_FALSE(_game.Sees("goldRing")) << "the simple ring is in its place already";
    _game.Wait(0.4);
  }
  void Spin(const std::string& button = "FortunesWheelView.spinByHard") {
    _game.Tap(button);
    _game.Wait(0.1);
  }
  // The balance as the game believes it to be. While a wheel turns it may differ from ServerHas,
  // so the two are compared after the prize window.
  core::Decimal Gems() {
    return _game.Get<economy::ICurrencyService>()
        .GetCurrency(economy::ECurrencyType::Game)
        .FractionalCurrencyAmount()
        .Value;
  }
  server::HoldingsRecord ServerHas() { return _game.Server().Kept<server::HoldingsRecord>(); }
  // Which segment is at the top.
  int Selected() {
    // The disc has eight segments of 45 degrees and turns their order backwards past the top. At
    // 315 degrees (360 - 315) / 45 gives segment 1; at 0 degrees the result is 8, which the
    // remainder brings back to 0. Rounding forgives a disc that rests slightly beside the middle.
    // A rotation well beyond 360 degrees would give a negative index, which KeyOf can't take.
    const double angle = _game.Find("WheelRingView.disc")->Rotation();
    return static_cast<int>(std::lround((360 - angle) / 45)) % 8;
  }
  std::string KeyOf(int segment) {
    return _game.Get<gamble::SpinRewardsDatabase>().GetSpinRewardList(ESpinType::Hard)[segment].Key;
  }
};

TEST_F(FortunesWheelPlayTest, ThreeSpinsADayAreFreeAndStopOnTheirPrize) {
  Begin();
  std::string won;
  _game.On<gamble::SignalSpinRewardWin>(
      [&](const gamble::SignalSpinRewardWin& signal) { won = signal.Value.Key; });
  for (int left = 2; left >= 0; --left) {
    Spin("FortunesWheelView.spinByAds");
    // Spin has waited 0.1 seconds by now: the prize must not be shown before the wheel has turned.
    EXPECT_FALSE(_game.Sees("CongratulationView"));
    _game.Wait(1.5);
    _game.Picture("turning " + std::to_string(left));
    _game.WaitFor("CongratulationView", 3);
    EXPECT_EQ(KeyOf(Selected()), won);
    _game.Wait(0.5);
    _game.Picture("prize " + std::to_string(left));
    _game.Tap("CongratulationView.close");
    _game.Wait(0.5);
  }
  _game.Picture("waiting");
  // The last spin was moments ago, so a countdown of a day has just fallen below 24 hours.
  EXPECT_EQ(_game.Text("FortunesWheelView.timeLeft").substr(0, 4), "23h:");
  EXPECT_EQ(_game.Server().Received(UseSpin).size(), 3u);
  EXPECT_EQ(_game.Get<gamble::FortunesWheelView>().SimpleRing->Pointer.Rotation(), 0)
      << "it has come to rest";
  _game.Pause();
  Sleep(23 * 3600);
  _game.Resume();
  _game.Wait(1);
  EXPECT_FALSE(_game.Sees("FortunesWheelView.timeLeft")) << "the same hour as yesterday";
  EXPECT_EQ(_game.Text("FortunesWheelView.freeSpins"), "3");
}

TEST_F(FortunesWheelPlayTest, WhatIsLeftOfTheFreeSpinsDoesNotHideTheNextOnes) {
  Begin();
  // One of three is used, which leaves the 2 expected below. The game learns of the new record by
  // asking for the spin rewards.
  _game.Server().Keep(FreeSpins{.LastDate = Now(), .Used = 1});
  _game.Get<net::IWebSockets>().GetSpinRewards();
  _game.Wait(0.1);
  EXPECT_EQ(_game.Text("FortunesWheelView.freeSpins"), "2");
  _game.Pause();
  Sleep(21 * 3600);
  _game.Resume();
  _game.Wait(1);
  EXPECT_EQ(_game.Text("FortunesWheelView.freeSpins"), "3");
}

// The server has them ready some hours before the countdown ends.
TEST_F(FortunesWheelPlayTest, WhoNeverClosesTheGameGetsHisFreeSpinsWithinTheHour) {
  Begin();
  // The last spin lies 19 hours and 50 minutes back, or 71'400'000 milliseconds. No notification
  // is due yet; an hour later it is 20 hours and 50 minutes, and the three spins must have come
  // without a tap.
  _game.Server().Keep(FreeSpins{.LastDate = Now() - (19 * 60 + 50) * 60 * 1000, .Used = 3});
  _game.Get<net::IWebSockets>().GetSpinRewards();
  _game.Tap("FortunesWheelView.close");
  _game.Wait(1);
  EXPECT_FALSE(_game.Sees("spinNotification"));
  _game.Wait(3600);
  EXPECT_EQ(_game.Text("spinNotification"), "3");
}

TEST_F(FortunesWheelPlayTest, AThumbOnTheWheelTurnsNoFreeSpinIntoAPaidOne) {
  Begin();
  const core::Decimal gems = Gems();
  const engine::Vector2 wheel = _game.Place("FortunesWheelView.swipe"),
                        free = _game.Place("FortunesWheelView.spinByAds");
  // The first finger stays down on the wheel, moved 40 to the left, while the second one taps the
  // button. If that move switched to the golden wheel, the tap would land on a spin that costs
  // gems.
  _game.Press(wheel, 1);
  _game.Move(wheel - engine::Vector2{40, 0}, 1);
  _game.Press(free, 2);
  _game.Release(free, 2);
  _game.Wait(0.5);
  EXPECT_FALSE(_game.Sees("goldRing"));
  EXPECT_EQ(_game.Text("FortunesWheelView.freeSpins"), "2");
  EXPECT_EQ(Gems(), gems);
}

TEST_F(FortunesWheelPlayTest, APaidSpinIsChargedOnceAndWonGemsStay) {
  Begin();
  for (int i = 0; i < 6; ++i) {
    const core::Decimal before = ServerHas().Hard;
    Spin();
    // The second tap comes while the first spin is under way. It must reach neither the balance
    // nor the server, so round i ends with i + 1 requests.
    Spin();
    EXPECT_LT(Gems(), before);
    _game.WaitFor("CongratulationView", 5);
    _game.Wait(0.5);
    _game.Tap("CongratulationView.close");
    _game.Wait(0.5);
    EXPECT_EQ(_game.Server().Received(UseSpin).size(), static_cast<size_t>(i) + 1);
    EXPECT_EQ(Gems(), ServerHas().Hard);
  }
  const core::Decimal gems = Gems();
  _game.Restart();
  EXPECT_EQ(Gems(), gems);
}

// The balances that come while the wheel turns hold them already.
TEST_F(FortunesWheelPlayTest, GemsOfAFreeSpinAreCountedOnce) {
  Begin();
  const core::Decimal before = Gems();
  // Prizes are drawn, so the spins go on until one brings gems. The empty record gives the free
  // spins back before each round.
  while (Gems() == before) {
    _game.Server().Keep(FreeSpins());
    _game.Get<net::IWebSockets>().GetSpinRewards();
    _game.Wait(0.1);
    Spin("FortunesWheelView.spinByAds");
    _game.Get<net::IWebSockets>().GetMyBalancesWithRounding();
    // Without a prize the balance would stay as it is and the loop would not end.
    if (!_game.WaitFor("CongratulationView", 5)) return;
    _game.Wait(0.5);
    _game.Tap("CongratulationView.close");
    _game.Wait(0.5);
  }
  EXPECT_EQ(Gems(), ServerHas().Hard);
}

// The server's clock was set back since the game has asked for it.
TEST_F(FortunesWheelPlayTest, AnEndedCountdownAsksOnceASecond) {
  Begin();
  _game.Server().Keep(FreeSpins{.LastDate = Now() - 15 * 3600 * 1000, .Used = 3});
  // The game takes the server's time while it is 10 hours ahead and then counts 25 hours since the
  // last spin, so its countdown is over. Back on its own time the server counts 15 and has no
  // spins to give, which makes the game ask again.
  Sleep(10 * 3600);
  _game.Get<net::IWebSockets>().GetServerTime();
  _game.Wait(0.1);
  Sleep(-10 * 3600);
  const size_t before = _game.Server().Received(GetSpinRewards).size();
  _game.Get<net::IWebSockets>().GetSpinRewards();
  _game.Wait(5);
  const size_t asked = _game.Server().Received(GetSpinRewards).size() - before;
  // The request above and one in each of the five seconds make 6, give or take one for the moment
  // at which the seconds begin.
  EXPECT_GE(asked, 5u);
  EXPECT_LE(asked, 7u);
}

TEST_F(FortunesWheelPlayTest, WhoHasJustThePriceCanSpin) {
  Begin();
  server::HoldingsRecord has;
  // Exactly the price, read from the button: the edge at which a spin is still affordable and
  // leaves 0.
  has.Hard = *core::Decimal::Parse(_game.Text("FortunesWheelView.spinHardPrice"));
  _game.Server().Keep(has);
  _game.Get<net::IWebSockets>().GetMyBalancesWithRounding();
  _game.Wait(0.5);
  EXPECT_EQ(Gems(), has.Hard);
  std::string won;
  _game.On<gamble::SignalSpinRewardWin>(
      [&](const gamble::SignalSpinRewardWin& signal) { won = signal.Value.Key; });
  Spin();
  EXPECT_EQ(Gems(), 0);
  _game.WaitFor("CongratulationView", 5);
  EXPECT_EQ(KeyOf(Selected()), won);
  _game.Wait(0.5);
  EXPECT_EQ(Gems(), ServerHas().Hard);
}

TEST_F(FortunesWheelPlayTest, ARefusedOrLostSpinStopsAndCostsNothing) {
  Begin();
  const core::Decimal gems = Gems();
  _game.Allow("useSpin");
  _game.Server().Refuse(UseSpin, net::ErrorCode::CantDebitCurrency);
  Spin();
  _game.Wait(1);
  EXPECT_TRUE(static_cast<ui::Button*>(_game.Find("FortunesWheelView.close"))->IsInteractable());
  EXPECT_EQ(Gems(), gems);

  _game.Server().Lose(UseSpin);
  Spin("FortunesWheelView.spinByAds");
  // The spin is taken off at once, before an answer; the lost connection has to give it back, as
  // the 3 at the end shows.
  EXPECT_EQ(_game.Text("FortunesWheelView.freeSpins"), "2");
  _game.Wait(1);
  _game.Server().HangUp();
  _game.Wait(10);
  EXPECT_TRUE(static_cast<ui::Button*>(_game.Find("FortunesWheelView.close"))->IsInteractable());
  EXPECT_EQ(_game.Text("FortunesWheelView.freeSpins"), "3");
}

// The answer is lost, and comes when the game has its connection back.
TEST_F(FortunesWheelPlayTest, APrizeThatWasMissedComesOnce) {
  Begin();
  int given = 0;
  _game.On<ui::SignalRewardClaim>([&] { ++given; });
  _game.Server().Delay(UseSpin);
  Spin();
  _game.Server().HangUp();
  _game.Wait(10);
  EXPECT_EQ(given, 1);
  EXPECT_EQ(Gems(), ServerHas().Hard);
  _game.Tap("CongratulationView.close");
  _game.Wait(0.5);

  // Left while the wheel still turned.
  Spin();
  _game.Wait(1);
  _game.Pause();
  // Pausing hands out the prize at once, without waiting for the wheel. The count after the resume
  // shows that the turn's end doesn't give it again.
  EXPECT_EQ(given, 2);
  _game.Resume();
  _game.Wait(5);
  EXPECT_EQ(given, 2);
  _game.Tap("CongratulationView.close");
  _game.Wait(0.5);

  // Killed while it turned.
  Spin();
  _game.Wait(1);
  _game.Kill();
  EXPECT_TRUE(_game.WaitFor("CongratulationView", 5));
  _game.Wait(0.5);
  EXPECT_EQ(Gems(), ServerHas().Hard);
}

TEST_F(FortunesWheelPlayTest, TheWheelReadsWellOnEveryPhone) {
  Begin();
  OnEveryPhone(_game, [&](const std::string& phone) {
    // The wheel is open at the start of each pass and is opened anew at this phone's size. The
    // switch back to the left at the end matters, as Open expects no golden ring.
    _game.Tap("FortunesWheelView.close");
    _game.Wait(0.3);
    Open();
    ::LookAt(_game, "FortunesWheelView", phone);
    _game.Tap("chancesInfoButton");
    ::LookAt(_game, "FortunesWheelChancesView", phone);
    _game.Tap("FortunesWheelChancesView.closeButton");
    _game.Wait(0.5);
    _game.Tap("switchSpinButtonRight");
    ::LookAt(_game, "FortunesWheelView", phone + "-gold");
    _game.Tap("switchSpinButtonLeft");
    _game.Wait(0.5);
  });
}

}  // namespace
