#include "app/SceneInstallers.h"

#include "app/Contexts.h"
#include "app/FrontWindowLog.h"
#include "app/GameScene.h"
#include "core/CoreBindings.h"
#include "core/ISceneLoadingService.h"
#include "core/view/SplashView.h"
#include "engine/Scenes.h"
#include "ui/UiBindings.h"

namespace app {

namespace {

class SplashSceneInitializeService : public engine::IInitializable {
 public:
  explicit SplashSceneInitializeService(core::ISceneLoadingService& loading) : _loading(loading) {}
  void Initialize() override { _loading.LoadGameFromSplash(); }

 private:
  core::ISceneLoadingService& _loading;
};

void InstallSplashScene(engine::Scope& scope, ui::Node& root) {
  scope.Bind<core::SplashView>().AsSelf().With(&root);
  scope.Get<core::SplashView>().SetActive(true);
  scope.Bind<SplashSceneInitializeService>();
}

void InstallLoadScene(engine::Scope& scope, ui::Node& root) {
  ui::BindWindows(scope, root);
  scope.Bind<FrontWindowLog>();
  core::BindCoreLoad(scope);
}

}  // namespace

void DeclareScenes(engine::Scenes& scenes, Contexts& contexts) {
  scenes.Declare("SplashScene", "SplashContext", InstallSplashScene);
  scenes.Declare("LoadScene", "LoadContext", InstallLoadScene);
  scenes.Declare("GameScene", "GameContext", [&contexts](engine::Scope& scope, ui::Node& root) {
    InstallGameScene(scope, root, contexts);
  });
}

}  // namespace app
