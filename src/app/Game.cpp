#include "app/Game.h"

#include "app/ProjectScope.h"
#include "app/SceneInstallers.h"

namespace app {

Game::Game(const GameOptions& options, engine::IClock& clock, Contexts& contexts)
    : _loop(clock),
      _preferences(options.Data),
      _stage(_loop),
      _project("Project", _loop),
      _scenes(_project, _loop, _stage.Root()) {
  _project.BindInstance<engine::Lifecycle>(_lifecycle);
  _project.BindInstance<engine::Preferences>(_preferences);
  _project.BindInstance<ui::Stage>(_stage);
  _project.BindInstance<engine::Scenes>(_scenes);
  InstallProject(_project, options, contexts);
  _project.Start();
  _subscriptions += _lifecycle.AfterPause([this] { _preferences.FlushAndWait(); });

  DeclareScenes(_scenes, contexts);
  _scenes.Load("SplashScene", engine::ESceneMode::Single, [this] { _scenes.RunContext("SplashContext"); });
}

Game::~Game() {
  _lifecycle.Quit();
  _scenes.UnloadAll();
  _project.End();
}

}  // namespace app
