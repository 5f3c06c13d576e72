/*
 * Plays bingo through its windows against a server whose holdings, clock and failures are
 * scripted. The fixture puts items on the server, restarts the game or asks for the data, and
 * compares what the windows and contexts show with what the server keeps. The tests fill lines and
 * the whole card, lose, refuse and delay answers, and carry seasons over their end. Server time is
 * moved apart from the game's clock, and _shift must follow it for the season sums to be right.
 */
#include <gmock/gmock.h>

#include "engine/Notifications.h"
#include "features/bingo/BingoNFTContext.h"
#include "features/bingo/BingoNFTRecipeContext.h"
#include "features/economy/ICurrencyService.h"
#include "features/events/view/EventsController.h"
#include "features/home/HomeSignals.h"
#include "features/lootboxes/ILootboxService.h"
#include "features/progress/CommandContext.h"
#include "features/tutorial/TutorialContext.h"
#include "server/BingoSeasons.h"
#include "server/Holdings.h"
#include "server/Jackpots.h"
#include "tests/EveryPhone.h"
#include "ui/GameContent.h"
#include "ui/WindowNames.h"
#include "ui/WindowSignals.h"

namespace {

using bingo::ESeasonState;
using session::calls::CraftBingoRecipe;
using session::calls::GetBingoData;

// What the first row of the first season takes.
const std::vector<bingo::BingoItem> FirstRow = {{101, 2}, {102, 1}, {103, 1}, {104, 1}};

// Keeps the game and how far the server's clock is ahead of the game's. Changes made through Own
// reach the server only; the game learns of them at a restart or with the next bingo data.
class BingoPlayTest : public testing::Test {
 protected:
  // The player has an account, and comes back to these items.
  void Begin(const std::vector<bingo::BingoItem>& items) {
    _game.Server().Keep(RegisteredAccount());
    Own(items);
    _game.Restart();
    _game.Wait(0.2);
  }
  // Replaces the whole record, so gems and capsules fall back to their defaults, too.
  void Own(const std::vector<bingo::BingoItem>& items) {
    server::HoldingsRecord record;
    record.BingoItems = items;
    _game.Server().Keep(record);
  }
  // What the first row still lacked.
  void Find(int item) {
    Own(FirstRow);
    _game.Get<progress::CommandContext>().CreateEntity().AddGiveOutBingoNftItem(item, 1);
    _game.Wait(0.2);
  }
  // Two of each of the 16 items, 101 to 116.
  static std::vector<bingo::BingoItem> FullCard() {
    std::vector<bingo::BingoItem> items;
    for (int id = 101; id <= 116; ++id) items.push_back({id, 2});
    return items;
  }
  void Open(std::string_view window = ui::WindowNames::BINGO) {
    ui::OpenWindow(_game.Game().Scenes().FindContext("GameContext")->Signals(), window);
    _game.Wait(0.6);
  }
  // Only opens the question. Nothing is sent until ConfirmCraftView.okButton is tapped.
  void Craft(const std::string& button) {
    _game.Tap(button);
    _game.WaitFor("ConfirmCraftView");
    _game.Wait(0.4);
  }
  bool CanPress(const std::string& button) {
    return static_cast<ui::Button*>(_game.Find(button))->IsInteractable();
  }
  std::string Gems() {
    return _game.Get<economy::ICurrencyService>()
        .GetCurrency(economy::ECurrencyType::Game)
        .FractionalCurrencyAmount()
        .Value.ToString();
  }
  // An item without an entity counts as 0, so used up and never found look the same here.
  int Amount(int item) {
    const bingo::BingoNFTEntity* entity = _game.Get<bingo::BingoNFTContext>().GetEntityWithId(item);
    return entity ? entity->Amount().Value : 0;
  }
  ESeasonState State() { return _game.Get<bingo::BingoNFTContext>().BingoSeasonState().Value; }
  int Season() { return _game.Get<bingo::BingoNFTContext>().CurrentSeason().Value; }
  // Counts the ClientVersion calls, which stand for starts of the game. Tests compare it with an
  // earlier value, since each Restart adds to it as well.
  size_t Starts() { return _game.Server().Received(session::calls::ClientVersion).size(); }

