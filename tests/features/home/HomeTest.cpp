/*
 * Tests the home screen: its tabs, badges, track, balances and layout at many window sizes.
 * HomeTest builds the game scene in a context of its own, without the usual start, so a test
 * decides which windows exist and what is unlocked; the FirstScreenTest cases run the game as a
 * new player meets it. State is set through contexts, services and signals, and then read from the
 * nodes on screen. Start or StartWithAllWindows has to come first in each HomeTest, because the
 * helpers work on the scope that it finds.
 */
#include <gtest/gtest.h>

#include <QCoreApplication>

#include "app/GameScene.h"
#include "core/ISettingsService.h"
#include "engine/EnumNames.h"
#include "features/board/BoardListeners.h"
#include "features/board/GameContext.h"
#include "features/economy/ICurrencyService.h"
#include "features/economy/ParameterContext.h"
#include "features/economy/WorkingUnitContext.h"
#include "features/home/HomeSignals.h"
#include "features/home/view/GameplayHudController.h"
#include "features/offers/view/OfferButtons.h"
#include "features/profile/ProfileSignals.h"
#include "features/streak/StreakSignals.h"
#include "tests/GameDriver.h"
#include "tests/ui/Readable.h"
#include "ui/GameContent.h"
#include "ui/UiBindings.h"
#include "ui/WindowNames.h"
#include "ui/localization/ILocalization.h"
#include "ui/theme/Theme.h"

namespace {

// Of a feature that isn't built yet: nothing but the tab bar.
template <const std::string_view& WindowName>
class EmptyWindow : public ui::WindowBase {
 public:
  std::string_view Name() const override { return WindowName; }
  void AddControllers() override { AddController<home::GameplayHudController>(); }
};

template <const std::string_view&... Names>
void BindEmptyWindows(engine::Scope& scope) {
  (ui::BindWindow<EmptyWindow<Names>>(scope), ...);
}

// The game scene without its start.
class HomeTest : public testing::Test {
 protected:
  void Start(void (*bindMore)(engine::Scope&) = nullptr) {
    engine::Scenes& scenes = _game.Game().Scenes();
    scenes.Declare("Test", "TestContext", [this, bindMore](engine::Scope& scope, ui::Node& root) {
      // Bound before the scene is installed, so that the extra windows are known when the scene is
      // built.
      if (bindMore) bindMore(scope);
      app::InstallGameScene(scope, root, _game.Contexts());
    });
    // The context runs from the callback, once the scene is loaded. The wait lets that happen
    // before FindContext looks for it.
    scenes.Load("Test", engine::ESceneMode::Single, [&scenes] { scenes.RunContext("TestContext"); });
    _game.Wait(0.1);
    _scope = scenes.FindContext("TestContext");
    _scope->Get<board::GameContext>().IsActive(true);
    _game.Wait(0.1);
  }
  // With everything that is still to come.
  void StartWithAllWindows() {
    using namespace ui::WindowNames;
    streak::StreakInfoValue streak;
    streak.updateDate = 4'000'000'000'000;
    streak.streak = 365;
    streak.incomeBonus = "0";
    // Sent on the project's bus, as the scene and its own bus don't exist before Start. The streak
    // makes its sidebar item appear, which the layout tests need.
    _game.Game().Project().Signals().Fire(streak::SignalGetStreakInfo{streak});
    Start(BindEmptyWindows<CAREER, AUTHORIZATION_OFFER, FORTUNE_WHEEL, BINGO, CARDS_LIST, IN_APP,
                           COACH_SELECTION, SPEED_BOOST, QUESTS, TOURNAMENT, WITHDRAWAL>);
  }

