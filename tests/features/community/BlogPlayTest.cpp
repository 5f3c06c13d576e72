/*
 * Plays the news and the polls in a running game, tapping and swiping views by name and then
 * checking the screen, the opened links and the calls that reached the test server. Each test has
 * its own GameDriver and comes to its window through OpenCareer, the polls mostly through
 * OpenPoll, which asks for the poll history first. Answers, refusals and losses are set on the
 * server before the tap that causes the call. The waits after a tap give page turns and replies
 * time to end, so a check placed before its wait would see the old state.
 */
#include <gmock/gmock.h>

#include "core/ITimeProvider.h"
#include "engine/ContentFolder.h"
#include "engine/RecordingDevice.h"
#include "engine/ui/LongList.h"
#include "net/ConnectionSettingsDatabase.h"
#include "net/IWebSockets.h"
#include "session/server/Catalogue.h"
#include "tests/EveryPhone.h"
#include "ui/NotificationSignals.h"
#include "ui/WindowNames.h"
#include "ui/WindowSignals.h"

namespace {

// The news and the polls, which hang in the career window.
class BlogPlayTest : public testing::Test {
 protected:
  void OpenCareer() {
    // The storage domains have to point at the local folder before the window opens, so that its
    // pictures are read from disk and not from the network. All three get the same folder,
    // whichever of them a picture is asked from.
    const std::string pictures = "file://" + (engine::ContentFolder() / "pictures/").string();
    _game.Get<net::ConnectionSettingsDatabase>().StorageDomains = {pictures, pictures, pictures};
    ui::OpenWindow(_game.Get<engine::SignalBus>(), ui::WindowNames::CAREER);
    _game.WaitFor("CareerView");
    _game.Wait(0.5);
  }
  void OpenPoll() {
    // The polls are asked for and given time to arrive before the career window opens, so that its
    // row already has a poll to lead to.
    _game.Get<net::IWebSockets>().PollHistory();
    _game.Wait(0.2);
    OpenCareer();
    _game.Tap("Ui.Polls.Title");
    _game.WaitFor("ScalePollOptionsView");
  }
  // The phone's name goes to LookAt as the label, which keeps the looks at one window apart from
  // phone to phone.
  void Look(const std::string& window) {
    OnEveryPhone(_game, [&](const std::string& phone) { LookAt(_game, window, phone); });
  }

