/*
 * Plays the career window and the bonus list through GameDriver: tests tap nodes by name, change
 * contexts and services underneath, and read the texts back from the screen. A change made below
 * the screen is followed by a short Wait before the screen is read. One test does without the game
 * and feeds the percentage formatter directly; the texts it expects turn up again in the bonus
 * rows. Restart separates what was stored from what was merely in memory.
 */
#include <gmock/gmock.h>

#include "core/ISettingsService.h"
#include "engine/EnumNames.h"
#include "engine/RecordingDevice.h"
#include "features/economy/ICurrencyService.h"
#include "features/economy/IParameterService.h"
#include "features/economy/ParameterPercentageTextFormatter.h"
#include "features/profile/CareerSignals.h"
#include "features/profile/ICareerController.h"
#include "features/profile/PlayerProfileContext.h"
#include "tests/GameDriver.h"
#include "tests/ui/Readable.h"
#include "ui/localization/ILocalization.h"
#include "ui/theme/Theme.h"

namespace {

using economy::EParameterType;

TEST(BonusTextTest, SaysWhatABonusDoes) {
  struct Case {
    EParameterType Type;
    core::BigDecimal Factor;
    const char* Text;
  };
  // Parsing keeps the decimal exact; a float would shift the halves that several cases are about.
  const auto exact = [](const char* text) { return core::BigDecimal::Parse(text); };
  // Halves go to the even neighbour: 0.5% gives 0, 1.5% gives 2 and 62.5% gives 62. The float
  // 0.015f lies just below 0.015, so its case ends at 1% where the exact 1.015 gives 2%. The
  // income of a location is shown as a whole factor instead of a percentage.
  const Case cases[] = {
      {EParameterType::Speed, exact("1.25"), "+25%"},
      {EParameterType::Speed, exact("1.005"), "+0%"},
      {EParameterType::Speed, exact("1.015"), "+2%"},
      {EParameterType::Speed, core::BigDecimal(1) + core::BigDecimal(0.015f), "+1%"},
      {EParameterType::Income, exact("1.625"), "+62%"},
      {EParameterType::UnitShopDiscount, exact("0.85"), "-15%"},
      {EParameterType::UnitShopDiscount, exact("1"), "+0%"},
      {EParameterType::OfflineEarning, exact("2"), "+100%"},
      {EParameterType::MapLocationIncomeEarning, exact("3"), "x3"},
      {EParameterType::MapLocationIncomeEarning, exact("2.5"), "x2"},
  };
  economy::ParameterContext parameters;
  for (const Case& one : cases) {
    auto& bonus = parameters.CreateEntity().AddType(one.Type).AddAdd(0).AddMultiplier(one.Factor);
    EXPECT_EQ(economy::ParameterPercentageTextFormatter::Format(bonus), one.Text) << one.Factor.ToString();
    // Removed before the next case, or the four Speed cases would pile up in one context.
    bonus.Destroy();
  }
  // Hangars are a number of things, so the text comes from Add and not from the multiplier. 2.7 is
  // cut to 2, not rounded to 3.
  auto& hangars = parameters.CreateEntity()
                      .AddType(EParameterType::AdditionalHangars)
                      .AddMultiplier(1)
                      .AddAdd(exact("2.7"));
  EXPECT_EQ(economy::ParameterPercentageTextFormatter::Format(hangars), "2");
}

class CareerTest : public testing::Test {
 protected:
  // Picks the row whose position equals the number of the enum value, so the rows must stand in
  // the order of EParameterType.
  std::string Bonus(EParameterType type) {
    const std::string row = "#" + std::to_string(static_cast<int>(type));
    return _game.Text("ActiveBonusItemView.value" + row);
  }
  // Writes to the player's entity directly, without a server. An empty nick means a player who is
  // not logged in.
  void Register(const std::string& nick, const std::string& email) {
    _game.Get<profile::PlayerProfileContext>()
        .PlayerLevelEntity()
        ->ReplaceNick(nick)
        .ReplaceEmail(email)
        .IsAuthorized(!nick.empty());
  }
  core::SettingsVo& Settings() { return _game.Get<core::ISettingsService>().GetSetting(); }
  // The switch at the right end of its row.
  void Turn(const std::string& row) {
    const ui::Node* view = _game.Find(row);
    // A failed ASSERT leaves Turn alone; the calling test goes on.
    ASSERT_TRUE(view) << row << "\n" << _game.Texts();
    // Half the width leads to the right edge, so the position is that of the centre. A row 320
    // wide is tapped 120 to the right of it, 40 short of the edge.
    _game.TapAt(view->ScreenPosition() + engine::Vector2{view->ScreenSize().X / 2 - 40, 0});
  }

