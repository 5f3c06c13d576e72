/*
 * Plays the way from one location to the next: a good enough cat brings an offer, the offer a
 * fight, and a victory the map and a new home. The helpers build on each other, from GetOffer and
 * TakeOffer to BeginFight, Win and Claim, so a test can stop at the stage it is about. Some tests
 * let the fight run by the clock, while others set the boss's health to end it at once. The rest
 * disturb this way by kills, absences, a full disk and lost or refused calls, and check that the
 * location, the coins and the board come out right.
 */
#include <gmock/gmock.h>

#include <QCoreApplication>
#include <QQuickItem>

#include "core/ITimeProvider.h"
#include "core/SIUtils.h"
#include "features/board/BoardEntities.h"
#include "features/board/GameContext.h"
#include "features/board/IHangarsService.h"
#include "features/board/IItemService.h"
#include "features/bonuses/IOfflineEarningManager.h"
#include "features/boss_fight/BossFightContext.h"
#include "features/boss_fight/BossFightSettingsDatabase.h"
#include "features/boss_fight/inside/BossFightDatabases.h"
#include "features/boss_fight/view/BossFightView.h"
#include "features/boss_fight/view/BossOutcomeControllers.h"
#include "features/content_unlocking/inside/GameContentDatabase.h"
#include "features/economy/CurrencyContext.h"
#include "features/economy/ICurrencyService.h"
#include "features/economy/IWorkingUnitService.h"
#include "features/home/view/HomeController.h"
#include "features/offers/IOfferService.h"
#include "features/profile/LevelLocationsDatabase.h"
#include "features/profile/LevelsDatabase.h"
#include "features/profile/PlayerProfileContext.h"
#include "features/profile/ProfileSignals.h"
#include "features/profile/view/LevelLocationsView.h"
#include "net/IWebSockets.h"
#include "server/Location.h"
#include "tests/Newcomer.h"
#include "tests/ui/Readable.h"
#include "ui/WindowNames.h"
#include "ui/WindowSignals.h"
#include "ui/localization/ILocalization.h"

namespace {

using testing::ElementsAre;

// The way from one location to the next, as a player goes it.
class BossFightPlayTest : public testing::Test {
 protected:
  BossFightPlayTest() {
    for (auto& content : _game.Get<content_unlocking::GameContentDatabase>().Contents) {
      content.UnlockedShow = false;
    }
    // Experience and level come from the same row, so they agree with each other.
    const profile::LevelModel& level = _game.Get<profile::LevelsDatabase>().GetLevelModel(9);
    _game.Get<profile::PlayerProfileContext>().ReplacePlayerExperience(level.Experience);
    _game.Get<profile::PlayerProfileContext>().ReplacePlayerLevel(level.Level);
  }

  core::BigInteger Coins() {
    return _game.Get<economy::CurrencyContext>()
        .GetEntityWithCurrencyType(economy::ECurrencyType::Soft)
        ->CurrencyAmount()
        .Value;
  }
  int Location() { return _game.Get<profile::PlayerProfileContext>().LocationLevel().Value; }
  boss_fight::BossFightContext& Fight() { return _game.Get<boss_fight::BossFightContext>(); }
  // A reference into the settings: tests read the length of a fight here, and SetBoss changes it.
  int& FightSeconds() {
    return _game.Get<boss_fight::BossFightSettingsDatabase>().BossFightSetting.BossFightDurationTimeS;
  }

