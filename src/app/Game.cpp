#include "app/Game.h"

#include "app/ProjectScope.h"
#include "app/SceneInstallers.h"

namespace app {

Game::Game(const GameOptions& options, engine::IClock& clock, Contexts& contexts)
    : _loop(clock),
      _preferences(options.Data),
      _stage(_loop),
      _screen(_stage.Root(), "Screen", 9.0 / 16),  // a desktop's window may be wider than any phone
      _project("Project", _loop),
      _scenes(_project, _loop, _screen),
      _lastFrame(clock.UnixMilliseconds()) {
  _stage.Window().setColor("#2A2340");
  _project.BindInstance<engine::Lifecycle>(_lifecycle);
  _project.BindInstance<engine::Preferences>(_preferences);
  _project.BindInstance<ui::Stage>(_stage);
  _project.BindInstance<ui::Keys>(_stage.Keys());
  _project.BindInstance<engine::Scenes>(_scenes);
  InstallProject(_project, options, contexts);
  _project.Start();
  _subscriptions += _lifecycle.AfterPause([this] { _preferences.FlushAndWait(); });
  _subscriptions += _lifecycle.OnPause([this](bool) { _lastFrame = _loop.Clock().UnixMilliseconds(); });

  DeclareScenes(_scenes, contexts);
  _scenes.Load("SplashScene", engine::ESceneMode::Single, [this] { _scenes.RunContext("SplashContext"); });
}

void Game::RunFrame() {
  // Nobody tells the program that its computer sleeps, and the steady clock sleeps too. Nor does anybody say
  // that the calendar was set back: what is counted in it would be ahead until the next pause.
  constexpr std::int64_t Sleep = 60'000;
  const std::int64_t now = _loop.Clock().UnixMilliseconds();
  if (std::abs(now - std::exchange(_lastFrame, now)) >= Sleep && !_lifecycle.IsPaused()) {
    _lifecycle.SetPaused(true);
    _lifecycle.SetPaused(false);
  }
  _loop.RunFrame();
}

Game::~Game() {
  _lifecycle.Quit();
  _scenes.UnloadAll();
  _project.End();
}

}  // namespace app