  engine::SignalBus& Bus() { return _scope->Signals(); }
  std::string_view Current() { return _scope->Get<ui::IWindowState>().CurrentWindowName(); }
  void Unlock(ui::EGameContentType content) { Bus().Fire(ui::SignalContentUnlocked{{.Key = content}}); }
  void Drag(bool isDragging) {
    for (auto* listener : _scope->All<board::IGameUnitDraggingListener>()) listener->OnDragging(isDragging);
    _game.Wait(0.1);
  }
  // The label is found by its text, and the toggle is its parent's first child. The cast isn't
  // checked, so a tab view with another order of children needs a change here. A tab that isn't
  // found counts as not selected.
  bool IsSelected(const std::string& tab) {
    const ui::Node* text = _game.Find(tab);
    return text && static_cast<ui::Toggle*>(text->Parent()->Children()[0])->IsOn();
  }
  // A cat on the track, which is on no hangar.
  economy::WorkingUnitEntity& SendCat(int level, const char* speed, const char* profit) {
    economy::UnitParameters own;
    // One set of parameters serves as default and current values. Speed is in laps a second and
    // profit in coins a lap; both are text to keep their decimals exact.
    own.Speed.add = core::BigDecimal::Parse(speed);
    own.Profit.add = core::BigDecimal::Parse(profit);
    return _game.Get<economy::WorkingUnitContext>()
        .CreateEntity()
        .AddUnitUid(core::Uid(1000 + ++_cats))
        .AddUnitId(level)
        .AddUnitLevel(level)
        .AddProgress(0)
        .AddDefaultUnitParameters(own)
        .AddCurrentUnitParameters(own, own.Speed.Value().ToFloat());
  }