  // The player's best cat becomes good enough for the next location.
  void GetOffer() {
    // The location after the present one has to exist, so this can't be called at the last one.
    const auto& next = _game.Get<profile::LevelLocationsDatabase>().GetLocationById(Location() + 1);
    _game.Get<profile::PlayerProfileContext>().ReplaceMaxUnitLevel(next.Condition);
    _game.WaitFor("LevelLocationConfirmView");
  }
  void BeginFight() {
    GetOffer();
    TakeOffer();
  }
  void TakeOffer() {
    _game.Tap("nextButton");
    _game.WaitFor("BossFightView");
    WaitForIntro();
  }
  // Nothing on the screen marks the end of the intro, so the first lost health does. With a boss
  // that takes no damage this would wait in vain, and such a test has to tap its way in by itself.
  // The id is asked first, as before the fight there is no health to read.
  void WaitForIntro() {
    _game.WaitUntil("the first blow", [this] {
      return Fight().HasBossId() && Fight().BossCurrentHealth().Value < Fight().BossMaxHealth().Value;
    });
  }
  // In a minute, one merge every ten seconds.
  void MergeFiveTimes() {
    Newcomer player(_game);
    // With 60 seconds the merges come when 50, 40, 30, 20 and 10 are left. A fight that ends early
    // ends the waiting too.
    for (int sixths = 5; sixths > 0 && !Fight().IsFinished(); --sixths) {
      _game.WaitUntil("the next merge", [&] {
        return Fight().FightTimeSeconds().Value <= FightSeconds() * sixths / 6 || Fight().IsFinished();
      });
      player.Merge();
    }
    _game.WaitUntil("the end", [this] { return Fight().IsFinished(); });
  }

  // Only the strongest cat hits, for a minute.
  void SetBoss(int health, int damage) {
    FightSeconds() = 60;
    // Only the first boss is changed, so this is for fights at the first location, and it has to
    // be called before the fight begins.
    _game.Get<boss_fight::BossInfoDatabase>().Bosses[0].hpBoss = health;
    _game.Get<boss_fight::UnitsDamageDatabase>().Units = {{10, damage}};
  }
  void Beat() {
    // Takes the boss's health away without a blow. The half second after the window appears lets
    // it settle before a button is tapped.
    Fight().ReplaceBossCurrentHealth(0);
    _game.WaitFor("BossVictoryView");
    _game.Wait(0.5);
  }
  void Win() {
    BeginFight();
    Beat();
  }
  // Returns right after the tap, while the map still plays. A test that needs the home screen
  // waits for it.
  void Claim() {
    Win();
    _game.Tap("claimButton");
  }
  // The levels of the cats at home.
  std::vector<int> Board() {
    std::vector<int> board;
    for (const board::HangarEntity* hangar :
         board::InOrder(board::GetOccupiedDefaultHangarGroup(_game.Get<board::HangarContext>()))) {
      const auto& item = *_game.Get<board::ItemContext>().GetEntityWithItemUid(hangar->ItemUid().Value);
      // Items without a level, which may share the board with the cats, are left out. The order is
      // that of the platforms, so two boards can be compared as they are.
      if (item.HasItemLevel()) board.push_back(item.ItemLevel().Value);
    }
    return board;
  }
  std::string Background() {
    return static_cast<ui::Image*>(_game.Find("BackgroundView.background"))->Picture();
  }