  // The game starts `seconds` before the present phase of the season ends.
  void StartBeforeEnd(int seconds) {
    const std::int64_t now = _game.Clock().UnixMilliseconds() + _shift;
    const bingo::BingoSeasonInfo season = server::BingoSeasons().At(now);
    const bool isOver = season.SeasonState == ESeasonState::AfterActivity;
    const std::int64_t end =
        season.LastUpdateTimeMs + (isOver ? season.SeasonStartDelayMs : season.SeasonDurationMs);
    SetServerTime(end - seconds * 1000);
    _game.Restart();
  }
  // Use this rather than the server's SetTime, or _shift goes stale and StartBeforeEnd picks the
  // wrong phase.
  void SetServerTime(std::int64_t time) {
    _game.Server().SetTime(time);
    _shift = time - _game.Clock().UnixMilliseconds();
  }

  // A season to its end and the beginning of the next, while each call fails once.
  void PlayWithFailures(bool isLost) {
    constexpr double InTime = 180;
    Begin(FirstRow);
    StartBeforeEnd(250);
    _game.FailNext(session::calls::GetBingoJackpotPool, isLost);
    Open();
    _game.WaitUntil(
        "the jackpot", [&] { return !_game.Text("bingoJackpotPool").empty(); }, InTime);
    Craft("craftButton");
    _game.FailNext(CraftBingoRecipe, isLost);
    _game.Tap("ConfirmCraftView.okButton");
    _game.Wait(1);
    // The first craft fails, so the button has to come back before the second try.
    _game.WaitUntil(
        "the line", [&] { return CanPress("craftButton"); }, InTime);
    Craft("craftButton");
    _game.Tap("ConfirmCraftView.okButton");
    _game.WaitFor("CongratulationView");

    _game.Wait(100);
    ASSERT_EQ(State(), ESeasonState::InProgress);
    // Set only now, while the season still runs, so that it hits the question asked at the end and
    // not an earlier one.
    _game.FailNext(GetBingoData, isLost);
    _game.WaitUntil(
        "the end", [&] { return State() == ESeasonState::AfterActivity; }, 100 + InTime);
    StartBeforeEnd(5);
    // After the restart, or the start itself would use up the failure.
    _game.FailNext(GetBingoData, isLost);
    _game.WaitUntil(
        "the next season", [&] { return State() == ESeasonState::InProgress; }, 5 + InTime);
  }

