/*
 * Plays the coach on the home screen: he is chosen, set to work for 10 minutes at one and a half
 * times the income, and then rests for 20. The constructor puts a cat on the track and notes its
 * income without a coach, against which Income() measures later. Tests choose him through the
 * selection view, start him with the activation button and let time pass by waiting, by moving the
 * clock or by restarting. The state is then read from button, timer, income and card entities. The
 * last two tests look at the layout on every phone.
 */
#include <gmock/gmock.h>

#include "core/IDataService.h"
#include "features/cards/CardContext.h"
#include "features/cards/CardDatabases.h"
#include "features/cards/ICardService.h"
#include "features/content_unlocking/inside/GameContentDatabase.h"
#include "features/economy/IBonusCatService.h"
#include "features/economy/ICurrencyService.h"
#include "features/profile/PlayerProfileContext.h"
#include "features/progress/CommandContext.h"
#include "tests/EveryPhone.h"

namespace {

// A player who has his first coach, and a cat on the track.
class CoachPlayTest : public testing::Test {
 protected:
  CoachPlayTest() {
    // By reference, so the flags change in the database itself, and before the jump to level 5
    // below.
    for (auto& content : _game.Get<content_unlocking::GameContentDatabase>().Contents) {
      content.UnlockedShow = false;
    }
    _game.Get<profile::PlayerProfileContext>()
        .ReplaceMaxUnitLevel(11)
        .ReplacePlayerExperience(120)
        .ReplacePlayerLevel(5);
    _game.Get<economy::ICurrencyService>().SetCurrency(economy::ECurrencyType::Soft, 1'000'000'000'000);
    _game.Wait(0.2);
    _game.Tap("FastBuyButtonView");
    _game.Wait(0.5);
    _game.Drag("HangarItemView", "CurveTrackView.runway");
    _game.Wait(0.5);
    // Read once the cat is on the track and before a coach is chosen. Without a cat there would be
    // no income, and Income() would divide by zero.
    _usual = _game.Get<economy::IBonusCatService>().GetIncomePerSec();
  }

  // In percent of that without a coach.
  int Income() {
    // Adding half the divisor rounds to the nearest percent instead of cutting off. With a usual
    // income of 200 and 299 now, (29900 + 100) / 200 gives 150, where 29900 / 200 would give 149.
    return ((_game.Get<economy::IBonusCatService>().GetIncomePerSec() * 100 + _usual / 2) / _usual).To<int>();
  }
  // Of his button: green at work, grey at rest, blue when he is free.
  std::string Kind() {
    // In the first test the ready coach has "calm", the working one "buy" and the resting one
    // "off".
    return _game.Find("clickCoachButton")->Item()->property("kind").toString().toStdString();
  }
  std::string Timer() { return _game.Text("CoachPlatformView.timer"); }
  void OpenSelection() {
    _game.Tap("clickCoachButton");
    _game.WaitFor("CoachSelectionView");
    _game.Wait(0.6);
    _game.Picture("selection");  // which also lays it out
  }
  void Close() {
    _game.Tap("CoachSelectionView.closeButton");
    _game.WaitForEnd("CoachSelectionView");
    _game.Wait(0.6);
  }
  void Choose() {
    OpenSelection();
    // Takes the coach whom the view offers first, which is 1 in these tests, even when the player
    // has others.
    _game.Tap("assignButton");
    _game.Wait(0.2);
    Close();
  }
  void GiveCoach(int id) {
    // A single point of experience is enough to make the coach one of the player's.
    _game.Get<cards::ICardService>().AddCardExperience(id, 1);
    _game.Wait(0.2);
  }