  GameDriver _game;
};

TEST_F(BossFightPlayTest, ABossOfAHundredFallsAfterFourBlowsOfThirty) {
  SetBoss(100, 30);
  GetOffer();
  _game.Tap("nextButton");
  _game.WaitFor("BossFightView");
  std::vector<std::string> seen;
  double begun = 0;
  // Looks ten times a second and notes a line only when it changes. The limit of 200 looks, 20
  // seconds, ends the loop should the fight not end.
  for (int i = 0; !Fight().IsFinished() && i < 200; ++i) {
    const std::string now = _game.Text("timerText") + ", " + _game.Text("currentBossHealthText");
    if (seen.empty() || seen.back() != now) {
      seen.push_back(now);
      // The second line is the first blow, so this is the length of the intro in seconds.
      if (seen.size() == 2) begun = i * 0.1;
    }
    _game.Wait(0.1);
  }
  // Each second takes 30: 100, 70, 40, 10. The fourth blow ends the fight and with it the loop, so
  // the 0 is checked separately below and shows that the health doesn't fall to -20.
  EXPECT_THAT(seen, ElementsAre("01:00, 100 / 100", "00:59, 70 / 100", "00:58, 40 / 100", "00:57, 10 / 100"));
  EXPECT_GT(begun, 4) << "not before the intro is over";
  EXPECT_EQ(_game.Text("currentBossHealthText"), "0 / 100");
  _game.Wait(0.5);
  EXPECT_FALSE(_game.Sees("BossVictoryView")) << "the last blow takes its time";
  _game.WaitFor("BossVictoryView");
}

TEST_F(BossFightPlayTest, TimeRunsOutOnTheLastTickAndTheNextTryIsNew) {
  // Blows of 0 keep the boss at full health, so time alone decides the fight.
  SetBoss(100, 0);
  GetOffer();
  _game.Tap("nextButton");
  _game.WaitUntil("the clock",
                  [this] { return Fight().HasBossId() && Fight().FightTimeSeconds().Value == 59; });
  // The uid of one cat of this try, to tell later whether the next try has made new ones.
  const core::Uid first = board::GetOccupiedBossFightHangarGroup(_game.Get<board::HangarContext>())
                              .Entities()[0]
                              ->ItemUid()
                              .Value;
  // From 59 on the clock, 58.5 seconds leave half a second, which still shows as 00:01. The next
  // 0.7 pass the end.
  _game.Wait(58.5);
  EXPECT_EQ(_game.Text("timerText"), "00:01");
  EXPECT_FALSE(_game.Sees("BossDefeatView"));
  _game.Wait(0.7);
  EXPECT_EQ(_game.Text("timerText"), "00:00");
  // Lowered after the fight is over, so that the full health of the next try shows a real reset
  // and not a leftover.
  Fight().ReplaceBossCurrentHealth(60);
  ASSERT_TRUE(_game.Sees("BossDefeatView"));
  _game.Tap("repeatButton");
  EXPECT_TRUE(_game.Get<boss_fight::BossDefeatView>().DefeatAnimation.Data()) << "its window still fades";
  _game.Wait(0.2);
  EXPECT_EQ(_game.Text("timerText") + ", " + _game.Text("currentBossHealthText"), "01:00, 100 / 100");
  const auto platforms = board::GetBossFightHangarGroup(_game.Get<board::HangarContext>());
  const auto units = board::GetOccupiedBossFightHangarGroup(_game.Get<board::HangarContext>());
  // Every platform has a cat again, and none of them is the one remembered from the first try.
  EXPECT_EQ(units.Count(), platforms.Count());
  for (const board::HangarEntity& hangar : units) EXPECT_NE(hangar.ItemUid().Value, first);
}

TEST_F(BossFightPlayTest, TheNewLocationGivesWhatTheVictoryPromised) {
  const std::string before = Background();
  Win();
  // Read before the claim, since the window is gone afterwards. The purse is then compared in the
  // same short notation.
  const std::string promised = _game.Text("softReward");
  EXPECT_EQ(_game.Text("softMultiplier"), "x2");
  _game.Tap("claimButton");
  EXPECT_FALSE(_game.Get<home::HomeView>().Item()->isVisible()) << "the map comes first";
  // The move is made with the tap itself. The map that follows only shows it, so a kill during the
  // map can't undo it.
  EXPECT_EQ(Location(), 2);
  EXPECT_EQ(core::SIUtils::GetValueWithSuffix(Coins(), true), promised);
  _game.Wait(0.2);
  EXPECT_TRUE(_game.Sees("1. Sunny Meadow")) << "the map begins where the player comes from";
  _game.WaitFor("HomeView");
  EXPECT_FALSE(_game.Get<profile::LevelLocationsView>().CloseButton.IsActiveSelf()) << "while the map fades";
  _game.Wait(0.5);
  // The old board is gone, and a single cat of level 12 begins the new one.
  EXPECT_THAT(Board(), ElementsAre(12));
  EXPECT_NE(Background(), before);
  EXPECT_EQ(_game.Server().Received(session::calls::AdventureMapLevelUp).size(), 1);
  // Whatever flew and grew for the boss stands where it was: cats can be dragged to the road.
  _game.Drag("GameItemView", "CurveTrackView.runway");
  EXPECT_TRUE(_game.Sees("HangarItemView.returnImage"));
}

TEST_F(BossFightPlayTest, ABeatenBossStaysAwayWhenThePhoneIsFoldedOut) {
  Win();
  const ui::Node& boss = _game.Get<boss_fight::BossFightView>().BossImage;
  QQuickWindow& window = _game.Game().Stage().Window();
  window.resize(640, 800);
  // Delivers the change of size to the scene before the next frame is played.
  QCoreApplication::processEvents();
  _game.Wait(0.1);
  // The upper edge of the boss, half his height above his middle, lies below the window's lower
  // edge, also in the new size.
  EXPECT_GT(boss.ScreenPosition().Y - boss.ScreenSize().Y / 2, window.height());
}

// Nobody loses a location that was won, whatever becomes of the call that tells the server.
TEST_F(BossFightPlayTest, AClaimedMoveReachesTheServerInTheEnd) {
  const auto& levelUp = session::calls::AdventureMapLevelUp;
  _game.Allow("the test says no");
  // Asks the server itself instead of reading the client's state. The answer comes as a signal,
  // and 0 means that it isn't there yet.
  const auto onServer = [this] {
    int level = 0;
    _game.On<profile::SignalAdventureMapStats>(
        [&level](const profile::SignalAdventureMapStats& signal) { level = signal.Value.Level; });
    _game.Get<net::IWebSockets>().GetAdventureMapStats();
    _game.WaitUntil("the server's answer", [&level] { return level > 0; });
    return level;
  };
  // Cuts the connection once the map is over and gives the game five seconds to reconnect and tell
  // the server again.
  const auto comeBack = [this] {
    _game.WaitFor("HomeView");
    _game.Server().HangUp();
    _game.Wait(5);
  };

  _game.Allow("the server takes nobody");
  BeginFight();
  Fight().ReplaceBossCurrentHealth(0);
  _game.Server().HangUp();
  _game.Server().TakesClients = false;
  _game.WaitFor("BossVictoryView");
  _game.Wait(0.5);
  _game.Tap("claimButton");
  _game.Wait(0.5);
  EXPECT_TRUE(_game.Sees("LevelLocationsView"));
  EXPECT_FALSE(_game.Sees("ReconnectView")) << "it lies below";
  _game.Server().TakesClients = true;
  _game.Restart();
  EXPECT_EQ(Location(), 2) << "killed right after the claim, without a connection";
  // The first start has a server to talk to, the second shows that its answer didn't set the
  // player back.
  _game.Restart();
  EXPECT_EQ(Location(), 2);
  EXPECT_EQ(onServer(), 2);

  // Lost on the way there: the server knows nothing of the move, and the client has to repeat it.
  _game.Server().Lose(levelUp);
  Claim();
  comeBack();
  EXPECT_EQ(Location(), 3) << "lost on its way";
  EXPECT_EQ(onServer(), 3);

  // Held back instead of lost: the server has made the move, and only its answer dies with the
  // connection. The repeated call must not lead one location too far.
  _game.Server().Delay(levelUp);
  Claim();
  comeBack();
  EXPECT_EQ(Location(), 4) << "done, but the answer was lost";
  EXPECT_EQ(onServer(), 4);

  // An inner error of the server is no verdict on the move, so the client keeps it and asks again.
  _game.Server().Refuse(levelUp, net::ErrorCode::InternalServerError);
  Claim();
  comeBack();
  EXPECT_EQ(onServer(), 5) << "the server had failed";

  _game.Server().Lose(levelUp);
  Claim();
  _game.WaitFor("HomeView");
  // The first call was lost, and the repeated one, at the restart, is turned down. That start
  // still shows 6, while the next one takes the server's 5.
  _game.Server().Refuse(levelUp, net::ErrorCode::NotAllowed);
  _game.Restart();
  EXPECT_EQ(Location(), 6);
  _game.Restart();
  EXPECT_EQ(Location(), 5) << "a server that says no is right from the next start on";
}

// Until it is, the player's other device offers the same boss.
TEST_F(BossFightPlayTest, TheServerIsToldOfAMoveWithinMinutesThoughNothingStartsAnew) {
  _game.Server().Lose(session::calls::AdventureMapLevelUp);
  Claim();
  _game.WaitFor("HomeView");
  // The call is lost at the claim and again at the start, so neither of them can deliver it. What
  // is left is a repetition by time.
  _game.Server().Lose(session::calls::AdventureMapLevelUp);
  _game.Restart();
  _game.Wait(145);
  EXPECT_EQ(_game.Server().Kept<server::Location>().Level, 2);
}

TEST_F(BossFightPlayTest, TwoMovesReachTheServerThoughItMissedTheFirst) {
  _game.Server().Lose(session::calls::AdventureMapLevelUp);
  Claim();
  _game.WaitFor("HomeView");
  Claim();
  _game.WaitFor("HomeView");
  // A refusal shows only one start later, as in the test with NotAllowed, so a single start would
  // not prove that the server took both moves.
  for (int start = 0; start < 2; ++start) {
    _game.Restart();
    EXPECT_EQ(Location(), 3);
  }
}

TEST_F(BossFightPlayTest, AMapThatFailsLetsThePlayerGoOn) {
  _game.Allow("[LevelLocationsCollectionView] Item view with level 2 not found");
  auto& map = _game.Get<profile::LevelLocationsView>();
  // Takes the goal of the move off the map, so the animation can't find where to go. The way home
  // must not depend on it.
  map.Collection.Remove(map.GetItem(2));
  Claim();
  _game.WaitFor("HomeView");
  _game.Wait(0.5);
  // A tap that opens the shop proves that nothing invisible is left lying over the home screen.
  _game.Tap("unitShopButton");
  EXPECT_TRUE(_game.Sees("UnitShopView"));
}

TEST_F(BossFightPlayTest, WhatIsToldWhileTheMapPlaysIsStillThereAtItsEnd) {
  _game.Allow("can't open");
  Win();
  // The disk is full at the claim, so saving fails and an error message comes up while the map
  // plays.
  _game.SetDiskFull(true);
  _game.Tap("claimButton");
  _game.WaitFor("ErrorMessageView", 3);
  // Ten seconds outlast the map. The message must not be closed along with it before anybody has
  // read it.
  _game.Wait(10);
  ASSERT_TRUE(_game.Sees("ErrorMessageView"));
  _game.Tap("ErrorMessageView.ok");
  _game.Wait(0.5);
  EXPECT_FALSE(_game.Sees("LevelLocationsView"));
  _game.SetDiskFull(false);
  _game.Tap("unitShopButton");
  EXPECT_TRUE(_game.Sees("UnitShopView")) << "home is free";
}

TEST_F(BossFightPlayTest, AFightWaitsForItsConnectionAndEndsWithIt) {
  _game.Allow("the server takes nobody");
  BeginFight();
  const auto left = [this] {
    // Pairs compare the time first and the health second. Equal means that neither moved, and less
    // that the clock ran on.
    return std::pair(Fight().FightTimeSeconds().Value, Fight().BossCurrentHealth().Value);
  };
  const auto loseConnection = [this] {
    _game.Server().HangUp();
    _game.Server().TakesClients = false;
    _game.WaitFor("ReconnectView");
  };
  loseConnection();
  const auto before = left();
  _game.Wait(5);
  EXPECT_EQ(left(), before) << "nobody can merge";
  _game.Server().TakesClients = true;
  _game.WaitForEnd("ReconnectView");
  // Long enough for at least one tick of the clock after the reconnect.
  _game.Wait(1.5);
  EXPECT_LT(left(), before);

  // This time the server stays away until the game falls back to the load screen. The fight is
  // dropped without a result, and no boss is left behind.
  loseConnection();
  _game.WaitFor("LoadScreenView");
  _game.Server().TakesClients = true;
  _game.WaitFor("HomeView");
  EXPECT_FALSE(_game.Sees("BossFightView"));
  EXPECT_FALSE(Fight().HasBossId());
  // The dropped fight hasn't used up the offer: the same boss can be met again.
  BeginFight();
}

TEST_F(BossFightPlayTest, AnOfferThatWaitedForTooLongGoesAway) {
  auto& player = _game.Get<profile::PlayerProfileContext>();
  player.ReplaceMaxUnitLevel(12);
  _game.Wait(0.1);
  // The best level rises twice within a tenth of a second, so a second offer may already be
  // waiting while the first is accepted. After the victory it would lead to a location that the
  // player has reached.
  player.ReplaceMaxUnitLevel(13);
  _game.WaitFor("LevelLocationConfirmView");
  TakeOffer();
  Beat();
  _game.Tap("claimButton");
  _game.WaitFor("HomeView");
  _game.Wait(2);
  EXPECT_FALSE(_game.Sees("LevelLocationConfirmView"));
  _game.Tap("unitShopButton");
  EXPECT_TRUE(_game.Sees("UnitShopView")) << "home is free";
}

// The new location begins with little. A night's coins from the old one would buy all of it. They were earned
// all the same.
TEST_F(BossFightPlayTest, AnAbsenceBeforeAVictoryBringsNothingAfterIt) {
  const auto beAway = [this] {
    _game.Pause();
    // Moves the server's clock eight hours ahead while the game is paused. The game learns the
    // length of its absence from there.
    _game.Server().SetTime(_game.Get<core::ITimeProvider>().NetworkTimeMM().Value() + 8 * 3600 * 1000);
    _game.Resume();
    _game.Wait(1);
  };
  const auto offered = [this] {
    return _game.Get<bonuses::IOfflineEarningManager>().OfflineEarnings().Value;
  };
  const auto earned = [this] {
    return _game.Get<profile::PlayerProfileContext>().TotalEarningSoftCurrency().Value;
  };
  // A cat has to be at work, or an absence would earn nothing and the test would pass without a
  // reason.
  board::ItemEntity& cat = _game.Get<board::IItemService>().CreateUnitByLevel(11);
  auto& hangars = _game.Get<board::IHangarsService>();
  hangars.Occupy(hangars.CreateHangar(board::EHangarType::Common), cat, board::EItemAdditionType::None);
  _game.Get<economy::IWorkingUnitService>().CreateWorkingUnit(cat.ItemUid().Value, 0);
  GetOffer();
  beAway();
  const core::BigInteger night = offered();
  EXPECT_GT(night, 0);
  TakeOffer();
  // Killed within the fight: the night from before it is offered again.
  _game.Kill();
  _game.Wait(1);
  EXPECT_GE(offered(), night) << "nothing was won yet";

  _game.WaitFor("OfflineEarningsView");
  _game.Tap("OfflineEarningsView.freeButton");
  GetOffer();
  // A second night, this time left unclaimed when the fight begins, and a third absence follows
  // during the fight itself.
  beAway();
  EXPECT_GE(offered(), night);
  TakeOffer();
  beAway();
  Beat();
  _game.Tap("claimButton");
  _game.WaitFor("HomeView");
  _game.Wait(2);
  EXPECT_FALSE(_game.Sees("OfflineEarningsView"));
  EXPECT_EQ(offered(), 0);
  // The purse is that of the new location, without a night in it.
  EXPECT_LT(Coins(), night) << "paid when the fight was left";
  // The total of all earnings goes on across the move. Three absences were played, yet it stays
  // below three nights.
  EXPECT_GE(earned(), night * 2);
  EXPECT_LT(earned(), night * 3);
}

TEST_F(BossFightPlayTest, AMoveAfterAReturnWithoutReceptionTakesTheOldCoinsToo) {
  _game.Allow("the server takes nobody");
  for (const bool isKilled : {true, false}) {
    SCOPED_TRACE(isKilled ? "killed" : "back on the load screen");
    // Far more than a new location gives, so a purse that survived the move can't be overlooked.
    // It still fits 64 bits.
    const core::BigInteger old = 1'000'000'000'000'000'000;
    _game.Get<economy::ICurrencyService>().SetCurrency(economy::ECurrencyType::Soft, old);
    BeginFight();
    _game.Pause();
    _game.Server().TakesClients = false;
    _game.Server().HangUp();
    _game.Resume();
    // The fight is won and claimed while the server is out of reach, so the move is made by the
    // client alone.
    Beat();
    const int here = Location();
    _game.Tap("claimButton");
    _game.Wait(0.5);
    if (isKilled) {
      _game.Pause();
      _game.Kill();
    } else {
      _game.WaitFor("LoadScreenView");
      _game.Server().TakesClients = true;
      _game.WaitForEnd("LoadScreenView");
    }
    _game.Wait(1);
    EXPECT_EQ(Location(), here + 1);
    // Whichever way the game comes back, it must not bring the coins from before the move into the
    // new location.
    EXPECT_LT(Coins(), old);
  }
}

TEST_F(BossFightPlayTest, WhoIsGoodEnoughForTheNextBossTooMeetsItRightAfterTheMove) {
  // Good enough for the second boss as well as the first, so a new offer has to follow without the
  // best level rising once more.
  _game.Get<profile::PlayerProfileContext>().ReplaceMaxUnitLevel(17);
  _game.WaitFor("LevelLocationConfirmView");
  TakeOffer();
  Beat();
  _game.Tap("claimButton");
  _game.WaitFor("HomeView");
  EXPECT_EQ(Location(), 2);
  _game.WaitFor("LevelLocationConfirmView");
}

// The phone's store has taken its time.
TEST_F(BossFightPlayTest, AutoMergeThatIsSoldDuringAFightWorksAfterIt) {
  BeginFight();
  // The purchase arrives while the fight's board is up. It has to take effect at home, where two
  // cats are waiting to be merged.
  EXPECT_TRUE(_game.Get<offers::IOfferService>().BuyProduct("auto_merge"));
  _game.Wait(0.5);
  Beat();
  _game.Tap("claimButton");
  _game.WaitFor("HomeView");
  auto& hangars = _game.Get<board::IHangarsService>();
  for (int i = 0; i < 2; ++i) {
    hangars.Occupy(*hangars.FindFreeDefaultHangar(), _game.Get<board::IItemService>().CreateUnitByLevel(3),
                   board::EItemAdditionType::Add);
  }
  // The two cats of level 3 become one of level 4, beside the 12 that the new location began with.
  _game.WaitUntil("the merge", [this] { return Board() == std::vector{12, 4}; });
}

TEST_F(BossFightPlayTest, WithoutABossNothingBegins) {
  // With no boss to fight, an offer would lead nowhere, so the better cat must not bring one, and
  // the game stays in its normal state.
  _game.Get<boss_fight::BossInfoDatabase>().Bosses.clear();
  _game.Get<profile::PlayerProfileContext>().ReplaceMaxUnitLevel(12);
  _game.Wait(2);
  EXPECT_FALSE(_game.Sees("LevelLocationConfirmView"));
  EXPECT_FALSE(_game.Sees("BossFightView"));
  EXPECT_EQ(_game.Get<board::GameContext>().GameState().Value, board::EGameState::Game);
}

TEST_F(BossFightPlayTest, AKillDuringTheFightLeavesTheBoardAsItWas) {
  _game.Get<profile::PlayerProfileContext>().ReplaceMaxUnitLevel(11);
  _game.Tap("FastBuyButtonView");
  _game.Wait(15);
  // The board at home, noted before the fight puts its own cats on platforms of their own. After
  // the kill it has to be the same, cat for cat and in the same order.
  const std::vector<int> board = Board();
  EXPECT_FALSE(board.empty());
  BeginFight();
  _game.Wait(12);
  _game.Restart();
  EXPECT_EQ(Location(), 1);
  EXPECT_EQ(Board(), board);
  EXPECT_EQ(_game.Get<board::GameContext>().GameState().Value, board::EGameState::Game);
}

TEST_F(BossFightPlayTest, EveryBossFallsToSlowHandsAndNoneToPatience) {
  const int last = _game.Get<profile::LevelLocationsDatabase>().GetLastLocation().Id;
  while (Location() < last) {
    SCOPED_TRACE("boss " + std::to_string(Location()) + ", as content/make/balance.py weighs him");
    BeginFight();
    // Nobody merges in this try. Waiting for the whole length of the fight covers the rest of it,
    // as its first blow has already fallen.
    _game.Wait(FightSeconds() + 1);
    ASSERT_TRUE(_game.Sees("BossDefeatView"));
    EXPECT_FALSE(_game.Sees("BossVictoryView"));
    _game.Tap("repeatButton");
    WaitForIntro();
    MergeFiveTimes();
    // A fight also counts as finished when the time runs out; the health tells a victory from
    // that. The test stops here on a failure, since without a victory the location would not rise
    // and the loop would not end.
    ASSERT_EQ(Fight().BossCurrentHealth().Value, 0);
    _game.WaitFor("BossVictoryView");
    const int here = Location();
    _game.Tap("claimButton");
    EXPECT_EQ(Location(), here + 1);
    _game.WaitFor("HomeView");
    _game.Wait(1);
  }
}

TEST_F(BossFightPlayTest, LooksGoodOnEveryPhone) {
  // Each round goes on to the next location, so the three sizes also show three bosses. The
  // language changes every time, and the widest screen is dark.
  for (const auto& [width, height] : {std::pair(320, 568), {360, 640}, {430, 932}}) {
    ui::Stage& stage = _game.Game().Stage();
    stage.Window().resize(width, height);
    stage.Theme().setProperty("dark", width == 430);
    _game.Get<ui::ILocalizationLanguage>().NextLanguage();
    const std::string size = std::to_string(width) + " ";
    const auto look = [&](const std::string& what) {
      _game.Picture(size + what);
      for (const char* view : {"LevelLocationConfirmView", "BossFightView", "BossDefeatView",
                               "BossVictoryView", "LevelLocationsView", "LocationInfoView"}) {
        // Windows that aren't open are skipped, so the same look serves every stage of the way.
        if (const ui::Node* shown = _game.Find(view)) ExpectReadable(*shown->Item());
      }
    };
    GetOffer();
    _game.Wait(0.5);
    look("offer");
    _game.Tap("nextButton");
    _game.WaitFor("BossFightView");
    _game.Wait(0.5);
    // Moments in motion are only pictured, while the still ones go through look, which also checks
    // that the texts can be read.
    _game.Picture(size + "approach");
    _game.Wait(0.8);
    _game.Picture(size + "boss");
    _game.Wait(1.9);
    look("hint");
    WaitForIntro();
    for (int i = 0; i < 4; ++i) {
      _game.Wait(0.25);
      _game.Picture(size + "blow " + std::to_string(i));
    }
    look("fight");
    // One second left brings the defeat soon, without playing the whole fight.
    Fight().ReplaceFightTimeSeconds(1);
    _game.WaitFor("BossDefeatView");
    _game.Wait(0.6);
    look("defeat");
    _game.Tap("repeatButton");
    WaitForIntro();
    // Health of 1 instead of 0, so that a real blow ends the fight and its animation can be
    // pictured.
    Fight().ReplaceBossCurrentHealth(1);
    _game.WaitUntil("the last blow", [this] { return Fight().IsFinished(); });
    for (int i = 0; i < 4; ++i) {
      _game.Wait(0.5);
      _game.Picture(size + "last blow " + std::to_string(i));
    }
    _game.WaitFor("BossVictoryView");
    _game.Wait(0.6);
    look("victory");
    _game.Tap("claimButton");
    // Four looks, 0.8 seconds apart, follow the map for 3.2 seconds.
    for (int i = 0; i < 4; ++i) {
      _game.Wait(0.8);
      look("map " + std::to_string(i));
    }
    _game.WaitFor("HomeView");
    _game.Wait(0.5);
    look("home");
    _game.Tap("profileButton");
    _game.Wait(0.5);
    look("career");
    // Its row may lie below the end of a small screen.
    ui::OpenWindow(_game.Get<engine::SignalBus>(), ui::WindowNames::LEVEL_LOCATIONS);
    _game.Wait(0.5);
    look("map");
    const std::string ahead = _game.Text("LevelLocationItemView.locationName#1");
    _game.Tap(ahead);
    _game.Wait(0.7);
    _game.Tap(ahead);
    _game.Wait(0.5);
    look("description");
    // The windows are closed from the top down, so that the next size begins on a free home
    // screen.
    _game.Tap("LocationInfoView.closeButton");
    _game.Tap("LevelLocationsView.closeButton");
    _game.Wait(0.5);
    _game.Tap("CareerView.close");
    _game.Wait(0.5);
  }
}

}  // namespace