  GameDriver _game;
  std::int64_t _shift = 0;
};

TEST_F(BingoPlayTest, ALineIsFilledAndBringsGems) {
  Begin({{101, 1}, {102, 1}, {103, 1}, {104, 1}});
  Open();
  EXPECT_EQ(_game.Text("BingoNftItemView.amountText"), "x1");
  // The row takes two of item 101 and one of each other, so a single 101 leaves it at 1/2.
  EXPECT_EQ(_game.Text("neededText"), "1/2") << "that's why";
  EXPECT_FALSE(CanPress("craftButton"));

  Find(101);
  EXPECT_FALSE(_game.Sees("neededText"));
  EXPECT_EQ(_game.Text("BingoNftItemView.amountText"), "x2");
  EXPECT_TRUE(CanPress("craftButton"));

  Craft("craftButton");
  EXPECT_EQ(_game.Text("ConfirmCraftView.rewardAmountText"), "5");
  // A tap inside the window must leave it open; the one at the corner closes it without a craft.
  _game.TapAt(_game.Place("descriptionText"));
  _game.Wait(0.5);
  EXPECT_TRUE(_game.Sees("ConfirmCraftView"));
  _game.TapAt({20, 20});
  _game.WaitForEnd("ConfirmCraftView");
  EXPECT_TRUE(_game.Server().Received(CraftBingoRecipe).empty()) << "he didn't want it after all";

  Craft("craftButton");
  _game.Tap("ConfirmCraftView.okButton");
  _game.WaitFor("CongratulationView");
  _game.Wait(0.5);
  _game.Picture("reward");
  EXPECT_EQ(_game.Text("CongratulationView.rewardText"), "x5");
  EXPECT_EQ(Gems(), "5");
  for (const bingo::BingoItem& item : FirstRow) EXPECT_EQ(Amount(item.ItemId), 0);
  EXPECT_FALSE(CanPress("craftButton"));

  // What was paid and won must come back from the server, not just from the running game.
  _game.Restart();
  EXPECT_EQ(Gems(), "5");
  EXPECT_EQ(Amount(101), 0);
}

TEST_F(BingoPlayTest, WhoPlaysBingoIsToldADayBeforeTheSeasonEnds) {
  // The reminder is the notification with the id 7.
  const auto isDue = [this] { return _game.Get<engine::Notifications>().Due().contains(7); };
  EXPECT_FALSE(isDue()) << "a newcomer doesn't know what that is";
  _game.Get<engine::SignalBus>().Fire(ui::SignalContentUnlocked{{.Key = ui::EGameContentType::Bingo}});
  ASSERT_TRUE(isDue());
  const std::int64_t now = _game.Clock().UnixMilliseconds();
  const bingo::BingoSeasonInfo season = server::BingoSeasons().At(now);
  // The end of the season less one day. The check allows two minutes, 120'000 ms, to either side.
  const std::int64_t dayBefore = season.LastUpdateTimeMs + season.SeasonDurationMs - server::Call::DayMs;
  EXPECT_NEAR(static_cast<double>(_game.Get<engine::Notifications>().Due().at(7).Time - dayBefore), 0,
              120'000);
}

TEST_F(BingoPlayTest, ACapsuleFillsTheCard) {
  _game.Server().Keep(RegisteredAccount());
  server::HoldingsRecord record;
  record.Lootboxes = {{3, 1}};
  _game.Server().Keep(record);
  _game.Restart();
  _game.Get<lootboxes::ILootboxService>().OpenLootbox(3, lootboxes::ELootboxRarity::Epic);
  _game.WaitFor("AnimationLootboxOpenView");
  // The number of rewards isn't fixed, so it taps on until the button for all of them appears.
  while (!_game.Sees("allRewardsContinueButton")) {
    _game.Tap("AnimationLootboxOpenView.continueButton");
    _game.Wait(0.3);
  }
  _game.Tap("allRewardsContinueButton");
  _game.WaitForEnd("AnimationLootboxOpenView");
  Open();
  _game.Picture("first finds");
  std::map<int, int> found;
  for (int id = 101; id <= 116; ++id) {
    if (Amount(id) > 0) found[id] = Amount(id);
  }
  EXPECT_THAT(found, testing::Not(testing::IsEmpty()));
  // One mark for each kind of item, however many of it were found.
  EXPECT_EQ(_game.FindAll("notificationFrame").size(), found.size()) << "each of them is new";
  _game.Restart();
  for (const auto& [id, amount] : found) EXPECT_EQ(Amount(id), amount) << "the server counts alike";
}

TEST_F(BingoPlayTest, TheFullCardWinsTheJackpot) {
  Begin(FullCard());
  Open();
  _game.Wait(40);
  // The card holds everything, yet the first eight buttons stay off and only the one for the full
  // card can be pressed.
  for (int i = 0; i < 8; ++i) EXPECT_FALSE(CanPress("craftButton#" + std::to_string(i)));
  _game.Picture("full");
  Craft("craftButton#8");
  // It grows all the time.
  const double jackpot = std::stod(_game.Text("ConfirmCraftView.rewardAmountText"));
  // The pool goes on growing between the two readings, hence a tolerance of 1.
  EXPECT_NEAR(jackpot, std::stod(_game.Text("bingoJackpotPool")), 1);
  _game.Tap("ConfirmCraftView.okButton");
  _game.WaitFor("CongratulationView");
  _game.Wait(0.5);
  // The prize is the jackpot and 25 gems. The player had none before, so Gems is the whole reward.
  EXPECT_NEAR(std::stod(Gems()), jackpot + 25, 1) << "with what the card itself brings";
  EXPECT_EQ(_game.Text("CongratulationView.rewardText"), "x" + Gems());
  _game.Tap("CongratulationView.close");
  _game.Wait(0.5);
  _game.Tap("leaderboardButton");
  _game.WaitFor("JackpotWinnersView");
  _game.Wait(0.5);
  _game.Picture("winners");
  EXPECT_EQ(_game.Text("JackpotWinnerItemView.nickName"), "Captain");
}

TEST_F(BingoPlayTest, ACraftWhoseAnswerIsLostCountsOnce) {
  Begin(FirstRow);
  Open();
  Craft("craftButton");
  // The craft reaches the server but its answer is held, and HangUp then drops it. The game must
  // find out that it worked without sending it again: 5 gems, one call.
  _game.Server().Delay(CraftBingoRecipe);
  _game.Tap("ConfirmCraftView.okButton");
  _game.Wait(0.5);
  _game.Server().HangUp();
  _game.WaitFor("CongratulationView");
  _game.Wait(1);
  EXPECT_EQ(Gems(), "5");
  EXPECT_EQ(Amount(101), 0);
  EXPECT_EQ(_game.Server().Received(CraftBingoRecipe).size(), 1u);

  // The question of what is left gets lost, too.
  Begin(FirstRow);
  Open();
  Craft("craftButton");
  _game.Server().Delay(CraftBingoRecipe);
  _game.Server().Lose(GetBingoData);
  _game.Tap("ConfirmCraftView.okButton");
  _game.WaitFor("CongratulationView");
  // The reward is shown before the amounts are known, so the old 2 still stands. A later answer
  // has to bring it to 0 within a minute.
  EXPECT_EQ(Amount(101), 2);
  _game.WaitUntil(
      "what is left", [this] { return Amount(101) == 0; }, 60);
}

TEST_F(BingoPlayTest, ALineIsTakenOnceHoweverOftenItIsTapped) {
  Begin(FirstRow);
  Open();
  // The place is taken before the question opens, so that the second tap lands on the same spot,
  // now with the window in the way.
  const engine::Vector2 button = _game.Place("craftButton");
  _game.TapAt(button);
  _game.Wait(0.15);
  _game.TapAt(button);
  _game.Wait(1);
  ASSERT_TRUE(_game.Sees("ConfirmCraftView")) << "the second tap isn't one beside it";
  _game.Server().Delay(CraftBingoRecipe);
  _game.Tap("ConfirmCraftView.okButton");
  _game.Wait(0.5);
  // The items still show as owned while the answer is out, so the button has to be off for that
  // reason alone.
  EXPECT_FALSE(CanPress("craftButton")) << "the server has the things already";
  _game.Picture("awaited");
  _game.Server().SendDelayed();
  _game.WaitFor("CongratulationView");
}

TEST_F(BingoPlayTest, FindsCountOnceThoughAllAmountsComeWithThem) {
  server::HoldingsRecord record;
  // Two capsules, one for each round of the loop below.
  record.Lootboxes = {{4, 2}};
  _game.Server().Keep(record);
  _game.Restart();
  // Put on the server after the restart, so the first answer with all amounts differs widely from
  // what the game has.
  record.BingoItems = FullCard();  // The game hasn't heard of these yet.
  _game.Server().Keep(record);
  for (const bool isDataFirst : {true, false}) {
    SCOPED_TRACE(isDataFirst);
    // The calls go out without a wait between them, so the capsule's finds and the full amounts
    // arrive together, in both orders. Adding the finds to amounts that already include them would
    // count them twice.
    for (int i = 0; i < 2 && isDataFirst; ++i) _game.Get<net::IWebSockets>().GetBingoData();
    _game.Get<net::IWebSockets>().OpenLootbox(4);
    if (!isDataFirst) _game.Get<net::IWebSockets>().GetBingoData();
    _game.Wait(1);
    for (const bingo::BingoItem& item : _game.Server().Kept<server::HoldingsRecord>().BingoItems) {
      EXPECT_EQ(Amount(item.ItemId), item.Amount) << item.ItemId;
    }
  }
}

TEST_F(BingoPlayTest, WhatIsGoneIsntNew) {
  Begin(FirstRow);
  int badge = 0;
  _game.On<home::SignalNotificationImage>([&](const home::SignalNotificationImage& signal) {
    if (signal.Place == home::NotificationImagePlace::Bingo) badge = signal.Count;
  });
  // Four kinds were new. With three of them gone, the badge must fall to 1 instead of keeping the
  // old count.
  Own({{101, 1}});  // The rest was used up on another device.
  _game.Get<net::IWebSockets>().GetBingoData();
  _game.Wait(0.2);
  EXPECT_EQ(badge, 1);
}

TEST_F(BingoPlayTest, ASeasonThatIsClosedForAWhileKeepsItsRecipes) {
  Begin(FirstRow);
  bingo::BingoDataValue data;
  data.BingoSeasonInfo = server::BingoSeasons().At(_game.Clock().UnixMilliseconds());
  // Only the state differs from the true season, so losing the nine recipes could come from
  // nothing but the closing.
  data.BingoSeasonInfo.SeasonState = ESeasonState::Closed;
  data.BingoItems = FirstRow;
  _game.Server().Reply(GetBingoData, data);
  _game.Get<net::IWebSockets>().GetBingoData();
  _game.Wait(0.2);
  EXPECT_EQ(State(), ESeasonState::Closed);
  EXPECT_EQ(_game.Get<bingo::BingoNFTRecipeContext>().Count(), 9);
}

TEST_F(BingoPlayTest, ARefusedCraftBringsTheTrueAmounts) {
  Begin(FirstRow);
  Open();
  // The game still shows the full row and lets the craft be confirmed, while the server has too
  // little for it.
  Own({{101, 1}});
  Craft("craftButton");
  _game.Allow("lobby_craftBingoRecipe");
  _game.Tap("ConfirmCraftView.okButton");
  _game.Wait(1);
  EXPECT_EQ(Gems(), "0");
  // The refusal makes the game take over the server's amounts: one 101 left and no 104, so the
  // button goes off.
  EXPECT_EQ(Amount(101), 1);
  EXPECT_EQ(Amount(104), 0);
  EXPECT_FALSE(CanPress("craftButton"));
}

TEST_F(BingoPlayTest, TheNextSeasonComesByItself) {
  Begin(FirstRow);
  StartBeforeEnd(3605);
  Open();
  EXPECT_EQ(_game.Text("bingoTimer"), "1h");
  // 3605 - 3551 leaves 54 seconds, less the time that Open took, so the timer shows seconds. The
  // 60 after that go past the end.
  _game.Wait(3610 - 59);
  EXPECT_THAT(_game.Text("bingoTimer"), testing::EndsWith("s"));
  const size_t starts = Starts();
  _game.Wait(60);
  EXPECT_EQ(State(), ESeasonState::AfterActivity);
  _game.Picture("pause");
  // A few seconds into a pause of one day: 23 hours and 59 minutes are left.
  EXPECT_THAT(_game.Text("bingoClosedText"), testing::HasSubstr("00:23:59:"));
  EXPECT_EQ(Starts(), starts) << "nobody is torn from the game when a season ends";

  // Five seconds before the pause ends. This restarts the game itself, which is the first of the
  // two starts counted below.
  StartBeforeEnd(5);
  EXPECT_EQ(Season(), 1);
  auto& tutorials = _game.Get<tutorial::TutorialContext>();
  // The season is due during the next 20 seconds, but the restart for it has to wait for the
  // tutorial, and then for the events window to close.
  tutorials.IsTutorialActive(true);
  _game.Wait(20);
  EXPECT_EQ(Starts(), starts + 1) << "a tutorial is finished first";
  Open(ui::WindowNames::EVENTS);
  tutorials.IsTutorialActive(false);
  _game.Wait(1);
  EXPECT_EQ(Starts(), starts + 1) << "and what he does elsewhere";
  ui::BackWindow(_game.Get<engine::SignalBus>());
  _game.WaitUntil("the next season", [this] { return Season() == 2; });
  EXPECT_EQ(State(), ESeasonState::InProgress);
  EXPECT_EQ(Starts(), starts + 2) << "once by us, and once for the season";
  // Time enough for a second restart, which must not come.
  _game.Wait(70);
  EXPECT_EQ(Starts(), starts + 2);
  EXPECT_EQ(Amount(101), 2) << "what was collected stays";
}

TEST_F(BingoPlayTest, TheHubShowsThatALineIsReadyAndOpensTheCard) {
  Begin(FirstRow);
  _game.Get<engine::SignalBus>().Fire(ui::SignalContentUnlocked{{.Key = ui::EGameContentType::Bingo}});
  Open(ui::WindowNames::EVENTS);
  const auto color = [this] {
    // The panel at index 2 is taken for bingo's, so a new order of the events would break this.
    return _game.Get<events::EventsView>().EventsCollectionView[2].EventPanel.Color();
  };
  const engine::Color ready = _game.Get<events::EventsStyleDatabase>()
                                  .GetStyleByType(events::EEventStyleButton::NotificationState)
                                  .ButtonCollor;
  EXPECT_EQ(color(), ready);
  _game.Picture("hub");
  _game.Tap("Bingo");
  _game.WaitFor("BingoView");
  _game.Wait(0.5);
  _game.Tap("BingoView.closeButton");
  _game.WaitFor("EventsView");
  EXPECT_EQ(color(), ready) << "the line still waits";
}

TEST_F(BingoPlayTest, ALateServerCausesOneRestartOnly) {
  StartBeforeEnd(2);
  // Two seconds to the end and four to wait: the season is over, and the next StartBeforeEnd aims
  // at the end of the pause.
  _game.Wait(4);
  StartBeforeEnd(5);
  const size_t starts = Starts();
  const auto synchronized = [&] { return _game.Server().Received(session::calls::GetServerTime).size(); };
  const size_t before = synchronized();
  // Waits until the new start has asked for the time as well, so that the change below comes after
  // the game has set its clock.
  _game.WaitUntil("a restart", [&] { return Starts() > starts && synchronized() > before; });
  // The server falls back a minute into the pause, while the game already believes the new season
  // has begun. It must wait for the server instead of restarting again and again.
  SetServerTime(_game.Clock().UnixMilliseconds() + _shift - 60'000);
  _game.WaitFor("HomeView");
  EXPECT_EQ(State(), ESeasonState::AfterActivity);
  _game.Wait(100);
  EXPECT_EQ(State(), ESeasonState::InProgress);
  EXPECT_EQ(Season(), 2);
  EXPECT_EQ(Starts(), starts + 1);
  Open();
  EXPECT_EQ(_game.Text("theme"), "Cats in Space");
}

TEST_F(BingoPlayTest, WithoutAnAnswerAtTheStartTheSeasonOpensLater) {
  _game.Allow("lobby_getBingoData");
  _game.Server().Refuse(GetBingoData, net::ErrorCode::UnknownError);
  _game.Restart();
  Open();
  EXPECT_EQ(State(), ESeasonState::Closed);
  EXPECT_EQ(_game.Text("bingoClosedText"), "Coming soon");
  const size_t starts = Starts();
  // The game asks again by itself within 31 seconds, and the season opens without a restart.
  _game.Wait(31);
  EXPECT_EQ(State(), ESeasonState::InProgress);
  EXPECT_EQ(_game.FindAll("BingoNftItemView").size(), 16u);
  EXPECT_EQ(Starts(), starts);
}

TEST_F(BingoPlayTest, ASeasonGoesOnThoughTheServerRefusesEachCallOnce) { PlayWithFailures(false); }
TEST_F(BingoPlayTest, ASeasonGoesOnThoughEachCallGetsLostOnce) { PlayWithFailures(true); }

TEST_F(BingoPlayTest, ASeasonThatTheGameDoesntKnowStaysClosed) {
  bingo::BingoDataValue data;
  // Season 99 runs for an hour, 3'600'000 ms, and the server says it is in progress; the game
  // still has to show it as closed.
  data.BingoSeasonInfo = {99, ESeasonState::InProgress, _game.Clock().UnixMilliseconds(), 3600000, 0};
  _game.Server().Reply(GetBingoData, data);
  _game.Restart();
  // Each scripted reply serves one question: the first goes to the restart, this one to the next
  // try. The try after that gets the true season.
  _game.Server().Reply(GetBingoData, data);
  Open();
  _game.Wait(31);
  EXPECT_EQ(_game.Text("bingoClosedText"), "Coming soon");
  _game.Wait(31);
  EXPECT_EQ(State(), ESeasonState::InProgress);
  EXPECT_EQ(_game.FindAll("BingoNftItemView").size(), 16u);
}

TEST_F(BingoPlayTest, LooksGoodOnEveryPhone) {
  std::vector<bingo::BingoItem> items = FirstRow;
  // Adds a two-digit amount, and two ids outside the 101 to 116 of FullCard.
  for (const auto& [id, amount] : {std::pair(106, 1), {108, 1}, {111, 12}, {201, 3}, {211, 1}}) {
    items.push_back({id, amount});
  }
  Begin(items);
  Open();
  OnEveryPhone(_game, [&](const std::string& phone) {
    LookAt(_game, "BingoView", phone);
    _game.Tap("craftButton");
    LookAt(_game, "ConfirmCraftView", phone);
    // Closes the question without a craft, so the row stays complete for the next phone. Each
    // window below is closed for the same reason: a pass has to end where it began, on the card.
    _game.TapAt({20, 20});
    _game.Wait(0.4);
    _game.Tap("inventoryButton");
    LookAt(_game, "BingoNftInventoryView", phone);
    _game.Tap("BingoNftItemView.itemButton");
    LookAt(_game, "BingoNftDetailView", phone);
    _game.Tap("BingoNftDetailView.closeButton");
    _game.Tap("BingoNftInventoryView.close");
    _game.Tap("bingoInfoButton");
    LookAt(_game, "BingoInfoView", phone);
    _game.Tap("BingoInfoView.closeButton");
    Open(ui::WindowNames::BINGO_SEASON_START);
    LookAt(_game, "BingoSeasonStartView", phone);
    _game.Tap("BingoSeasonStartView.closeButton");
    _game.Wait(0.5);
  });
}

}  // namespace
