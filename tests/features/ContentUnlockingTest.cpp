/*
 * Tests when content opens as the player's unit and profile levels rise, which popups and
 * tutorials come with it, and how the popup behaves in a running game. The fixture plays the popup
 * queue, the window state and the tutorial controller itself and writes down what the service asks
 * of them. A test fills the contents and settings, calls Start, then raises levels or focuses
 * windows and compares the lists after each step. The last two tests load the shipped settings
 * instead of made-up contents.
 */
#include <gtest/gtest.h>

#include "engine/EnumNames.h"
#include "features/board/BoardSignals.h"
#include "features/content_unlocking/inside/GameContentUnlockedService.h"
#include "features/content_unlocking/view/ContentUnlockedController.h"
#include "settings/Assets.h"
#include "tests/GameDriver.h"

namespace {

using content_unlocking::GameContentDatabase;
using ui::EGameContentType;
using ui::GameContentVo;
using Names = std::vector<std::string>;

class ContentUnlockingTest : public testing::Test,
                             public ui::IPopUpQueueService,
                             public ui::IWindowState,
                             public tutorial::ITutorialController {
 protected:
  ContentUnlockingTest() {
    _bus.Declare<board::SignalNewUnitLevel, ui::SignalContentUnlocked,
                 content_unlocking::SignalShowContentUnlocked>();
    _bus.DeclareWithId<ui::SignalFocusWindow>(ui::EWindowLayer::Local);
    _subscriptions +=
        _bus.Subscribe<ui::SignalContentUnlocked>([this](const ui::SignalContentUnlocked& signal) {
          _announced.push_back(engine::EnumName(signal.GameContent.Key));
        });
    _subscriptions += _bus.Subscribe<content_unlocking::SignalShowContentUnlocked>(
        [this](const content_unlocking::SignalShowContentUnlocked& signal) {
          _shown.push_back(engine::EnumName(signal.GameContent.Key));
        });
    _player.ReplaceMaxUnitLevel(1);
    _player.ReplacePlayerLevel(1);
    _game.ReplaceGameState(board::EGameState::Game);
  }

  void Start() {
    // Built here and not in the constructor, so that the contents, project settings and completed
    // tutorials of a test are in place when Initialize runs. The fixture is passed three times,
    // once for each interface it plays.
    _service.emplace(_bus, _contents, _player, _game, _tutorials, *this, *this, _project, this);
    _service->Initialize();
  }
  void ReachUnit(int level) {
    // The level is in the context before the signal goes out, so a handler that reads the context
    // finds the new one.
    _player.ReplaceMaxUnitLevel(level);
    _bus.Fire(board::SignalNewUnitLevel{level});
  }
  void ReachLevel(int level) {
    _player.ReplacePlayerLevel(level);
    _service->OnPlayerLevelUpdate(level);
  }
  void Focus(const std::string& window) {
    struct Window : ui::WindowBase {
      std::string_view Name() const override { return Text; }
      void AddControllers() override {}
      std::string Text;
    } focused;
    focused.Text = window;
    // The signal carries a pointer to a local window, good only until Focus returns, so a handler
    // must not keep it.
    _bus.Fire(ui::SignalFocusWindow{&focused}, ui::EWindowLayer::Local);
  }
  // Empties the list as it returns it, so that the next check sees only what came since.
  Names Take(Names& names) { return std::exchange(names, {}); }

  using IPopUpQueueService::AddPopUp;
  void AddPopUp(ui::PopUpQueueElementVo element) override { _popups.push_back(std::move(element)); }
  int Count() const override { return static_cast<int>(_popups.size()); }
  std::string_view CurrentWindowName() const override { return "Home"; }
  bool IsOpen(std::string_view name) const override { return name == "Home"; }
  void StartTutorial(const std::string& name) override { _started.push_back(name); }

  engine::SignalBus _bus;
  GameContentDatabase _contents;
  profile::PlayerProfileContext _player;
  board::GameContext _game;
  tutorial::TutorialContext _tutorials;
  net::ProjectSettingsVo _project;
  std::vector<ui::PopUpQueueElementVo> _popups;
  Names _announced, _shown, _started;
  std::optional<content_unlocking::GameContentUnlockedService> _service;
  // Declared last and so destroyed first: no callback is left when the lists and the bus go.
  engine::Subscriptions _subscriptions;
};

TEST_F(ContentUnlockingTest, AnnouncesEachContentOnceWhenItsLevelsAreReached) {
  // With both levels at 1 only Shop is open at the start. Quests and Spin wait for units 3 and 5,
  // Bingo for profile level 2, and Map for unit 5 and profile level 4 together.
  _contents.Contents = {{.Key = EGameContentType::Shop, .UnlockedShow = true},
                        {.Key = EGameContentType::Quests, .UnitLevel = 3, .UnlockedShow = true},
                        {.Key = EGameContentType::Spin, .UnitLevel = 5, .UnlockedShow = true},
                        {.Key = EGameContentType::Bingo, .ProfileLevel = 2},
                        {.Key = EGameContentType::Map, .UnitLevel = 5, .ProfileLevel = 4},
                        {.Key = EGameContentType::Coach, .SkipStaging = true}};
  // Keeps Coach, which has SkipStaging, out of every list below.
  _project.IsStaging = true;
  Start();
  EXPECT_EQ(Take(_announced), Names{"Shop"});
  EXPECT_EQ(Count(), 0) << "open from the start, so no news";
  ReachUnit(2);
  EXPECT_EQ(Take(_announced), Names{});
  ReachUnit(6);
  // The jump from 2 to 6 passes both 3 and 5. Map has its unit level now, but the profile level is
  // still 1. The parentheses keep the comma from splitting the macro's arguments.
  EXPECT_EQ(Take(_announced), (Names{"Quests", "Spin"})) << "also those that were jumped over";
  for (const auto& popup : _popups) popup.FireData(_bus);
  EXPECT_EQ(Take(_shown), (Names{"Quests", "Spin"})) << "each popup shows its own";
  ReachLevel(2);
  EXPECT_EQ(Take(_announced), Names{"Bingo"});
  // Still the popups of Quests and Spin: firing them took nothing off the list, and Bingo, without
  // UnlockedShow, added none.
  EXPECT_EQ(Count(), 2);
  ReachLevel(4);
  EXPECT_EQ(Take(_announced), Names{"Map"}) << "needs both levels";
}

TEST_F(ContentUnlockingTest, TutorialsWaitForTheirWindow) {
  _contents.Contents = {
      {.WindowsName = "Home", .TutorialName = "Done", .Saveable = true},
      {.WindowsName = "Home", .TutorialName = "Missed"},
      {.WindowsName = "Shop", .TutorialName = "Buy", .Saveable = true},
      {.WindowsName = "Shop", .TutorialName = "Pay", .Saveable = true, .NeedAuthorization = true},
      {.WindowsName = "Home", .TutorialName = "Merge", .Saveable = true},
      {.UnitLevel = 2, .WindowsName = "Home", .TutorialName = "Later"}};
  _tutorials.ReplaceCompletedTutorials({"Done"});
  Start();
  // Done is left out because it is completed, Missed because it is not Saveable. The others lack
  // their window or their level.
  EXPECT_EQ(Take(_started), Names{"Merge"});
  Focus("Shop");
  // Buy is not among the completed tutorials, yet a second focus must not start it again.
  Focus("Shop");
  EXPECT_EQ(Take(_started), Names{"Buy"}) << "the other needs an account";
  _player.IsAuthorized(true);
  Focus("Shop");
  EXPECT_EQ(Take(_started), Names{"Pay"});

  ReachUnit(2);
  EXPECT_EQ(_started, Names{}) << "not in the middle of a merge";
  // Three things hold a tutorial back, each tried alone and then taken away: another active
  // tutorial, a boss fight and a popup in the queue. The one check after them covers all three.
  _tutorials.IsTutorialActive(true);
  Focus("Home");
  _tutorials.IsTutorialActive(false);
  _game.ReplaceGameState(board::EGameState::BossFight);
  Focus("Home");
  _game.ReplaceGameState(board::EGameState::Game);
  AddPopUp({});
  Focus("Home");
  EXPECT_EQ(_started, Names{});
  _popups.clear();
  Focus("Home");
  EXPECT_EQ(_started, Names{"Later"});
}

TEST_F(ContentUnlockingTest, SaysWhatIsMissing) {
  _contents.Contents = {{.Key = EGameContentType::Map, .UnitLevel = 5, .ProfileLevel = 4}};
  Start();
  std::string key;
  int level = 0;
  EXPECT_FALSE(_service->CheckUnlockedContent(EGameContentType::Map, key, level));
  // Key and level come back through the reference arguments. Both levels are missing here, and the
  // unit level is named first; the profile level has its turn once unit 5 is reached.
  EXPECT_EQ(key + std::to_string(level), "Ui.GameplayNotifications.UnlockedOn5");
  ReachUnit(5);
  EXPECT_FALSE(_service->CheckUnlockedContent(EGameContentType::Map, key, level));
  EXPECT_EQ(key + std::to_string(level), "Ui.GameplayNotifications.UnlockedOn.Profile4");
  ReachLevel(4);
  EXPECT_TRUE(_service->CheckUnlockedContent(EGameContentType::Map));
  // A type that the contents do not hold is an error, not just locked.
  EXPECT_THROW(_service->CheckUnlockedContent(EGameContentType::Shop), std::runtime_error);
}

TEST(ContentUnlockedPopupTest, ShowsItsContentAndStaysForAMoment) {
  GameDriver driver;
  engine::Scope& project = driver.Game().Project();
  engine::Scope scope("Popup", project);
  scope.Signals().Declare<content_unlocking::SignalShowContentUnlocked>();
  content_unlocking::ContentUnlockedView view(&driver.Game().Stage().Root());
  scope.BindInstance<content_unlocking::ContentUnlockedView>(view);
  settings::BindAssets<ui::GamePlaySettings>(scope);
  scope.Bind<content_unlocking::ContentUnlockedController>();
  scope.Start();

  const auto contents = settings::Load<GameContentDatabase>();
  // Fired before Show, so that the controller has the content by the time the popup appears.
  scope.Signals().Fire(
      content_unlocking::SignalShowContentUnlocked{contents.GetGameContent(EGameContentType::Spin)});
  view.Show();
  EXPECT_FALSE(view.Close.IsInteractable());
  // The delay is read from the settings, so the test still fits when they change; the 0.1 is a
  // margin for the last frame.
  driver.Wait(scope.Get<ui::GamePlaySettings>().CloseDelayGameContentUnlocked + 0.1);
  EXPECT_TRUE(view.Close.IsInteractable());
  EXPECT_EQ(driver.Text("ContentUnlockedView.unlockedText"), "WHEEL OF FORTUNE");
  driver.Picture("content-unlocked");
}

TEST(GameContentTest, EveryContentThatTheGameAsksForIsShipped) {
  const auto contents = settings::Load<GameContentDatabase>();
  using enum EGameContentType;
  // Asking the service about a type without an entry throws, so a gap in the shipped contents
  // should show up here first.
  for (const auto type : {MewBonus, Quests, Spin, Withdrawal, Tournament, Referrals, SpeedBoost, Coach,
                          Collection, Bingo, Lootbox, UnitGamble}) {
    EXPECT_TRUE(contents.Contains(type)) << engine::EnumName(type);
  }
  const auto icons = settings::Load<ui::IconsDatabase>();
  for (const GameContentVo& content : contents.Contents) EXPECT_NO_THROW(icons.Get(content.Icon));
}

}  // namespace
