/*
 * Plays the group race as the player sees it: joining by merges, the list of places, the message
 * about the league and the window that tells the result. Merges are fired as signals, while places
 * and results are either pushed from the test server or come from its own race, with its clock
 * moved close to the end. Records are kept on the server before the restart or kill that lets a
 * new game read them. A new game also needs the content unlocked again before its merges count, so
 * the tests call Unlock before they go on merging.
 */
#include <gmock/gmock.h>

#include "core/IDataService.h"
#include "features/board/BoardSignals.h"
#include "features/quests/IGameEventManager.h"
#include "features/tournaments/GroupTournamentContext.h"
#include "features/tournaments/view/TournamentController.h"
#include "tests/EveryPhone.h"
#include "ui/GameContent.h"

namespace {

using session::calls::GetMyPull;
using tournaments::EGroupTournamentLeagueType;

// Kept on the server under the same kind as EndedRace, so that a race begins in Silver without
// having to win a way up from below.
struct InSilver {
  static constexpr const char* Kind = "tournament";
  EGroupTournamentLeagueType League = EGroupTournamentLeagueType::Silver;

  JSON_FIELDS(League)
};

// A race that has ended, and nobody has heard of its result.
struct EndedRace {
  static constexpr const char* Kind = "tournament";
  tournaments::TournamentRewardValue Result;
  bool HasResult = true;

  JSON_FIELDS(Result, HasResult)
};

// A player who may take part.
class TournamentPlayTest : public testing::Test {
 protected:
  TournamentPlayTest() { Unlock(); }
  void Unlock() {
    _game.Get<engine::SignalBus>().Fire(ui::SignalContentUnlocked{{.Key = ui::EGameContentType::Tournament}});
  }
  // Fires the signal that a merge on the board would, all in one go and with no frame between
  // them.
  void Merge(int count) {
    for (int i = 0; i < count; ++i) _game.Get<engine::SignalBus>().Fire(board::SignalMergeUnit{4});
  }
  // There has to be an active tournament, as the pointer isn't checked. The tests ask anew each
  // time instead of holding on to the entity, since another tournament can take its place.
  tournaments::GroupTournamentEntity& Tournament() {
    return *_game.Get<tournaments::GroupTournamentContext>().ActiveTournamentEntity();
  }
  // -1 means that the player has no row yet, which differs from the 0 of one who has joined and
  // has no points.
  std::int64_t OwnScore() {
    const auto* own = _game.Get<tournaments::GroupTournamentContext>().UserPlaceEntity();
    return own ? own->Score().Value : -1;
  }
  void OpenTab(const std::string& name) {
    _game.Tap(name);
    _game.WaitFor("TournamentView");
    _game.Wait(0.5);
  }
  // The player is at this place of twenty.
  void ShowPool(int ownPlace, EGroupTournamentLeagueType league = EGroupTournamentLeagueType::Silver) {
    const char* names[] = {"MilaPaw", "oleg_jet", "Turbo", "Kira42", "Captain Fluff"};
    tournaments::PoolValue pool;
    pool.nextUpdateLeaderboardDateMs = _game.Clock().UnixMilliseconds() + 60000;
    pool.isPullStarted = true;
    pool.leagueType = league;
    pool.myPlace.place = ownPlace;
    for (int place = 1; place <= 20; ++place) {
      // Points fall with the place, in whole numbers: 2000 for the first, 666 for the third, 100
      // for the last. The five names take turns, beginning with oleg_jet, so they repeat and only
      // the place tells rows apart.
      pool.places.push_back({place, 2000 / place, std::to_string(place), names[place % 5]});
    }
    _game.Server().Push(GetMyPull, pool);
    _game.Wait(0.3);
  }

