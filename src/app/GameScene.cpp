#include "app/GameScene.h"

#include "app/EcsInstallers.h"
#include "features/economy/EconomyBindings.h"
#include "features/profile/ProfileBindings.h"
#include "features/tutorial/TutorialBindings.h"
#include "ui/GameUiBindings.h"
#include "ui/HomeWindow.h"
#include "ui/ShellBindings.h"
#include "ui/WindowSignals.h"

namespace app {

namespace {

// After the services and controllers, which begin with order 0.
class GameSceneInitializeService : public engine::IInitializable {
 public:
  explicit GameSceneInitializeService(engine::SignalBus& bus) : _bus(bus) {}
  void Initialize() override { ui::OpenWindow<ui::HomeWindow>(_bus); }

 private:
  engine::SignalBus& _bus;
};

}  // namespace

void InstallGameScene(engine::Scope& scope, ui::Node& root, Contexts& contexts) {
  ui::BindGameUi(scope, root);
  ui::BindShellGame(scope);
  tutorial::BindTutorialGame(scope);
  economy::BindEconomyGame(scope);
  profile::BindProfileGame(scope);
  ui::BindBackground(scope);
  scope.Bind<GameSceneInitializeService>().InitializeOrder(20);
  InstallGameEcs(scope, contexts);
}

}  // namespace app
