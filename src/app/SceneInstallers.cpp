/*
 * Tells engine::Scenes which scenes exist: each gets a name, a context name and a function that
 * fills its scope. The splash starts the loading of the game as soon as its scope is initialized.
 */
#include "app/SceneInstallers.h"

#include "app/Contexts.h"
#include "app/FrontWindowLog.h"
#include "app/GameScene.h"
#include "engine/Scenes.h"
#include "session/SessionBindings.h"
#include "session/startup/ISceneLoadingService.h"
#include "session/view/SplashView.h"
#include "ui/UiBindings.h"

namespace app {

namespace {

class SplashSceneInitializeService : public engine::IInitializable {
 public:
  explicit SplashSceneInitializeService(session::ISceneLoadingService& loading) : _loading(loading) {}
  void Initialize() override { _loading.LoadGameFromSplash(); }

 private:
  session::ISceneLoadingService& _loading;
};

void InstallSplashScene(engine::Scope& scope, ui::Node& root) {
  scope.Bind<session::SplashView>().AsSelf().With(&root);
  // Shown during the installation itself, before the service below gets to start the loading.
  scope.Get<session::SplashView>().SetActive(true);
  scope.Bind<SplashSceneInitializeService>();
}

void InstallLoadScene(engine::Scope& scope, ui::Node& root) {
  ui::BindWindows(scope, root);
  scope.Bind<FrontWindowLog>();
  session::BindSessionLoad(scope);
}

}  // namespace

void DeclareScenes(engine::Scenes& scenes, Contexts& contexts) {
  scenes.Declare("SplashScene", "SplashContext", InstallSplashScene);
  scenes.Declare("LoadScene", "LoadContext", InstallLoadScene);
  // A lambda, since InstallGameScene needs the contexts as a third argument. They are held by
  // reference and must outlive the declared scene.
  scenes.Declare("GameScene", "GameContext", [&contexts](engine::Scope& scope, ui::Node& root) {
    InstallGameScene(scope, root, contexts);
  });
}

}  // namespace app
