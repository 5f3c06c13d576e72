/*
 * Plays the events screen in a running game: the fixture opens it from its tab in the constructor,
 * and the tests then tap, wait and look for texts and views. A feature opens when Unlock fires its
 * content signal on the bus, so a test decides itself when a lock goes. Other signals stand in for
 * news about spins, bingo seasons and notifications. The checks read the screen and not the state
 * behind it, which is why short waits stand between a cause and its effect.
 */
#include <gmock/gmock.h>

#include <QQuickItem>

#include "features/bingo/BingoSignals.h"
#include "features/gamble/GambleSignals.h"
#include "features/home/HomeSignals.h"
#include "session/server/Catalogue.h"
#include "tests/EveryPhone.h"
#include "ui/GameContent.h"

namespace {

class EventsPlayTest : public testing::Test {
 protected:
  EventsPlayTest() {
    _game.Tap("Events");
    _game.WaitFor("EventsView");
    _game.Wait(0.5);
  }
  // The wait gives the screen time to take up the signal, so a caller may tap or look right
  // afterwards.
  void Unlock(ui::EGameContentType content) {
    _game.Get<engine::SignalBus>().Fire(ui::SignalContentUnlocked{{.Key = content}});
    _game.Wait(0.1);
  }

  GameDriver _game;
};

TEST_F(EventsPlayTest, TheHubLeadsToWhatRuns) {
  EXPECT_TRUE(_game.Sees("EventsItemView.lockImage"));
  _game.Tap("EventsItemView.eventButton");
  _game.Wait(0.5);
  EXPECT_EQ(_game.FindAll("Opens with your first level\u00A013 cat").size(), 2u)
      << "on the button and as a notice";
  EXPECT_TRUE(_game.Sees("EventsView"));

  Unlock(ui::EGameContentType::Tournament);
  _game.Wait(5);
  OnEveryPhone(_game, [this](const std::string& phone) { LookAt(_game, "EventsView", phone); });
  _game.Tap("EventsItemView.eventButton");
  EXPECT_TRUE(_game.WaitFor("TournamentView"));
}

TEST_F(EventsPlayTest, TheTabsLeadBackAndToTheProfile) {
  Unlock(ui::EGameContentType::Tournament);
  _game.Tap("EventsItemView.eventButton");
  _game.WaitFor("TournamentView");
  _game.Tap("Events");
  EXPECT_TRUE(_game.WaitForEnd("TournamentView"));
  for (const char* tab : {"Events", "Cup"}) {
    _game.Tap("Shop");
    _game.WaitFor("InappView");
    // The shop hides the profile button, so finding it after the next tap proves that the tab
    // brought it back.
    EXPECT_FALSE(_game.Sees("profileButton"));
    _game.Tap(tab);
    _game.WaitForEnd("InappView");
    EXPECT_TRUE(_game.Sees("profileButton")) << tab;
  }
}

TEST_F(EventsPlayTest, TheTabsStandStillWhileTheWindowAboveThemChanges) {
  const QQuickItem& home = *_game.Find("Home")->Item();
  // The place is taken once, before the first tap. A tab that moved would leave this rectangle,
  // and the pictures would differ.
  const QRect place = home.mapRectToScene({0, 0, home.width(), home.height()}).toRect();
  const auto homeTab = [&] { return _game.Game().Stage().Window().grabWindow().copy(place); };
  const QImage before = homeTab();
  for (const char* tab : {"Shop", "Events"}) {
    _game.Tap(tab);
    for (int frame = 0; frame < 10; ++frame) {
      // Compared before the wait, so frame 0 is the picture right after the tap and frame 9 the
      // one 0.15 seconds later.
      EXPECT_TRUE(homeTab() == before) << tab << ", frame " << frame;
      _game.Wait(1.0 / 60);
    }
  }
}

TEST_F(EventsPlayTest, FreeSpinsAreSeenFromAfar) {
  _game.Tap("Home");
  Unlock(ui::EGameContentType::Spin);
  _game.Wait(1);
  EXPECT_TRUE(_game.Sees("HudTabView.notification"));
  _game.Tap("Events");
  _game.Wait(1);
  _game.Picture("hub");
  EXPECT_TRUE(_game.Sees("FREE SPIN!"));
  _game.Tap("Wheel of fortune");
  EXPECT_TRUE(_game.WaitFor("FortunesWheelView"));
}

TEST_F(EventsPlayTest, NothingJumpsWhenTheTimeComes) {
  auto& bus = _game.Get<engine::SignalBus>();
  Unlock(ui::EGameContentType::Spin);
  bus.Fire(gamble::SignalFreeSpinAvailable{});
  _game.Wait(0.1);
  EXPECT_FALSE(_game.Sees("00d 01h 00m"));
  const double before = _game.Place("Next free spin in").Y;
  // 3'600'000 milliseconds are one hour, which the text below shows as "00d 01h 00m".
  bus.Fire(gamble::SignalSpinTimer{
      core::DateTimeHelper::ToLongDateTime(_game.Clock().UnixMilliseconds() + 3'600'000)});
  _game.Wait(0.1);
  EXPECT_TRUE(_game.Sees("00d 01h 00m")) << _game.Texts();
  EXPECT_EQ(_game.Place("Next free spin in").Y, before);
}

TEST_F(EventsPlayTest, WhatIsLockedHasNoNews) {
  _game.Tap("Home");
  _game.Get<engine::SignalBus>().Fire(home::SignalNotificationImage{home::NotificationImagePlace::Bingo, 2});
  _game.Wait(0.1);
  EXPECT_FALSE(_game.Sees("HudTabView.notification"));
  // The news isn't sent a second time: what came while bingo was locked has to be kept and shown
  // now.
  Unlock(ui::EGameContentType::Bingo);
  EXPECT_TRUE(_game.Sees("HudTabView.notification"));
}

TEST_F(EventsPlayTest, BingoShowsItsSeasonOnceItIsOpenAndOpensWithTheLatestNews) {
  using bingo::ESeasonState;
  auto& bus = _game.Get<engine::SignalBus>();
  bus.Fire(bingo::SignalBingoSeasonState{ESeasonState::AfterActivity});
  EXPECT_TRUE(_game.Sees("Opens at player level\u00A016"));
  Unlock(ui::EGameContentType::Bingo);
  EXPECT_TRUE(_game.Sees("The next season begins in"));
  bus.Fire(bingo::SignalBingoSeasonState{ESeasonState::InProgress});
  _game.Wait(1.1);
  _game.Picture("running");
  EXPECT_FALSE(_game.Text("EventsItemView.timerText").empty());

  // The answer gets lost with the connection, and the window opens all the same.
  _game.Server().Lose(session::calls::GetBingoData);
  _game.Tap("Bingo");
  _game.Wait(1);
  // A second without an answer doesn't open the window yet; it comes after the connection has
  // broken.
  EXPECT_FALSE(_game.Sees("BingoView"));
  _game.Server().HangUp();
  EXPECT_TRUE(_game.WaitFor("BingoView", 10));
}

}  // namespace