  GameDriver _game;
};

TEST_F(TournamentPlayTest, TheTabWaitsForTheFirstMerges) {
  OpenTab("Cup");
  EXPECT_TRUE(_game.Sees("Your race is still ahead"));
  _game.Picture("waiting");
  ShowPool(8);
  EXPECT_TRUE(_game.Sees("Place 6 or better takes you to Gold"));
  _game.Picture("pool");
}

TEST_F(TournamentPlayTest, TheListFollowsWhoRises) {
  ShowPool(12);
  OpenTab("Cup");
  EXPECT_NEAR(_game.Place("TopLeaderboardItemView.ownPlace").Y,
              _game.Place("GroupTournamentTabView.scroll").Y, 1)
      << "in the middle, away from the strip below";
  // From near the end to near the top, so the list has to scroll back up with the player.
  ShowPool(18);
  ShowPool(2);
  EXPECT_GT(_game.Place("TopLeaderboardItemView#0").Y, _game.Place("leagueRecommendationText").Y)
      << "he sees who is ahead of him, too";
}

TEST_F(TournamentPlayTest, ThePlayerRacesWithHisBestCat) {
  OpenTab("Cup");
  _game.Get<profile::PlayerProfileContext>().ReplaceMaxUnitLevel(31);
  auto& tab = _game.Get<tournaments::TournamentView>().GroupTab;
  for (const int own : {5, 5, 18}) {  // the second time, nothing but the points is new
    ShowPool(own);
    for (const auto& row : tab.Collection) {
      // Comparing the two answers checks both directions: the player's row shows his best cat, and
      // no other row does. At 18 the row that was his before has to give the picture back.
      EXPECT_EQ(row->AvatarImage.Picture() == "cats/31", row->Place() == own) << row->Place();
    }
  }
  EXPECT_EQ(tab.MyPlaceView->AvatarImage.Picture(), "cats/31");
}

TEST_F(TournamentPlayTest, WhoRacesWithAnotherEditionIsSentThere) {
  ShowPool(3);
  OpenTab("Cup");
  tournaments::TournamentInfoValue info;
  info.isRegistered = info.isRewardNotificationReceived = true;
  // Not the number of this game, so the places pushed above have to make way for the hint to the
  // other one.
  info.registeredAppId = 15;
  info.nexUpdateDateMs = _game.Clock().UnixMilliseconds() + 3600000;
  _game.Server().Push(session::calls::GetTournamentInfo, info);
  _game.Wait(0.5);
  EXPECT_TRUE(_game.Sees("You joined this race in another game"));
  EXPECT_TRUE(_game.Sees("Hangar Cats Vorn"));
  EXPECT_FALSE(_game.Sees("TopLeaderboardItemView"));
  _game.Picture("other");
}

TEST_F(TournamentPlayTest, APlaceSaysWhatItMeansForTheLeague) {
  using enum EGroupTournamentLeagueType;
  // The cases stand on both sides of each border: 6 still rises and 7 doesn't, 14 still stays and
  // 15 falls. Bronze has no league below, so even place 20 is told how to rise, and Diamond has
  // none above, so place 14 is told that it stays.
  struct {
    EGroupTournamentLeagueType League;
    int Place;
    const char* Text;
  } const cases[] = {
      {Silver, 6, "You are rising to Gold. Keep it up!"},
      {Silver, 7, "Place 6 or better takes you to Gold"},
      {Silver, 14, "Place 6 or better takes you to Gold"},
      {Silver, 15, "Below place 14 you fall to Bronze. Merge!"},
      {Bronze, 20, "Place 6 or better takes you to Silver"},
      {Diamond, 14, "You stay among the very best. Keep it up!"},
      {Diamond, 15, "Below place 14 you fall to Platinum. Merge!"},
  };
  OpenTab("Cup");
  for (const auto& one : cases) {
    // The tab stays open throughout, so the text has to follow a change of league as well as one
    // of place.
    ShowPool(one.Place, one.League);
    EXPECT_TRUE(_game.Sees(one.Text)) << one.Place << " in " << engine::EnumName(one.League);
  }
}

// With everything lost on the way that can be.
TEST_F(TournamentPlayTest, EveryMergeOfARaceCountsOnce) {
  // The answer to the registration is held back, while the question for the places goes through.
  _game.Server().Delay(session::calls::TournamentRegistration);
  Merge(5);
  _game.Get<net::IWebSockets>().GetMyPull();
  _game.Wait(1);
  OpenTab("Cup");
  // The five merges that open the race are not points in it.
  EXPECT_EQ(OwnScore(), 0);
  _game.Picture("begins");
  Merge(3);
  // Shorter than the half minute between two sendings, so the three merges are still waiting when
  // the fourth joins them.
  _game.Wait(21);
  Merge(1);
  _game.Get<core::IDataService>().SaveTwice();  // as the board is saved every few seconds
  // Nothing announces a kill, so the new game knows just what was saved before it.
  _game.Kill();
  Unlock();
  _game.Wait(100);
  EXPECT_EQ(OwnScore(), 4) << "sent after half a minute, shown with the next look at the places";

  // The server has these, but its answer is lost.
  _game.Server().Delay(session::calls::AddPoints);
  Merge(3);
  // Long enough for the three points to leave; hanging up then takes away their answer.
  _game.Wait(31);
  _game.Server().HangUp();
  Merge(2);
  _game.Wait(0.1);
  // These two merges are saved by the pause and not by a timed save as before.
  _game.Pause();
  _game.Kill();
  Unlock();
  // These don't arrive.
  _game.Server().Lose(session::calls::AddPoints);
  Merge(1);
  _game.Wait(31);
  _game.Server().HangUp();
  _game.Wait(200);
  // Points sent twice would make 13 here, because the server already had the three whose answer
  // was lost, and dropping any batch would leave fewer than 10.
  EXPECT_EQ(OwnScore(), 4 + 3 + 2 + 1);
}

TEST_F(TournamentPlayTest, ARaceGoesOnWhateverFailsOnce) {
  using namespace session::calls;
  constexpr double InTime = 180;
  // A refusal gets an answer and a loss gets none, and the game has to come through both. The
  // whole race is played once for each.
  for (const bool isLost : {false, true}) {
    SCOPED_TRACE(isLost ? "lost" : "refused");
    _game.Server().Keep(InSilver());
    // Fifteen minutes before the end of the race. The clock is moved before the restart, so the
    // new game begins with the short time that is left.
    _game.Server().SetTime((Tournament().Timer().Seconds - 900) * 1000);
    _game.Restart();
    Unlock();
    _game.FailNext(TournamentRegistration, isLost);
    Merge(5);
    _game.Wait(21);
    // The fifth merge asked in vain, and time alone doesn't repeat the question: it takes the
    // sixth merge.
    EXPECT_EQ(OwnScore(), -1);
    Merge(1);
    _game.Wait(1);
    EXPECT_EQ(OwnScore(), 0);

    _game.FailNext(AddPoints, isLost);
    // The failed sending is repeated with the same points, so the score has to be exactly 10. The
    // hundred that follow make 110, even though the first look at the places fails.
    Merge(10);
    _game.WaitUntil(
        "the points", [&] { return OwnScore() == 10; }, InTime);
    _game.FailNext(GetMyPull, isLost);
    Merge(100);
    _game.WaitUntil(
        "the places", [&] { return OwnScore() == 110; }, InTime);

    _game.FailNext(GetTournamentInfo, isLost);
    _game.FailNext(GetTournamentReward, isLost);
    // Copied before the wait, as the active tournament is another one afterwards.
    const int id = Tournament().TournamentId().Value;
    _game.Wait(static_cast<double>(Tournament().TimerTimeLeft().Seconds));
    _game.WaitUntil(
        "the next tournament", [&] { return Tournament().TournamentId().Value != id; }, InTime);
    _game.WaitFor("GroupTournamentOverView", InTime);

    // In the new race two things go wrong together: the connection breaks before the registration
    // is answered, and the next question for the places fails. The player's row still has to
    // appear with 0 points.
    _game.Server().Delay(TournamentRegistration);
    Merge(5);
    _game.Wait(0.2);
    _game.FailNext(GetMyPull, isLost);
    _game.Server().HangUp();
    _game.WaitUntil(
        "the next places", [&] { return OwnScore() == 0; }, InTime);
  }
}

TEST_F(TournamentPlayTest, AResultThatIsSeenLateLeavesTheNextItsTurn) {
  // Results are not shown over the shop, so this one has to wait until the player is back home.
  _game.Tap("Shop");
  _game.Wait(0.5);
  const auto end = [&](int place) {
    tournaments::TournamentRewardValue result;
    result.place = place;
    // With no reward to show, the window has two pages, which is why the loops below tap twice.
    result.rewardType = economy::ERewardType::Unknown;
    _game.Server().Push(session::calls::GetTournamentReward, result);
    _game.Wait(0.2);
  };
  end(12);
  _game.Wait(1);
  EXPECT_FALSE(_game.Sees("GroupTournamentOverView"));
  tournaments::TournamentInfoValue next;
  next.tournamentId = Tournament().TournamentId().Value + 1;
  next.isRewardNotificationReceived = true;
  next.registeredAppId = 1;
  next.nexUpdateDateMs = _game.Clock().UnixMilliseconds() + 3600000;
  // The next tournament is known before the former result has been seen, and must not push it
  // aside.
  _game.Server().Push(session::calls::GetTournamentInfo, next);
  _game.Tap("Home");
  for (const char* place : {"12TH PLACE", "13TH PLACE"}) {
    _game.WaitFor(place);
    for (int page = 0; page < 2; ++page) {
      _game.Wait(1.5);
      _game.Tap("continueButton");
    }
    _game.WaitForEnd("GroupTournamentOverView");
    // Sent when the first window has closed, so the second round finds 13TH PLACE. What is sent
    // after the second round is not looked at.
    end(13);
  }
}

TEST_F(TournamentPlayTest, AResultIsToldPageByPage) {
  tournaments::TournamentRewardValue result;
  result.place = 1;
  result.oldLeagueType = EGroupTournamentLeagueType::Silver;
  result.newLeagueType = EGroupTournamentLeagueType::Gold;
  result.rewardType = economy::ERewardType::Hard_Currency;
  result.tournamentReward = {{.rewardAmount = 25}};
  _game.Server().Push(session::calls::GetTournamentReward, result);
  _game.WaitFor("GroupTournamentOverView");
  _game.Wait(1.5);
  EXPECT_TRUE(_game.Sees("1ST PLACE"));
  _game.Picture("place");
  // The first tap leaves the page with the place. Those that follow within the same second must
  // not skip the league, which is still looked for below.
  for (int hurried = 0; hurried < 5; ++hurried) {
    _game.Tap("continueButton");
    _game.Wait(0.2);
  }
  _game.Picture("rising");
  _game.Wait(1.5);
  EXPECT_TRUE(_game.Sees("Gold league"));
  _game.Picture("league");
  _game.Tap("continueButton");
  _game.Wait(1.5);
  // A reward adds a third page to the two for place and league.
  EXPECT_TRUE(_game.Sees("25 QARN"));
  _game.Picture("reward");
  _game.Tap("continueButton");
  _game.WaitForEnd("GroupTournamentOverView");
}

TEST_F(TournamentPlayTest, AResultThatWasToldHasCounted) {
  tournaments::TournamentRewardValue result;
  result.place = 1;
  result.rewardType = economy::ERewardType::Unknown;
  _game.Server().Push(session::calls::GetTournamentReward, result);
  _game.WaitFor("GroupTournamentOverView");
  // A kill loses what hasn't reached the disk, so without this the test would depend on how fast
  // the writing is.
  _game.Get<engine::Preferences>().FlushAndWait();  // what is on its way to the disk
  _game.Kill();
  // The number in the key isn't the place but grows as the place gets better: first place counts
  // for 3.
  EXPECT_EQ(_game.Get<quests::IGameEventManager>().GetKeyValue(quests::EventLifeType::PlayerLife,
                                                               "game.leagueplace.3"),
            1);
}

// He is gone before its window opens, and the server tells each result only while the next race runs.
TEST_F(TournamentPlayTest, EachResultWaitsForWhoLooksInBriefly) {
  for (const int place : {3, 1}) {
    EndedRace race;
    race.Result.place = place;
    _game.Server().Keep(race);
    // The same result meets the game twice. Each visit is too short for the window, but what it
    // has stored is written out before the next kill.
    for (int visit = 0; visit < 2; ++visit) {
      _game.Kill();
      _game.Wait(0.2);
      EXPECT_FALSE(_game.Sees("GroupTournamentOverView"));
      _game.Get<engine::Preferences>().FlushAndWait();
    }
    // A minute past the end of the running race, so that the next result belongs to another one.
    _game.Server().SetTime((Tournament().Timer().Seconds + 60) * 1000);
  }
  _game.Kill();
  // Both are told in the order in which they were won, one window after the other.
  for (const char* place : {"3RD PLACE", "1ST PLACE"}) {
    _game.WaitFor(place);
    for (int page = 0; page < 2; ++page) {
      _game.Wait(1.5);
      _game.Tap("continueButton");
    }
    _game.WaitForEnd("GroupTournamentOverView");
  }
  _game.Get<engine::Preferences>().FlushAndWait();
  _game.Kill();
  _game.Wait(3);
  EXPECT_FALSE(_game.Sees("GroupTournamentOverView"));
  const auto counted = [this](const char* event) {
    return _game.Get<quests::IGameEventManager>().GetKeyValue(quests::EventLifeType::PlayerLife, event);
  };
  // Third place counts for 1 alone, while first place counts for 1 as well as 3. Together that
  // makes 2 and 1, and a visit that counted again would make more.
  EXPECT_EQ(counted("game.leagueplace.1"), 2);
  EXPECT_EQ(counted("game.leagueplace.3"), 1);
}

TEST_F(TournamentPlayTest, WhoWatchesTheRaceSeesItsEndAtOnce) {
  OpenTab("Cup");
  tournaments::TournamentRewardValue result;
  result.place = 12;
  result.rewardType = economy::ERewardType::Unknown;
  _game.Server().Push(session::calls::GetTournamentReward, result);
  _game.WaitFor("12TH PLACE");
  for (int page = 0; page < 2; ++page) {
    _game.Wait(1.5);
    _game.Tap("continueButton");
  }
  _game.WaitFor("TournamentView");
}

TEST_F(TournamentPlayTest, AVictoryIsPaidAndToldOnce) {
  _game.Server().Keep(InSilver());
  // Seven minutes remain. The six rounds below use up three and a half of them, so the race ends
  // within the 300 seconds allowed for the window.
  _game.Server().SetTime((Tournament().Timer().Seconds - 420) * 1000);
  _game.Restart();
  Unlock();
  Merge(5);
  _game.Wait(1);
  OpenTab("Cup");
  for (int i = 0; i < 6; ++i) {
    Merge(150);
    // Longer than the half minute between two sendings, so each batch of 150 can leave before the
    // next one is made.
    _game.Wait(35);
  }
  _game.WaitFor("1ST PLACE", 300);
  for (int page = 0; page < 3; ++page) {
    _game.Wait(1.5);
    _game.Tap("continueButton");
  }
  _game.WaitFor("TournamentView");
  EXPECT_EQ(_game.Text("hardCurrency"), "25");

  // The new game must neither tell the victory again nor pay another 25.
  _game.Restart();
  _game.Wait(5);
  EXPECT_FALSE(_game.Sees("GroupTournamentOverView"));
  EXPECT_EQ(_game.Text("hardCurrency"), "25");
  EXPECT_GT(Tournament().TimerTimeLeft().Seconds, 2 * 24 * 3600) << "the next one runs";
}

TEST_F(TournamentPlayTest, IsReadableOnEveryPhone) {
  ShowPool(15, EGroupTournamentLeagueType::Platinum);
  OpenTab("Cup");
  OnEveryPhone(_game, [&](const std::string& phone) { LookAt(_game, "TournamentView", phone); });
  _game.Tap("infoButton#3");
  OnEveryPhone(
      _game, [&](const std::string& phone) { LookAt(_game, "GroupTournamentLeaguesRewardInfoView", phone); });
}

TEST_F(TournamentPlayTest, ItsEndIsReadableOnEveryPhone) {
  tournaments::TournamentRewardValue result;
  result.place = 3;
  result.oldLeagueType = EGroupTournamentLeagueType::Diamond;
  result.newLeagueType = EGroupTournamentLeagueType::Platinum;
  result.rewardType = economy::ERewardType::Lootbox;
  result.tournamentReward = {{4, 2}, {3, 1}, {2, 3}};
  _game.Server().Push(session::calls::GetTournamentReward, result);
  for (const char* page : {"place", "league", "reward"}) {
    OnEveryPhone(_game, [&](const std::string& phone) {
      // The brackets make a string first, as two plain character pointers can't be added.
      LookAt(_game, "GroupTournamentOverView", page + ("-" + phone));
    });
    _game.Tap("continueButton");
  }
}

TEST_F(TournamentPlayTest, TheFormerPeriodIsListedByPlace) {
  OpenTab("Cup");
  _game.Tap("hardToggle");
  _game.Wait(0.3);
  _game.Tap("lastTournamentButton");
  tournaments::PreviousTournamentStatsValue last;
  // Sent out of order on purpose: Anna comes first here and has to end up third, as row #2. Of her
  // earnings only the leading number is shown.
  last.Top = {{3, "Anna", "7.5", "12.5%20coins"},
              {1, "Captain Fluff", "1200.129", "400"},
              {2, "oleg_jet", "80", "350.5"},
              {4, "Turbo", "3", "0"}};
  _game.Server().Push(session::calls::GetPreviousTournamentStats, last);
  _game.Wait(0.5);
  EXPECT_EQ(_game.Text("LastTournamentItemView.nickName#0"), "Captain Fluff");
  // The third decimal is cut off, not rounded: 1200.129 would otherwise become 1200.13.
  EXPECT_EQ(_game.Text("LastTournamentItemView.scoreSpend#0"), "1200.12");
  EXPECT_EQ(_game.Text("LastTournamentItemView.scoreEarning#2"), "12.5");
  OnEveryPhone(_game, [&](const std::string& phone) { LookAt(_game, "LastTournamentView", phone); });
}

TEST_F(TournamentPlayTest, ALeagueTellsWhatItsPlacesWin) {
  ShowPool(8);
  OpenTab("Cup");
  // The player races in Silver, yet the button opens the prizes of Gold.
  _game.Tap("infoButton#2");
  _game.WaitFor("GroupTournamentLeaguesRewardInfoView");
  _game.Wait(0.6);
  // Two prizes of one place form a single text with a line break, and the name takes its plural
  // from the amount.
  EXPECT_TRUE(_game.Sees("x2 Gold capsules\nx2 Iron capsules")) << _game.Texts();
  EXPECT_TRUE(_game.Sees("x1 Gold capsule"));
  _game.Picture("gold");
}

}  // namespace