  GameDriver _game;
};

TEST_F(CareerTest, TellsWhoThePlayerIsAndWhatTheCatsAreWorth) {
  _game.Tap("profileButton");
  EXPECT_TRUE(_game.Sees("isLoginNotActiveContainer"));
  Register("Baron", "baron@example.com");
  _game.Wait(0.2);
  EXPECT_FALSE(_game.Sees("isLoginNotActiveContainer")) << "at once, without another opening";
  EXPECT_TRUE(_game.Sees("baron@example.com"));
  _game.Tap("CareerView.close");
  EXPECT_TRUE(_game.Sees("HomeView"));

  _game.Tap("analyticsButton");
  _game.Wait(0.3);
  EXPECT_EQ(_game.FindAll("ActiveBonusItemView").size(), 7u);
  using economy::EOperationType;
  auto& bonuses = _game.Get<economy::IParameterService>();
  // The amounts are changes to a factor, not factors: 0.25 reads as +25%, the text for 1.25, and
  // -0.15 as -15%, the text for 0.85.
  bonuses.Add({EParameterType::Speed, EOperationType::Multiply, *engine::Decimal::Parse("0.25")});
  bonuses.Add({EParameterType::UnitShopDiscount, EOperationType::Multiply, *engine::Decimal::Parse("-0.15")});
  _game.Wait(0.1);
  EXPECT_EQ(Bonus(EParameterType::Speed), "+25%");
  EXPECT_EQ(Bonus(EParameterType::UnitShopDiscount), "-15%");
}

TEST_F(CareerTest, WhatIsSwitchedStaysSo) {
  _game.Tap("profileButton");
  _game.Tap("CareerView.settings");
  _game.Wait(0.3);
  _game.Picture("settings");
  for (const char* row : {"Ui.Career.Sound", "Ui.Career.Vibration", "Ui.Career.DarkTheme"}) Turn(row);
  EXPECT_EQ(_game.Get<ui::IThemeService>().CurrentThemeType(), ui::EThemeType::Dark);

  // Drags the list up by 350 to bring the language row within reach, then lets it come to rest
  // before the tap.
  _game.DragBetween({180, 500}, {180, 150});
  _game.Wait(1);
  _game.Tap("Ui.Career.Language");
  _game.Wait(0.3);
  _game.Picture("languages");
  // From here on his progress is saved.
  _game.Get<profile::PlayerProfileContext>().ReplaceMaxUnitLevel(2).ReplacePlayerLevel(2);
  _game.Get<economy::ICurrencyService>().SetCurrency(economy::ECurrencyType::Soft, 1'234'567);
  _game.Tap("Русский");
  _game.WaitFor("HomeView");
  _game.Wait(1);
  // Thousands are cut, not rounded: 1,234,567 ends in 234K. The no-break space is the Russian
  // separator, so the text also shows that the language has changed.
  EXPECT_EQ(_game.Text("AllCurrenciesScoreView.softCurrency"), "1\u00A0234K");
  // What follows is read from a game started anew, so it must have been stored. Music is still on
  // because the sound row switches Sounds alone.
  _game.Restart();
  EXPECT_EQ(_game.Get<ui::ILocalizationLanguage>().CurrentLanguage(), ui::Language::Russian);
  EXPECT_EQ(_game.Get<ui::IThemeService>().CurrentThemeType(), ui::EThemeType::Dark);
  EXPECT_FALSE(Settings().Sounds);
  EXPECT_TRUE(Settings().Music);
  EXPECT_FALSE(Settings().Vibration);
}

TEST_F(CareerTest, OtherFeaturesHangThemselvesIn) {
  _game.Game().Stage().Window().resize(412, 1200);
  auto& career = _game.Get<profile::ICareerController>();
  using home::NotificationImagePlace;
  std::string opened;
  const auto add = [&](const char* title, NotificationImagePlace place) {
    // The title is captured by value since the action runs long after add has returned; opened
    // lives as long as the test.
    career.AddRow(profile::ECareerTab::Profile, {"icons/bell", title, [&, title] { opened = title; }, place});
  };
  add("Ui.Career.News", NotificationImagePlace::News);
  add("Ui.Career.Chat", NotificationImagePlace::Polls);
  const auto tell = [&](NotificationImagePlace place, int count) {
    _game.Get<engine::SignalBus>().Fire(home::SignalNotificationImage{place, count});
    _game.Wait(0.1);
  };
  tell(NotificationImagePlace::News, 3);
  tell(NotificationImagePlace::Polls, 2);
  // One badge sums the counts of both rows, 3 + 2.
  EXPECT_EQ(_game.Text("AllCurrenciesScoreView.notification"), "5");
  _game.Tap("profileButton");
  _game.Wait(0.3);
  _game.Picture("rows");
  _game.Tap("Ui.Career.Chat");
  EXPECT_EQ(opened, "Ui.Career.Chat");
  _game.Tap("CareerView.close");
  // Tapping the chat row has cleared its 2, so 3 of the 5 are left.
  EXPECT_EQ(_game.Text("AllCurrenciesScoreView.notification"), "3");

  _game.Get<engine::SignalBus>().Fire<profile::SignalOpenCareerSettingsTab>();
  _game.Wait(0.3);
  // The tab is already open, so the new row must appear without another opening. The pointer to
  // member tells the switch which setting to flip.
  career.AddSwitch({"icons/paw", "Ui.Career.Profile"}, &core::StoredSettings::FingerHelper);
  _game.Wait(0.3);
  _game.Picture("switch");
  Turn("Ui.Career.Profile");
  EXPECT_FALSE(Settings().FingerHelper);
}

// Three sizes with three tabs make nine pictures for each language. The window is opened once and
// has to survive every change of size, language, theme and player.
TEST_F(CareerTest, IsReadableOnEveryPhone) {
  auto& player = _game.Get<profile::PlayerProfileContext>();
  player.ReplaceTotalEarningSoftCurrency(*core::BigInteger::Parse("123456789012345"));
  ui::Stage& stage = _game.Game().Stage();
  _game.Tap("profileButton");
  int picture = 0;
  for (const auto& [width, height] : {std::pair(320, 568), {360, 640}, {412, 915}}) {
    for (const auto language : _game.Get<ui::ILocalizationLanguage>().AvailableLanguages()) {
      stage.Window().resize(width, height);
      _game.Get<ui::ILocalizationLanguage>().SetLanguage(language);
      // The theme alternates from one language to the next, so both occur without doubling the
      // pictures.
      _game.Get<ui::IThemeService>().SwitchTheme(++picture % 2 == 0);
      // The player is logged in at the middle width; the other two widths show the window without
      // an account.
      Register(width == 360 ? "Wolkenkater" : "", width == 360 ? "captain.whiskers@example.com" : "");
      for (const char* tab : {"profile", "stats", "settings"}) {
        _game.Tap(std::string("CareerView.") + tab);
        _game.Wait(0.7);
        _game.Picture(std::to_string(width) + "-" + engine::EnumName(language) + "-" + tab);
        ExpectReadable(*stage.Window().contentItem());
      }
    }
  }
}

}  // namespace