  GameDriver _game;
};

TEST_F(BlogPlayTest, NewsAreReadOnceAndTheirLinksLeadOutside) {
  OpenCareer();
  _game.Picture("career");
  _game.Tap("Ui.News.Title");
  _game.WaitFor("NewsView");
  // Opening the window reports the first post at once. Two page turns report one more each, so the
  // count goes from 1 to 3.
  EXPECT_EQ(_game.Server().Received(session::calls::CheckNewsId).size(), 1u);
  for (int i = 0; i < 2; ++i) {
    _game.Tap("PageScrollStepper.rightButton");
    _game.Wait(1);
  }
  EXPECT_EQ(_game.Server().Received(session::calls::CheckNewsId).size(), 3u);
  _game.Picture("link");
  // The link is the last thing in the text.
  const ui::Node* text = _game.Find("NewsDetailsItemView.detailsText");
  ASSERT_TRUE(text);
  // A reference, so the loop below sees a link as soon as a tap has opened it.
  auto& links = _game.Get<engine::RecordingDevice>().OpenedLinks;
  const engine::Vector2 place = text->ScreenPosition(), size = text->ScreenSize();
  // ScreenPosition is the middle of the text, so the taps begin 8 units inside its lower edge and
  // climb by 10 until a link opens or the upper edge is reached. A text 100 high around Y 200 is
  // tapped at 242, 232 and so on up to 152.
  for (double y = place.Y + size.Y / 2 - 8; links.empty() && y > place.Y - size.Y / 2; y -= 10) {
    _game.TapAt({place.X, y});
  }
  EXPECT_THAT(links, testing::ElementsAre("https://hangarcats.example/social/chat"));
  // Goes back over the three posts, the last one first, and looks at each before leaving it.
  for (int i = 0; i < 3; ++i) {
    Look("NewsView");
    _game.Tap("PageScrollStepper.leftButton");
    _game.Wait(1);
  }
  _game.Tap("NewsView.closeButton");
  // What was read has to outlast a restart, or the badge would come back here.
  _game.Restart();
  OpenCareer();
  EXPECT_FALSE(_game.Sees("CareerRowView.notification")) << "nothing is new";
}

TEST_F(BlogPlayTest, ASwipeOnTheTextOfTheNewsTurnsThePageBothWays) {
  OpenCareer();
  _game.Tap("Ui.News.Title");
  _game.WaitFor("NewsView");
  const auto& pages = dynamic_cast<ui::AnyLongList&>(*_game.Find("newsCollection"));
  const engine::Vector2 text = _game.Place("NewsDetailsItemView.scroll");
  int page = 0;
  for (const bool isQuick : {false, true}) {
    // Two pages on and two back, so the expected page runs 1, 2, 1, 0 and the quick round starts
    // from the first page again.
    for (const int step : {1, 1, -1, -1}) {
      // The finger goes against the page: a step of 1 ends 100 units to the left and brings the
      // next one.
      const engine::Vector2 end = text - engine::Vector2{step * 100.0, 0};
      if (isQuick) {
        // The quick swipe is a single move between press and release, the least a finger can give
        // the list to judge by.
        _game.Press(text);
        _game.Move(end);
        _game.Release(end);
      } else {
        _game.DragBetween(text, end);
      }
      _game.Wait(1);
      // The expected page is moved on inside the check itself, so this line has to run once for
      // each swipe.
      EXPECT_EQ(pages.Page(), page += step);
    }
  }
}

TEST_F(BlogPlayTest, WhoReadsOnInTheNewsStaysInHisPostThoughHisThumbDriftsAside) {
  OpenCareer();
  _game.Tap("Ui.News.Title");
  _game.WaitFor("NewsView");
  community::NewsValue news;
  std::string text;
  // A hundred times 16 characters make a text of 1600, long enough to scroll. Without that the
  // offset checked below could not grow.
  for (int line = 0; line < 100; ++line) text += "All cats sleep. ";
  for (const int id : {1, 2, 3}) news.gameNews.push_back({id, "A long night", text, "logo.svg"});
  _game.Server().Push(session::calls::NewsDate, news);
  _game.Wait(0.5);
  // The middle one of three posts has a neighbour on both sides, so a drift either way could turn
  // the page.
  _game.Tap("PageScrollStepper.rightButton");
  _game.Wait(1);
  const auto& pages = dynamic_cast<ui::AnyLongList&>(*_game.Find("newsCollection"));
  auto& post = dynamic_cast<ui::ScrollArea&>(*_game.Find("NewsDetailsItemView.scroll"));
  const engine::Vector2 start = post.ScreenPosition() + engine::Vector2{0, 80};
  // These are distances from the press, not from the point before. The arc sets off upwards and
  // ends a little further aside than up, 110 against 105, and must still count as reading.
  const std::vector<engine::Vector2> arc{{2, -6}, {12, -24}, {30, -60}, {70, -90}, {110, -105}};
  // With few frames the first move is already 70 aside and 100 up, so the direction has to be told
  // from one big step.
  const std::vector<engine::Vector2> onASlowPhone{{70, -100}, {100, -140}};
  for (const std::vector<engine::Vector2>& way : {arc, onASlowPhone}) {
    for (const double side : {-1, 1}) {
      SCOPED_TRACE(testing::Message() << way.size() << " frames, " << side);
      // Back to the top each time, so that the offset checked below comes from this one swipe.
      post.ScrollTo({});
      _game.Press(start);
      // The side mirrors the way to the left or right and leaves its height as it is.
      for (const engine::Vector2 step : way) _game.Move(start + engine::Vector2{side * step.X, step.Y});
      _game.Release(start + engine::Vector2{side * way.back().X, way.back().Y});
      _game.Wait(1);
      EXPECT_EQ(pages.Page(), 1);
      EXPECT_GT(post.Offset().Y, 20);
    }
  }
}

TEST_F(BlogPlayTest, ManyNewsLeaveRoomForTheArrows) {
  constexpr int Width = 320;
  // The narrow window is set before the news open, so that they are laid out for it from the
  // start.
  _game.Game().Stage().Window().resize(Width, 568);
  OpenCareer();
  _game.Tap("Ui.News.Title");
  _game.WaitFor("NewsView");
  for (const int count : {6, 12, 40}) {
    SCOPED_TRACE(count);
    community::NewsValue news;
    for (int id = 1; id <= count; ++id) {
      news.gameNews.push_back({id, "News.Quests.Title", "News.Quests.Text", "icons/quest.svg"});
    }
    _game.Server().Push(session::calls::NewsDate, news);
    _game.Wait(0.5);
    // One step on from the first page there are posts on both sides, so both arrows have somewhere
    // to lead.
    _game.Tap("PageScrollStepper.rightButton");
    _game.Wait(1);
    _game.Picture(std::to_string(count));
    for (const char* arrow : {"leftButton", "rightButton"}) {
      const ui::Node& button = *_game.Find(std::string("PageScrollStepper.") + arrow);
      const double middle = Width / 2.0, reach = button.ScreenSize().X / 2;
      // The distance from the middle plus half the button may be 160 at most, which keeps the
      // whole arrow on the screen. A button 40 wide has to have its centre between 20 and 300.
      EXPECT_LE(std::abs(button.ScreenPosition().X - middle) + reach, middle) << arrow;
    }
  }
}

TEST_F(BlogPlayTest, AVoteCountsAndALostOneCanBeGivenAgain) {
  OpenPoll();
  Look("ScalePollOptionsView");
  _game.Tap("chooseButton");
  _game.WaitFor("PollSelectView");
  _game.Wait(0.5);
  Look("PollSelectView");
  // First the server says no, then its answer never arrives. After both the vote must still be
  // open and the waiting view gone.
  for (const bool isLost : {false, true}) {
    if (isLost) {
      _game.Server().Lose(session::calls::PollAdd);
    } else {
      _game.Server().Refuse(session::calls::PollAdd, net::ErrorCode::UnknownError);
      _game.Allow("blog_vote_addVote");
    }
    _game.Tap("PollGridItemView.choseOptionToggle#1");
    _game.Tap("voteButton");
    // A refusal comes at once, but a lost answer has to be waited out, so 21 seconds must be
    // longer than the game's own patience.
    _game.Wait(isLost ? 21 : 1);
    EXPECT_TRUE(_game.Sees("voteButton")) << "nothing was counted";
    EXPECT_FALSE(_game.Sees("WaitingView"));
  }
  // The third try meets no trouble on the server and is the one that counts.
  _game.Tap("PollGridItemView.choseOptionToggle#1");
  _game.Tap("voteButton");
  _game.Wait(1);
  EXPECT_FALSE(_game.Sees("voteButton"));
  EXPECT_EQ(_game.Text("PollGridItemView.votesPercentText#1"), "100%");
  Look("PollSelectView");
  _game.Tap("historyButton");
  _game.WaitFor("PollHistoryView");
  _game.Wait(0.5);
  Look("PollHistoryView");
}

TEST_F(BlogPlayTest, TheArrowBelowAPollsPicturesLeadsOnToTheChoice) {
  OpenPoll();
  const int count = dynamic_cast<ui::AnyLongList&>(*_game.Find("scalePollOptionCollection")).Count();
  // The label counts from 1. With three pictures it reads 1/3, 2/3 and 3/3, and the tap on the
  // last page opens the choice instead of turning a page.
  for (int page = 1; page <= count; ++page) {
    EXPECT_EQ(_game.Text("PageScrollStepper.snapIndexText"),
              std::to_string(page) + "/" + std::to_string(count));
    _game.Tap("PageScrollStepper.rightButton");
    _game.Wait(1);
  }
  EXPECT_TRUE(_game.Sees("PollSelectView"));
}

TEST_F(BlogPlayTest, WhoHasLookedAtAPollIsRemindedNoMore) {
  _game.Get<net::IWebSockets>().PollHistory();
  _game.Wait(0.2);
  OpenCareer();
  // Other rows may carry badges too, so the test remembers how many there were and later expects
  // one less, not none.
  const size_t badges = _game.FindAll("CareerRowView.notification").size();
  _game.Tap("Ui.Polls.Title");
  _game.WaitFor("ScalePollOptionsView");
  _game.Tap("chooseButton");
  _game.WaitFor("PollSelectView");
  _game.Wait(0.5);
  _game.Tap("backButton");
  _game.WaitFor("ScalePollOptionsView");
  _game.Wait(1);
  _game.Picture("back");
  const auto& pages = dynamic_cast<ui::AnyLongList&>(*_game.Find("scalePollOptionCollection"));
  // The way back from the choice leads to the last picture, where the arrow would have left it.
  EXPECT_EQ(pages.Page(), pages.Count() - 1);
  _game.Tap("ScalePollOptionsView.close");
  // Asks for the polls again, since a fresh answer must not bring the badge back.
  _game.Get<net::IWebSockets>().PollHistory();
  _game.Wait(0.5);
  EXPECT_EQ(_game.FindAll("CareerRowView.notification").size(), badges - 1);
  _game.Tap("Ui.Polls.Title");
  _game.WaitFor("ScalePollOptionsView");
  _game.Wait(1);
  // A new opening starts with the first picture. The list found before is read again here, so it
  // has to outlive the closing of its window.
  EXPECT_EQ(pages.Page(), 0);
}

TEST_F(BlogPlayTest, WhatIsNewComesToWhoLeavesTheGameOpen) {
  constexpr double Hour = 60 * 60, Week = 7 * 24 * Hour;
  // The clock moves while the game is paused, so the game meets the whole gap at once when it
  // resumes, as after a long time in the background.
  const auto leaveFor = [this](double seconds) {
    _game.Pause();
    _game.Clock().Advance(seconds);
    _game.Resume();
    _game.Wait(1);
  };
  // Picks an option without voting and tells whether the vote button can now be pressed.
  const auto choose = [this] {
    _game.Tap("PollGridItemView.choseOptionToggle#1");
    return static_cast<ui::Button*>(_game.Find("voteButton"))->IsInteractable();
  };
  // The account has to be on the server before the restart, so that the game starts with it.
  _game.Server().Keep(RegisteredAccount());
  _game.Restart();
  OpenCareer();
  _game.Tap("Ui.Polls.Title");
  _game.WaitFor("ScalePollOptionsView");
  _game.Tap("chooseButton");
  _game.WaitFor("PollSelectView");
  _game.Wait(0.5);
  const std::string first = _game.Text("PollSelectView.pollText");
  EXPECT_TRUE(choose());
  // An hour is too short for a new poll, so the text and the choice already made must both survive
  // the pause.
  leaveFor(Hour);
  EXPECT_EQ(_game.Text("PollSelectView.pollText"), first);
  EXPECT_TRUE(static_cast<ui::Button*>(_game.Find("voteButton"))->IsInteractable()) << "chosen already";

  community::NewsValue news;
  news.gameNews = {{4, "A cat for the weekend", "", "logo.svg"}};
  // The reply is set before the week goes by, so it is ready when the game comes back. The last
  // lines of the test look for this post.
  _game.Server().Reply(session::calls::NewsDate, news);
  leaveFor(Week);
  const std::string second = _game.Text("PollSelectView.pollText");
  EXPECT_NE(second, first);
  EXPECT_TRUE(choose());

  // The next one ends while he looks at it.
  const std::int64_t end = _game.Clock().UnixMilliseconds() + static_cast<std::int64_t>(Week * 1000);
  // The server and the game are moved to the end together and without a pause, so nothing but the
  // vote itself can bring out that the poll is over.
  _game.Server().SetTime(end);
  _game.Get<core::ITimeProvider>().NetworkTimeMM().Set(end);
  _game.Tap("voteButton");
  _game.Wait(0.5);
  EXPECT_TRUE(_game.Sees("This poll is over"));
  EXPECT_NE(_game.Text("PollSelectView.pollText"), second);
  EXPECT_TRUE(choose());

  // Nobody has told the game of the next one yet.
  const std::string third = _game.Text("PollSelectView.pollText");
  _game.Tap("voteButton");
  _game.Wait(0.5);
  _game.Server().SetTime(end + static_cast<std::int64_t>(Week * 1000));
  _game.Get<core::ITimeProvider>().NetworkTimeMM().Set(end + static_cast<std::int64_t>(Week * 1000));
  _game.Tap("historyButton");
  _game.WaitFor("PollHistoryView");
  _game.Wait(0.5);
  // By now the third poll has had its week, so the first header found in the history has to be
  // that of another one.
  EXPECT_NE(_game.Text("PollHistoryItemView.headerText"), third);
  _game.Tap("PollHistoryView.closeButton");

  OpenCareer();
  _game.Tap("Ui.News.Title");
  _game.WaitFor("NewsView");
  EXPECT_TRUE(_game.Sees("A cat for the weekend"));
}

TEST_F(BlogPlayTest, NobodyIsAskedToVoteAgainForAResultThatDoesntCome) {
  OpenPoll();
  _game.Tap("chooseButton");
  _game.WaitFor("PollSelectView");
  _game.Wait(0.5);
  // The vote itself goes through and just the question for the results is refused. The view has to
  // close the voting all the same.
  _game.Server().Refuse(session::calls::PollVotes, net::ErrorCode::UnknownError);
  _game.Allow("blog_vote_getAllVotesByPollId");
  int notices = 0;
  // Counts the notices, since the missing result is not to be reported to the player either.
  _game.On<ui::SignalGameplayNotification>([&] { ++notices; });
  _game.Tap("PollGridItemView.choseOptionToggle#1");
  _game.Tap("voteButton");
  _game.Wait(1);
  EXPECT_FALSE(_game.Sees("voteButton"));
  EXPECT_FALSE(_game.Sees("WaitingView"));
  EXPECT_EQ(_game.Text("PollGridItemView.votesPercentText#1"), "100%");
  EXPECT_EQ(notices, 0);
}

}  // namespace
