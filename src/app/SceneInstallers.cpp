#include "app/SceneInstallers.h"

#include "app/Contexts.h"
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
  (void)contexts;
  scenes.Declare("SplashScene", "SplashContext", InstallSplashScene);
}

}  // namespace app