  GameDriver _game;
  core::BigInteger _usual;
};

TEST_F(CoachPlayTest, ACoachWorksThenRestsThenIsReadyAgain) {
  EXPECT_FALSE(_game.Sees("activationButton"));
  Choose();
  _game.Picture("ready");
  EXPECT_EQ(Kind(), "calm");
  _game.Tap("activationButton");
  _game.Wait(0.1);
  EXPECT_EQ(Timer(), "10m 00s");
  EXPECT_EQ(Income(), 150);
  EXPECT_FALSE(_game.Sees("activationButton"));
  _game.Wait(60);
  _game.Picture("at work");
  EXPECT_EQ(Kind(), "buy");
  // 0.1 + 60 + 538 is just under the 600 seconds of work, so the bonus must still be there. The
  // next 5 seconds cross the end, and about 3 of the 1200 seconds of rest are gone: 19m 5x.
  _game.Wait(538);
  EXPECT_EQ(Income(), 150);
  _game.Wait(5);
  EXPECT_EQ(Income(), 100);
  EXPECT_THAT(Timer(), testing::StartsWith("19m 5"));
  _game.Picture("at rest");
  EXPECT_EQ(Kind(), "off");
  _game.Wait(1205);
  EXPECT_FALSE(_game.Sees("CoachPlatformView.timer"));
  _game.Tap("activationButton");
  _game.Wait(0.1);
  EXPECT_EQ(Income(), 150);
}

TEST_F(CoachPlayTest, WorkAndRestGoOnWhileTheGameIsClosed) {
  Choose();
  _game.Tap("activationButton");
  _game.Wait(100);
  _game.Restart();
  // 600 - 100 leaves 500 seconds, that is 8m 20s, less what the restart takes.
  EXPECT_THAT(Timer(), testing::StartsWith("08m"));
  EXPECT_EQ(Income(), 150) << "counted once";
  // Kept as a plain number, to be compared after the next restart.
  const std::int64_t end = _game.Get<cards::CardContext>().SelectedEntity()->Timer().Seconds;

  _game.Wait(200);
  // 100 + 200 + 600 makes 900 seconds since the start, 300 past the end of work. Of the 1200
  // seconds of rest about 900 remain, so the timer stands near 15m.
  _game.Clock().Advance(600);
  _game.Restart();
  _game.Wait(0.2);
  EXPECT_THAT(Timer(), testing::AnyOf(testing::StartsWith("15m 0"), testing::StartsWith("14m 5")));
  // Rest counts from the moment work ended, not from when the game was opened again.
  EXPECT_EQ(_game.Get<cards::CardContext>().SelectedEntity()->Timer().Seconds, end + 1200);
  EXPECT_EQ(Income(), 100);
}

TEST_F(CoachPlayTest, AWorkingCoachIsOnlySentHomeWithTheLastWord) {
  GiveCoach(2);
  Choose();
  _game.Tap("activationButton");
  _game.Wait(0.2);
  auto& coaches = _game.Get<cards::CardContext>();
  OpenSelection();
  _game.Tap("assignButton");
  _game.Wait(0.6);
  _game.Picture("question");
  ExpectReadable(*_game.Find("CoachSelectionView")->Item());
  _game.Tap("cancelButton");
  _game.Wait(0.6);
  // The question alone changes nothing: until it is accepted, coach 1 stays chosen and at work.
  EXPECT_EQ(coaches.SelectedEntity()->Id().Value, 1);
  EXPECT_TRUE(coaches.SelectedEntity()->IsActive());

  _game.Tap("assignButton");
  _game.Wait(0.6);
  _game.Tap("acceptButton");
  _game.Wait(0.6);
  EXPECT_EQ(coaches.SelectedEntity()->Id().Value, 2);
  EXPECT_TRUE(coaches.GetEntityWithId(1)->IsCooldown()) << "at once, for the whole time";
  // Coach 2 was never started, so he leaves without a question.
  _game.Tap("unassignButton");
  _game.Wait(0.2);
  EXPECT_FALSE(coaches.SelectedEntity());
  Close();
  EXPECT_FALSE(_game.Sees("activationButton"));
  _game.Picture("nobody");
}

TEST_F(CoachPlayTest, TheCardOfAnotherCoachAsksTheSame) {
  GiveCoach(2);
  Choose();
  _game.Tap("activationButton");
  _game.Wait(0.2);
  auto& coaches = _game.Get<cards::CardContext>();
  _game.Get<cards::ICardService>().ShowCardDetails(2);
  _game.WaitFor("CardInfoView");
  // The check before each answer counts twice: in the second round it also shows that "no" left
  // coach 1 at work.
  for (const char* answer : {"noButton", "yesButton"}) {
    _game.Wait(0.5);
    _game.Tap("CardInfoView.equipButton");
    _game.Wait(0.5);
    EXPECT_TRUE(coaches.GetEntityWithId(1)->IsActive());
    _game.Tap("ConfirmView." + std::string(answer));
  }
  _game.Wait(0.5);
  EXPECT_EQ(coaches.SelectedEntity()->Id().Value, 2);
  EXPECT_TRUE(_game.Sees("CardInfoView.selected"));
}

TEST_F(CoachPlayTest, ALevelThatComesWithTheEndOfHisWorkDoesntProlongIt) {
  Choose();
  _game.Tap("activationButton");
  _game.Wait(1);
  EXPECT_EQ(Income(), 150);
  _game.Get<cards::ICardService>().UnselectCoach();
  // No wait between this and the line above, so the game meets both at once. The new level must
  // not bring back the bonus that has just ended.
  _game.Get<progress::CommandContext>().CreateEntity().AddLevelUpCard(1);
  _game.Wait(0.5);
  EXPECT_EQ(_game.Get<cards::CardContext>().GetEntityWithId(1)->Level().Value, 2);
  EXPECT_EQ(Income(), 100);
}

TEST_F(CoachPlayTest, AChoiceIsKeptWhateverHappensToTheGame) {
  Choose();
  _game.Get<core::IDataService>().SaveTwice();  // returns when all is written
  _game.Kill();
  const cards::CardEntity* coach = _game.Get<cards::CardContext>().SelectedEntity();
  // ASSERT rather than EXPECT: the next line would follow a null pointer if the choice were lost.
  ASSERT_TRUE(coach);
  EXPECT_EQ(coach->Id().Value, 1);
}

TEST_F(CoachPlayTest, CoachesAreToldApartOnEveryScreen) {
  // Eleven more coaches join the first, so the view has twelve to tell apart.
  for (int id = 2; id <= 12; ++id) _game.Get<cards::ICardService>().AddCardExperience(id, 1);
  _game.Wait(0.3);
  Choose();
  OpenSelection();
  OnEveryPhone(_game, [this](const std::string& phone) { LookAt(_game, "CoachSelectionView", phone); });
}

TEST_F(CoachPlayTest, TimesAndAmountsFitOnEveryPhonesHomeScreen) {
  Choose();
  _game.Tap("activationButton");
  _game.Tap("speedBonusButton");
  _game.Wait(0.5);
  _game.Tap("SpeedBoostView.freeButton");
  _game.Wait(0.5);
  _game.Tap("SpeedBoostView.close");
  _game.Get<economy::ICurrencyService>()
      .GetCurrency(economy::ECurrencyType::Game)
      .ReplaceFractionalCurrencyAmount(*engine::Decimal::Parse("1234567.89"));
  // Written straight into the texts to get long values without playing up to them. The cast is
  // unchecked, so both names must belong to a ui::Text.
  static_cast<ui::Text*>(_game.Find("playerLevel"))->Set("50");
  static_cast<ui::Text*>(_game.Find("levelPercentage"))->Set("100%");
  OnEveryPhone(_game, [this](const std::string& phone) {
    // Set anew for each phone, as the cat goes on earning and the amount would differ from picture
    // to picture.
    _game.Get<economy::ICurrencyService>().SetCurrency(economy::ECurrencyType::Soft, 999'999'000'000);
    _game.Wait(0.6);
    _game.Picture(phone);
    // Not what a lap brings: it is seen while it still grows.
    for (const char* view : {"HomeView", "AllCurrenciesScoreView", "GameplayHudView"}) {
      ExpectReadable(*_game.Find(view)->Item());
    }
    const ui::Node& boost = *_game.Find("speedBonusText");
    const ui::Node& tabs = *_game.Find("hudTabsCollection");
    // Positions are centres and Y grows downwards, so this is the lower edge of the boost text
    // against the upper edge of the tabs. A text at 700 with height 40 ends at 720 and clears tabs
    // at 780 with height 100, which begin at 730; touching is allowed.
    EXPECT_LE(boost.ScreenPosition().Y + boost.ScreenSize().Y / 2,
              tabs.ScreenPosition().Y - tabs.ScreenSize().Y / 2);
  });
}

}  // namespace
