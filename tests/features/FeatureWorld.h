/*
 * Builds the game's features in two scopes, Project and its child Game, with hand-driven time,
 * data in memory and a recording server instead of the real ones. The constructor only binds;
 * Start starts the project, runs the after-load services and then starts the game scope. After
 * that a test fires signals, moves time with Frame or Wait, and reads the contexts or what its
 * callbacks got.
 */
#pragma once

#include "app/Contexts.h"
#include "app/EcsInstallers.h"
#include "core/IInitializeAfterGameLoad.h"
#include "core/ISettingsService.h"
#include "core/Random.h"
#include "core/UidGenerator.h"
#include "engine/FrameLoop.h"
#include "engine/Scope.h"
#include "features/ads/AdsBindings.h"
#include "features/board/BoardBindings.h"
#include "features/boss_fight/BossFightBindings.h"
#include "features/cards/CardDatabases.h"
#include "features/economy/EconomyBindings.h"
#include "features/profile/ProfileBindings.h"
#include "features/skills/SkillsBindings.h"
#include "net/Analytics.h"
#include "net/NetSignals.h"
#include "session/server/ResponseResolver.h"
#include "settings/Assets.h"
#include "settings/SettingsBindings.h"
#include "tests/core/ManualTime.h"
#include "tests/core/MemoryData.h"
#include "tests/net/RecordingWebSockets.h"
#include "ui/WindowSignals.h"
#include "ui/WindowsController.h"

struct PlayerSettings : core::ISettingsService {
  PlayerSettings() { Setting.SetDefault(); }
  core::SettingsVo& GetSetting() override { return Setting; }
  void Save() override {}
  void Load() override {}
  void SetDefault() override {}
  core::SettingsVo Setting;
};

// Player, economy, track and skills as the game binds them, and what the board has in the project's scope;
// without a window. Bind what a test adds before Start.
class FeatureWorld {
 public:
  FeatureWorld() {
    Project.Bind<ManualTime>().As<core::ITimeProvider>().AsSelf();
    Project.BindInstance<core::Random>(_random);
    Project.BindInstance<core::ISettingsService>(Settings);
    Project.BindInstance<net::IWebSockets>(Server);
    Project.Bind<MemoryData>().As<core::IDataService>();
    Project.Bind<net::ProjectSettingsVo>().AsSelf();
    Project.Bind<net::AnalyticsWrapper>().As<net::IAnalyticsWrapper>();
    for (const auto id : {core::EUidGeneratorInjectionType::Skill, core::EUidGeneratorInjectionType::Hangar,
                          core::EUidGeneratorInjectionType::Item}) {
      // One generator for each id, so skills, hangar and items are numbered apart.
      Project.Bind<core::UidGenerator>().WithId(id).As<core::IUidGenerator>();
    }
    Project.Signals().Declare<net::SignalConnectionOpened, net::SignalRequestEnded>();
    session::DeclareReplySignals(Project.Signals());
    settings::BindSettings(Project);
    ads::BindAdsProject(Project);
    boss_fight::BindBossFightProject(Project);
    board::BindBoardProject(Project);
    economy::BindEconomyProject(Project);
    profile::BindProfileProject(Project);
    settings::BindAssets<cards::CardSettingsDatabase>(Project);
    skills::BindSkillsProject(Project);
    app::InstallProjectEcs(Project, Contexts);

    Game.Signals().DeclareWithId<ui::SignalOpenWindow>(ui::EWindowLayer::Local);
    Game.Signals().DeclareWithId<ui::SignalBackWindow>(ui::EWindowLayer::Local);
    Game.Signals().DeclareWithId<ui::SignalDismissWindow>(ui::EWindowLayer::Local);
    Game.Bind<ui::WindowState>().As<ui::IWindowState>();
    profile::BindProfileGame(Game);
    economy::BindEconomyGame(Game);
    skills::BindSkillsGame(Game);
  }

  void Start() {
    // A test may have started the project itself, to prepare something in it before the rest of
    // Start.
    if (!Project.IsStarted()) Project.Start();
    for (auto* service : Project.All<core::IInitializeAfterGameLoad>()) service->InitializeAfterLoad();
    // The state is set before the game's systems are installed and started; IsActive follows only
    // when they all stand.
    Contexts.Game.ReplaceGameState(board::EGameState::Game);
    app::InstallGameEcs(Game, Contexts);
    Game.Start();
    Contexts.Game.IsActive(true);
  }
  void Frame(float seconds = 0) {
    // This is the frame length that users of the time provider see. It does not move Clock, which
    // only Wait does.
    Project.Get<ManualTime>().Frame = seconds;
    _loop.RunFrame();
  }
  void Wait(int seconds) {
    // Ten frames a second: Wait(3) runs 30 frames, 0.1 apart on Clock, while ManualTime's Frame
    // stays 0 in each.
    for (int i = 0; i < 10 * seconds; ++i) {
      Clock.Advance(0.1);
      Frame();
    }
  }

  template <class TSignal>
  void Fire(const TSignal& signal) {
    Game.Signals().Fire(signal);
  }
  template <class TSignal, class TCallback>
  void On(TCallback callback) {
    _subscriptions += Game.Signals().Subscribe<TSignal>(std::move(callback));
  }
  template <class TCallback>
  void OnOpenWindow(TCallback callback) {
    _subscriptions +=
        Game.Signals().Subscribe<ui::SignalOpenWindow>(ui::EWindowLayer::Local, std::move(callback));
  }

  app::Contexts Contexts;
  PlayerSettings Settings;
  RecordingWebSockets Server;
  engine::ManualClock Clock;

 private:
  engine::FrameLoop _loop{Clock};
  // The fixed seed makes each run draw the same numbers.
  core::Random _random{1};

 public:
  // Declared after everything that is bound into it by reference, so that it is destroyed before
  // them; Game comes after its parent for the same reason.
  engine::Scope Project{"Project", _loop};
  engine::Scope Game{"Game", Project};

 private:
  engine::Subscriptions _subscriptions;
};