  GameDriver _game{GameDriver::Waiting};
  // Null until Start has run.
  engine::Scope* _scope = nullptr;
  int _cats = 0;
};

TEST_F(HomeTest, BeginsWithItsOwnTabAndNothingThatLeadsNowhere) {
  Start();
  EXPECT_EQ(Current(), "Home");
  EXPECT_TRUE(IsSelected("Home"));
  EXPECT_EQ(_game.FindAll("HudTabView").size(), 6u);
  // Start alone binds no window for bingo, so the request must leave the player where he is.
  Bus().Fire(home::SignalOpenTab{home::EHudTab::Bingo});
  EXPECT_EQ(Current(), "Home");
  _game.Picture("first");
}

TEST_F(HomeTest, ALockedTabOpensNothingUntilThePlayerHasComeFarEnough) {
  StartWithAllWindows();
  _game.Tap("Quests");
  EXPECT_EQ(Current(), "Home");
  EXPECT_TRUE(IsSelected("Home"));
  EXPECT_FALSE(IsSelected("Quests"));

  Unlock(ui::EGameContentType::Quests);
  _game.Tap("Quests");
  EXPECT_EQ(Current(), "QuestsWindow");
  EXPECT_TRUE(IsSelected("Quests"));
  EXPECT_FALSE(IsSelected("Home"));
}

TEST_F(HomeTest, MoneyIsForThoseWhoAreLoggedIn) {
  StartWithAllWindows();
  Unlock(ui::EGameContentType::Withdrawal);
  _game.Tap("Wallet");
  EXPECT_EQ(Current(), "AuthorizationOffer");
  // The offer to log in belongs to no tab, so the selection stays where it was until the wallet
  // itself opens.
  EXPECT_TRUE(IsSelected("Home"));
  _game.Get<profile::PlayerProfileContext>().IsAuthorized(true);
  _game.Tap("Wallet");
  EXPECT_EQ(Current(), "Withdrawal");
  EXPECT_TRUE(IsSelected("Wallet"));
}

TEST_F(HomeTest, MakesRoomForADraggedCat) {
  Start();
  Drag(true);
  EXPECT_FALSE(_game.Sees("GameplayHudView"));
  EXPECT_TRUE(_game.Sees("trashbin"));
  _game.Picture("dragging");
  Drag(false);
  EXPECT_TRUE(_game.Sees("GameplayHudView"));
  EXPECT_FALSE(_game.Sees("trashbin"));
}

// Whoever sends a cat off there must not lose it.
TEST_F(HomeTest, TheBinStaysClearOfTheRoad) {
  Start();
  Drag(true);
  for (const auto& [width, height] : {std::pair(320, 568), {360, 640}, {412, 915}, {900, 400}}) {
    _game.Game().Stage().Window().resize(width, height);
    QCoreApplication::processEvents();
    _game.Wait(0.1);
    _game.Picture(std::to_string(width));
    const ui::Node& road = *_game.Find("CurveTrackView.runway");
    const ui::Node& bin = *_game.Find("trashbin");
    // Positions are middles, so half the height leads to an edge: the bin's top must lie at least
    // 20 below the lower edge of the road.
    EXPECT_GE(bin.ScreenPosition().Y - bin.ScreenSize().Y / 2,
              road.ScreenPosition().Y + road.ScreenSize().Y / 2 + 20)
        << width << " x " << height;
  }
}

TEST_F(HomeTest, TheHomeTabCountsWhatIsNewWhileThePlayerIsElsewhere) {
  StartWithAllWindows();
  using home::NotificationImagePlace;
  const auto tell = [this](NotificationImagePlace place, int count) {
    Bus().Fire(home::SignalNotificationImage{place, count});
  };
  const auto badge = [this]() -> std::string {
    // Returns at the first badge found, or an empty text when there is none.
    for (ui::Node* tab : _game.FindAll("HudTabView.notification"))
      return static_cast<ui::Text*>(tab)->Value();
    return "";
  };
  _game.Tap("Quests");  // which are locked
  tell(NotificationImagePlace::UnitShop, 2);
  _game.Wait(0.1);
  EXPECT_EQ(_game.Text("unitShopNotification"), "2");
  EXPECT_EQ(badge(), "") << "the player sees it anyway";
  _game.Tap("Shop");
  tell(NotificationImagePlace::Card, 3);
  _game.Wait(0.1);
  // The 2 from the unit shop, told while the player was at home, and the 3 from the cards add up.
  // Going home clears the badge.
  EXPECT_EQ(badge(), "5");
  _game.Tap("Home");
  EXPECT_EQ(badge(), "");
}

TEST_F(HomeTest, ALapBringsCoinsThatEveryoneSees) {
  Start();
  auto& parameters = _game.Get<economy::ParameterContext>();
  // The sums below count on laps that bring the plain profit, so critical earnings must not change
  // them.
  parameters.GetEntityWithType(economy::EParameterType::TrackEarningCritChance)->ReplaceMultiplier(1);
  auto& coins = _scope->Get<economy::ICurrencyService>().GetCurrency(economy::ECurrencyType::Soft);
  const core::BigInteger before = coins.CurrencyAmount().Value;
  SendCat(7, "0.5", "7.9");
  _game.Wait(0.1);
  EXPECT_EQ(_game.Text("countPlaces").substr(0, 2), "1/");
  // Half a lap a second at 7.9 coins makes 3.95, and the fraction is dropped.
  EXPECT_EQ(_game.Text("coinIncomeText"), "3");
  // One second has passed since the cat was sent, which at 0.5 laps a second is half a lap.
  _game.Wait(0.9);
  const engine::Vector2 halfWay = _game.Place("TrackUnitItemView.image");
  EXPECT_LT(halfWay.Y, 140) << "runs along the far side";
  EXPECT_FALSE(_game.Sees("CoinsGainFxView.value"));
  _game.Wait(1.1);
  // The lap ends after 2 seconds, and 2.1 have passed. Of the 7.9 coins whole ones are paid: 7.
  EXPECT_EQ(coins.CurrencyAmount().Value - before, 7);
  EXPECT_EQ(_game.Text("CoinsGainFxView.value"), "7");
  _game.Picture("coins");
  _game.Wait(8);
  // After 10.1 seconds five laps are done: 5 times 7 coins.
  EXPECT_EQ(coins.CurrencyAmount().Value - before, 35);
  EXPECT_LE(_game.FindAll("CoinsGainFxView.value").size(), 1u);
}

TEST_F(HomeTest, BehindAFullWindowTheTrackStandsStill) {
  StartWithAllWindows();
  SendCat(7, "0.5", "7.9");
  _game.Wait(0.3);
  const ui::Node* cat = _game.Find("TrackUnitItemView.image");
  ASSERT_TRUE(cat);
  ui::OpenWindow(Bus(), ui::WindowNames::QUESTS);
  _game.Wait(0.5);
  const engine::Vector2 place = cat->ScreenPosition();
  // With a lap every 2 seconds, laps end at 2 and at 4 seconds, both behind the window. Their
  // coins must not fly up once the track is seen again.
  _game.Wait(3.5);
  EXPECT_EQ(cat->ScreenPosition(), place) << "each step would draw the same picture again";
  ui::BackWindow(Bus());
  _game.Wait(0.02);
  EXPECT_NE(cat->ScreenPosition(), place);
  EXPECT_FALSE(_game.Sees("CoinsGainFxView.value")) << "of a lap that nobody has seen";
}

TEST_F(HomeTest, TheAmountsOfAFullTrackCanBeRead) {
  Start();
  // Speeds from 0.30 to 0.49 let the cats reach the end at different moments, with amounts often
  // close together.
  for (int cat = 0; cat < 20; ++cat) SendCat(20, ("0." + std::to_string(30 + cat)).c_str(), "123456789");
  for (int moment = 0; moment < 40; ++moment) {
    _game.Wait(0.11);
    const std::vector<ui::Node*> amounts = _game.FindAll("CoinsGainFxView.value");
    // Neighbours in the list are compared, so a moment with fewer than two amounts passes without
    // a check.
    for (size_t i = 1; i < amounts.size(); ++i) {
      const double apart = std::abs(amounts[i]->ScreenPosition().Y - amounts[i - 1]->ScreenPosition().Y);
      EXPECT_GE(apart, 24);
    }
  }
  _game.Picture("coins");
}

TEST_F(HomeTest, BalancesRunUpToTheirNewValues) {
  Start();
  auto& currencies = _scope->Get<economy::ICurrencyService>();
  // A million is where the short form begins. Digits are cut off and not rounded: 12,345,678
  // becomes 12,345K.
  for (const auto& [amount, text] : {std::pair("999999", "999,999"),
                                     {"1000000", "1,000K"},
                                     {"12345678", "12,345K"},
                                     {"1000000000000000000000", "1,000aa"}}) {
    currencies.SetCurrency(economy::ECurrencyType::Soft, *core::BigInteger::Parse(amount));
    _game.Wait(0.6);
    EXPECT_EQ(_game.Text("softCurrency"), text);
  }
  currencies.SetCurrency(economy::ECurrencyType::Soft, *core::BigInteger::Parse("2000000000000000000000"));
  _game.Wait(0.1);
  // A tenth of a second brings a fifth of the way from 1,000aa to 2,000aa, so a run takes about
  // half a second, and the 0.6 above is enough to finish one.
  EXPECT_EQ(_game.Text("softCurrency"), "1,200aa") << "on the way";
  currencies.SetCurrency(economy::ECurrencyType::Soft, 5);
  _game.Wait(0.1);
  EXPECT_EQ(_game.Text("softCurrency"), "5") << "a fall shows at once";
}

TEST_F(HomeTest, ShowsHowFarTheNextLevelIs) {
  Start();
  auto& player = _game.Get<profile::PlayerProfileContext>();
  const profile::LevelsDatabase& levels = _scope->Get<profile::LevelsDatabase>();
  const core::BigInteger start = levels.GetLevelModel(20).Experience;
  player.ReplacePlayerLevel(20);
  // Multiplied before it is divided, since whole numbers would make 29 / 100 a zero. A gap of 200
  // gives 58.
  player.ReplacePlayerExperience(start + (levels.GetNextLevel(20).Experience - start) * 29 / 100);
  // The display takes up new experience when its effect has finished, which this signal reports.
  Bus().Fire(profile::SignalExperienceFxFinish{});
  _game.Wait(0.1);
  EXPECT_EQ(_game.Text("playerLevel"), "20");
  EXPECT_EQ(_game.Text("levelPercentage"), "29%");
}

TEST_F(HomeTest, StandsUprightInAWideWindow) {
  Start();
  _game.Game().Stage().Window().resize(1280, 720);
  QCoreApplication::processEvents();
  _game.Wait(0.1);
  _game.Picture("wide");
  // 405 to 720 is 9 to 16: the height is filled and the width follows. The tap below shows that
  // touches still find their buttons.
  EXPECT_EQ(_game.Find("HomeView")->ScreenSize(), (engine::Vector2{405, 720}));
  EXPECT_NEAR(_game.Place("HomeView").X, 640, 1);
  _game.Tap("unitShopButton");
  EXPECT_EQ(Current(), "UnitShop");
}

TEST(FirstScreenTest, EveryLockedThingSaysWhenItOpens) {
  GameDriver game;
  game.Tap("dropDownButton");
  game.Picture("first");
  for (const auto& [thing, notice] : {std::pair("Quests", "Opens with your first level\u00A06 cat"),
                                      {"Cup", "Opens with your first level\u00A013 cat"},
                                      {"Wallet", "Opens with your first level\u00A016 cat"},
                                      {"freeSpinButton", "Opens with your first level\u00A08 cat"},
                                      {"bingoButton", "Opens at player level\u00A016"},
                                      {"cardsButton", "Opens at player level\u00A04"},
                                      {"spinButton", "Opens with your first level\u00A08 cat"},
                                      {"dropdownLootboxButton", "Opens at player level\u00A09"},
                                      {"clickCoachButton", "Opens at player level\u00A04"},
                                      {"speedBonusButton", "Opens with your first level\u00A07 cat"},
                                      {"lootboxButton", "Opens at player level\u00A09"},
                                      {"inactiveGamble", "Opens with your first level\u00A011 cat"}}) {
    game.Tap(thing);
    game.Wait(0.1);
    EXPECT_TRUE(game.Sees(notice)) << thing;
    // Some things share a notice, such as freeSpinButton and spinButton. The old one needs time to
    // go, or it could pass for the next.
    game.Wait(3);
  }
}

TEST(FirstScreenTest, TheMembershipsNameStaysAndMovesNoCoinsAsTheyGrow) {
  GameDriver game;
  game.Game().Stage().Window().resize(360, 640);
  game.Wait(0.1);
  const auto left = [&game] { return game.Find("softCurrency")->Item()->mapToScene({}).x(); };
  const double before = left();
  // Runs through 5, 55, 555 and so on up to 23 digits, so that short and long forms of the amount
  // come by.
  for (core::BigInteger coins = 5; coins.ToString().size() < 24; coins = coins * 10 + 5) {
    game.Get<economy::ICurrencyService>().SetCurrency(economy::ECurrencyType::Soft, coins);
    game.Wait(0.5);
    EXPECT_TRUE(game.Sees("statusText")) << coins.ToString();
    EXPECT_EQ(left(), before) << coins.ToString();
  }
  game.Tap("statusText");
  EXPECT_TRUE(game.WaitFor("MembershipsTablesView"));
}

TEST(FirstScreenTest, TheIncomeMovesNoButtonsWhenItGainsADigitOrFalls) {
  GameDriver game;
  auto& income = static_cast<ui::Text&>(*game.Find("coinIncomeText"));
  // The text is set directly on the node, which leaves the width of the amount as the one thing
  // that changes between two places.
  const auto placeWith = [&](const char* amount) {
    income.Set(amount);
    game.Picture(amount);  // which also lays it out
    return game.Place("freeSpinButton");
  };
  EXPECT_EQ(placeWith("7"), placeWith("1,234"));
  EXPECT_EQ(placeWith("123,456aa"), placeWith("7"));
}

TEST(FirstScreenTest, TheMembershipsNameCoversNothingWhereAWindowBeginsSmall) {
  GameDriver game;
  game.Game().Stage().Window().resize(320, 568);
  QCoreApplication::processEvents();
  // Started anew after the resize, so that the screen is laid out small from its first moment and
  // not shrunk later.
  game.StartOver();
  EXPECT_FALSE(game.Sees("statusText"));
  game.Picture("320");
  ExpectReadable(*game.Find("AllCurrenciesScoreView")->Item());
}

// Everything that a player can have on the home screen at once.
TEST_F(HomeTest, AllItsButtonsFitOnTheSmallestPhone) {
  StartWithAllWindows();
  _game.Game().Stage().Window().resize(320, 568);
  QCoreApplication::processEvents();
  _game.Wait(0.1);
  _game.Picture("320");
  EXPECT_TRUE(_game.Sees("StreakSidebarItemView"));
  const auto right = [this](const char* button) {
    const ui::Node& node = *_game.Find(button);
    return node.ScreenPosition().X + node.ScreenSize().X / 2;
  };
  EXPECT_LE(right("lootboxButton"), 320);
  // Place gives the middle of the drop-down button, so the 23 keep its left half free.
  EXPECT_LE(right("freeSpinButton"), _game.Place("dropDownButton").X - 23);
  const ui::Node& lamp = *_game.Find("TrackPlaceItemView");
  const ui::Node& button = *_game.Find("freeSpinButton");
  // The lamps of the track begin below the button.
  EXPECT_GE(lamp.ScreenPosition().Y - lamp.ScreenSize().Y / 2,
            button.ScreenPosition().Y + button.ScreenSize().Y / 2);
  const auto bottom = [](const QQuickItem& item) { return item.mapToScene({0, item.height()}).y(); };
  EXPECT_LE(bottom(*_game.Find("activeStreakDuration")->Item()->parentItem()),
            bottom(*_game.Find("topButtons")->Item()))
      << "a text below its button is cut off";
}

TEST_F(HomeTest, TwoRowsOfButtonsLeaveTheirTextsAndTheRoadFree) {
  StartWithAllWindows();
  // Four offers fill up the rows of buttons, three without a timer and one with a full-length
  // time.
  for (const char* timer : {"", "", "", "23:59:59"})
    _scope->Get<offers::OfferSidebarView>().Items.Create().TimerText.Set(timer);
  Bus().Fire(home::SignalNotificationImage{home::NotificationImagePlace::Referrals, 1});
  for (const auto& [width, height] : {std::pair(360, 780), {390, 844}, {430, 932}}) {
    _game.Game().Stage().Window().resize(width, height);
    QCoreApplication::processEvents();
    _game.Wait(0.1);
    _game.Picture(std::to_string(width));
    const QQuickItem& text = *_game.Find("activeStreakDuration")->Item()->parentItem();
    const QQuickItem& last = *_game.Find("analyticsButton")->Item();
    // The streak's text must end above the second row, and that row above the lamps of the track.
    EXPECT_LE(text.mapToScene({0, text.height()}).y(), last.mapToScene({}).y());
    EXPECT_LE(last.mapToScene({0, last.height()}).y(),
              _game.Find("TrackPlaceItemView")->Item()->mapToScene({}).y());
  }
}

TEST_F(HomeTest, IsReadableOnEveryPhone) {
  StartWithAllWindows();
  for (const auto& [level, speed] : {std::pair(3, "0.21"), {7, "0.3"}, {12, "0.17"}, {20, "0.4"}}) {
    SendCat(level, speed, "12345");
  }
  _scope->Get<economy::ICurrencyService>().SetCurrency(economy::ECurrencyType::Soft, 987654);
  using home::NotificationImagePlace;
  for (const auto place : {NotificationImagePlace::Spin, NotificationImagePlace::UnitShop,
                           NotificationImagePlace::Lootbox, NotificationImagePlace::ProfileIcon}) {
    Bus().Fire(home::SignalNotificationImage{place, 2});
  }
  auto& languages = _game.Get<ui::ILocalizationLanguage>();
  auto& theme = _game.Get<ui::IThemeService>();
  QQuickWindow& window = _game.Game().Stage().Window();
  bool isLong = false;
  for (const ui::Language language : languages.AvailableLanguages()) {
    // Languages take turns between a short light screen and a long dark one, so each is seen in
    // one of the two, depending on its place in the list.
    window.resize(360, isLong ? 840 : 640);
    languages.SetLanguage(language);
    theme.SwitchTheme(isLong);
    _game.Wait(3.2);
    _game.Picture((isLong ? "long, dark, in " : "short, light, in ") + engine::EnumName(language));
    ExpectReadable(*window.contentItem());
    isLong = !isLong;
  }
}

}  // namespace
