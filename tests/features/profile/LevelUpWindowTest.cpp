/*
 * Loads the game scene by hand, feeds experience into the signals of its context and checks what
 * the level-up window shows, when it shows it and what is heard. Start comes first in each round,
 * since the other helpers work on the scope that it finds. The last test checks the background
 * instead, which depends on a signal fired before the scene exists.
 */
#include <gmock/gmock.h>

#include "engine/EnumNames.h"
#include "engine/SilentAudio.h"
#include "features/profile/PlayerProfileContext.h"
#include "features/profile/ProfileSignals.h"
#include "tests/GameDriver.h"
#include "tests/ui/Readable.h"
#include "ui/WindowNames.h"
#include "ui/WindowSignals.h"
#include "ui/localization/ILocalization.h"

namespace {

using testing::Contains;
using testing::ElementsAre;
using testing::Not;

// The game scene without its start.
class PlayerOnScreenTest : public testing::Test {
 protected:
  // Until this has run, _scope is null and neither Learn nor Current can be used. The context is
  // run from the callback, once the scene is loaded, and can be looked up after the wait.
  void Start() {
    engine::Scenes& scenes = _game.Game().Scenes();
    scenes.Load("GameScene", engine::ESceneMode::Single, [&] { scenes.RunContext("GameContext"); });
    _game.Wait(0.1);
    _scope = scenes.FindContext("GameContext");
    // Each entry holds the experience needed, the level and its coins.
    _scope->Get<profile::LevelsDatabase>().Levels = {
        {0, 1, 0}, {100, 2, 10}, {250, 3, 1'234'567}, {400, 4, 0}};
  }
  void Learn(int experience) { _scope->Signals().Fire(profile::SignalAddExperience{experience}); }
  std::string_view Current() { return _scope->Get<ui::IWindowState>().CurrentWindowName(); }
  // "2 New hangars", a line each, from the top down.
  std::vector<std::string> Rewards() {
    std::vector<std::string> rewards;
    for (size_t i = 0; i < _game.FindAll("RewardByLevelView").size(); ++i) {
      const std::string row = "#" + std::to_string(i);
      rewards.push_back(_game.Text("RewardByLevelView.count" + row) + " " +
                        _game.Text("RewardByLevelView.name" + row));
    }
    return rewards;
  }

  GameDriver _game{GameDriver::Waiting};
  engine::Scope* _scope = nullptr;
};

TEST_F(PlayerOnScreenTest, OneWindowShowsAllThatTheLastOfSeveralNewLevelsBrings) {
  Start();
  Learn(90);
  EXPECT_EQ(Current(), "Home");
  // 90 + 200 = 290 passes both 100 and 250, so the player goes from level 1 to 3 with a single
  // window.
  Learn(200);
  EXPECT_EQ(Current(), "LevelUp");
  _game.Wait(2);
  EXPECT_THAT(_game.Get<engine::SilentAudio>().Played, Contains("LevelUp").Times(1));
  EXPECT_EQ(_game.Text("oldLevel"), "1");
  EXPECT_EQ(_game.Text("newLevel"), "3");
  EXPECT_THAT(Rewards(), ElementsAre("1 New hangars", "1 New road spots", "1,234K Coins"));
  _game.Tap("LevelUpView.close");
  EXPECT_EQ(Current(), "Home");

  // 290 + 110 = 400 is just enough for level 4. That level brings no coins, so their row is left
  // out.
  Learn(110);
  _game.Wait(0.1);
  EXPECT_THAT(Rewards(), ElementsAre("1 New hangars", "1 New road spots"));
  _game.Tap("LevelUpView.close");
  EXPECT_NE(Current(), "LevelUp") << "nobody has to wait for the last row";
}

// Cats that merge by themselves don't wait for the player.
TEST_F(PlayerOnScreenTest, ASecondLevelUpTakesTheWindowThatIsOpen) {
  Start();
  Learn(100);
  ui::OpenWindow(_scope->Signals(), ui::WindowNames::UNIT_UNLOCK);
  // The total of 250 reaches level 3 while another window covers the one for level 2. The covered
  // window must take on the new level without coming to the front.
  Learn(150);
  EXPECT_EQ(Current(), "UnitUnlock");
  _game.Wait(1);
  // A reference to the live list, so the check after BackWindow sees what has been played since.
  const std::vector<std::string>& played = _game.Get<engine::SilentAudio>().Played;
  EXPECT_THAT(played, Not(Contains("LevelUp"))) << "nobody sees the new level yet";
  ui::BackWindow(_scope->Signals());
  _game.Wait(0.1);
  EXPECT_THAT(played, Contains("LevelUp").Times(1));
  EXPECT_EQ(_game.Text("oldLevel"), "2");
  EXPECT_EQ(_game.FindAll("RewardByLevelView").size(), 3);
  _game.Tap("LevelUpView.close");
  EXPECT_EQ(Current(), "Home");
}

TEST_F(PlayerOnScreenTest, TheWindowIsReadableOnEveryPhone) {
  Start();
  Learn(290);
  for (const auto language : _game.Get<ui::ILocalizationLanguage>().AvailableLanguages()) {
    _game.Get<ui::ILocalizationLanguage>().SetLanguage(language);
    for (const int height : {640, 840}) {
      ui::Stage& stage = _game.Game().Stage();
      stage.Window().resize(360, height);
      // Russian is dark on the low screen and light on the high one, the other languages the
      // reverse, so each language is seen in both themes.
      const bool isDark = (language == ui::Language::Russian) == (height == 640);
      stage.Theme().setProperty("dark", isDark);
      // Fired directly, this refills the open window with two-digit levels, 11 to 12, without the
      // player having to earn them.
      _scope->Signals().Fire(profile::SignalLevelUp{{15'000, 12, 1'234'567}, 11});
      const std::string name = engine::EnumName(language) + std::to_string(height);
      _game.Picture(name + "-arriving");
      _game.Wait(3);
      _game.Picture(name);
      ExpectReadable(*stage.Window().contentItem());
    }
  }
}

TEST_F(PlayerOnScreenTest, ThePlaceThatTheServerNamesLiesBehindTheGame) {
  const auto& looks = _game.Get<profile::LevelLocationSettingsDatabase>().Settings;
  const std::string last = "backgrounds/" + looks.back().Style;
  // A level below the first location falls back to the first background, and one beyond the last
  // to the last.
  for (const auto& [level, background] :
       {std::pair{3, std::string("backgrounds/harbour")}, {0, "backgrounds/meadow"}, {99, last}}) {
    profile::SignalAdventureMapStats place;
    place.Value.Level = level;
    // Fired before Start, so the place must be remembered until the scene asks for it.
    _game.Game().Project().Signals().Fire(place);
    Start();
    const auto* picture = dynamic_cast<const ui::Image*>(_game.Find("BackgroundView.background"));
    ASSERT_TRUE(picture);
    EXPECT_EQ(picture->Picture(), background);
    _game.Restart();
  }
}

}  // namespace
