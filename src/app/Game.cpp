#include "app/Game.h"

#include "core/view/SplashView.h"

namespace app {

namespace {

void InstallSplashScene(engine::Scope& scope, ui::Node& root) {
  scope.Bind<core::SplashView>().AsSelf().With(&root);
  scope.Get<core::SplashView>().SetActive(true);
}

}  // namespace

Game::Game(const GameOptions& options, engine::IClock& clock)
    : _loop(clock), _stage(_loop), _project("Project", _loop), _scenes(_project, _loop, _stage.Root()) {
  (void)options;
  _project.BindInstance<engine::Lifecycle>(_lifecycle);
  _project.BindInstance<ui::Stage>(_stage);
  _project.BindInstance<engine::Scenes>(_scenes);
  _project.Start();

  _scenes.Declare("SplashScene", "SplashContext", InstallSplashScene);
  _scenes.Load("SplashScene", engine::ESceneMode::Single, [this] { _scenes.RunContext("SplashContext"); });
}

Game::~Game() {
  _lifecycle.Quit();
  _scenes.UnloadAll();
  _project.End();
}

}  // namespace app
