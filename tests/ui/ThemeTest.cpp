/*
 * Checks how themes reach a view, what happens when a theme or one of its entries is missing, and
 * how colours are read and written. The fixture pairs a small gray theme with an empty dark one
 * and counts the errors logged, so a test can tell a quiet fallback from a reported one. The theme
 * service is created in the tests, since they differ in the themes they give it.
 */
#include <gtest/gtest.h>

#include <QTemporaryDir>

#include "core/DataService.h"
#include "core/SettingsService.h"
#include "engine/FrameLoop.h"
#include "engine/Log.h"
#include "settings/Assets.h"
#include "ui/theme/AThemedController.h"
#include "ui/theme/ThemeService.h"

namespace {

using ui::EThemeElementType;
using ui::EThemeType;

// The lists hold pointers to the view's own images, so the view has to stay where it was built.
// Two images share the Background entry.
class BarView : public ui::AThemedUiView {
 public:
  BarView() {
    themeElements.ThemeColorElements = {{EThemeElementType::Background, {&back, &edge}}};
    themeElements.ThemeImageElements = {{EThemeElementType::ActiveTab, {&tab}}};
  }
  ui::Image back, edge, tab;
};

class BarController : public ui::AThemedController<BarView> {
 public:
  using AThemedController::AThemedController;
  using AThemedController::IsThemeSwitched;
  using AThemedController::OnShow;
};

class ThemeTest : public testing::Test {
 protected:
  // Only gray gets entries; dark stays empty, so what a view asks of it is missing.
  ThemeTest() {
    _gray.ThemeColors = {{"Background", {1, 2, 3}}};
    _gray.ThemeImages = {{"ActiveTab", "icons/star"}};
  }

  engine::ManualClock _clock;
  engine::FrameLoop _loop{_clock};
  ui::Stage _stage{_loop};
  QTemporaryDir _folder;
  engine::Preferences _store{_folder.path().toStdString()};
  core::DataService _preferences{_store};
  core::SettingsVo _switches;
  core::SettingsService _settings{_switches, _preferences};

  ui::ThemeDatabase _gray{EThemeType::Gray, {}, {}};
  ui::ThemeDatabase _dark{EThemeType::Dark, {}, {}};
  int _errors = 0;
  engine::Subscription _listening = engine::Log::Listen(
      [this](const engine::LogEntry& entry) { _errors += entry.Type == engine::ELogType::Error; });
};

TEST_F(ThemeTest, RestylesAViewOnceForEachTheme) {
  ui::ThemeService themes({&_gray, &_dark}, _settings, _stage);
  BarView view;
  BarController bar(view, themes);
  // Before Initialize there is no current theme, and the call leaves the images untouched.
  themes.SwitchElements(view.ThemeElements());
  EXPECT_EQ(view.back.Color(), std::nullopt) << "no theme yet";

  themes.Initialize();
  bar.OnShow();
  EXPECT_TRUE(bar.IsThemeSwitched());
  EXPECT_EQ(view.edge.Color(), (engine::Color{1, 2, 3}));
  EXPECT_EQ(view.tab.Picture(), "icons/star");
  bar.OnShow();
  EXPECT_FALSE(bar.IsThemeSwitched());
  EXPECT_EQ(_errors, 0);

  themes.SwitchTheme(true);
  EXPECT_TRUE(_stage.Theme().property("dark").toBool());
  bar.OnShow();
  EXPECT_EQ(view.back.Color(), engine::Color{}) << "white, since this theme lacks the colour";
  EXPECT_EQ(view.tab.Picture(), "");
  // Two errors for three images: one entry for a colour and one for a picture are missing, and
  // back and edge share the former.
  EXPECT_EQ(_errors, 2);
}

TEST_F(ThemeTest, KeepsTheThemeWhenTheOtherIsMissing) {
  ui::ThemeService themes({&_gray}, _settings, _stage);
  themes.Initialize();
  themes.SwitchTheme(true);
  EXPECT_EQ(themes.CurrentThemeType(), EThemeType::Gray);
  EXPECT_FALSE(_stage.Theme().property("dark").toBool());
  EXPECT_EQ(_errors, 1);
}

TEST_F(ThemeTest, BothShippedThemesHaveEveryColour) {
  for (const char* name : {"GrayThemeDatabase", "DarkThemeDatabase"}) {
    const auto theme = settings::Load<ui::ThemeDatabase>(name);
    EXPECT_EQ(theme.ThemeColors.size(), 13u);
    // The colour itself isn't looked at: a missing one is logged as an error, which the count
    // below catches.
    for (int type = 0; type < 13; ++type) theme.GetColorByElementType(static_cast<EThemeElementType>(type));
  }
  EXPECT_EQ(_errors, 0);
}

TEST(ColorTest, IsWrittenAsItIsRead) {
  for (const char* text : {"#F4E8D8", "#3B2A3A99"}) {
    EXPECT_EQ(engine::Color::FromJson(text).ToJson(), text);
  }
  // Small letters are read too, and without a fourth pair of digits the alpha is 255.
  EXPECT_EQ(engine::Color::FromJson("#0102ff"), (engine::Color{1, 2, 255, 255}));
  // "#-12345" has the right length, so it catches a parser that takes a sign for a digit.
  for (const char* text : {"", "#F4E8D", "F4E8D8#", "#GGGGGG", "#-12345", "red"}) {
    EXPECT_THROW(engine::Color::FromJson(text), std::invalid_argument) << text;
  }
}

}  // namespace
