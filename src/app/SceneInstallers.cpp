#include "app/SceneInstallers.h"

#include "app/Contexts.h"
#include "app/GameScene.h"
#include "core/view/SplashView.h"
#include "engine/Scenes.h"

namespace app {

namespace {

void InstallSplashScene(engine::Scope& scope, ui::Node& root) {
  scope.Bind<core::SplashView>().AsSelf().With(&root);
  scope.Get<core::SplashView>().SetActive(true);
}

}  // namespace

void DeclareScenes(engine::Scenes& scenes, Contexts& contexts) {
  scenes.Declare("SplashScene", "SplashContext", InstallSplashScene);
  scenes.Declare("GameScene", "GameContext", [&contexts](engine::Scope& scope, ui::Node& root) {
    InstallGameScene(scope, root, contexts);
  });
}

}  // namespace app
