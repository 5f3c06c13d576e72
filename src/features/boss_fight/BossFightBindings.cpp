/*
 * Registers the boss fight's parts with the dependency scope in two separate steps: settings and
 * platform pictures in one, and the data, service, systems, animations and windows of the fight
 * itself in the other.
 */
#include "features/boss_fight/BossFightBindings.h"

#include "features/boss_fight/BossFightPlatformsDatabase.h"
#include "features/boss_fight/BossFightWindow.h"
#include "features/boss_fight/inside/BossFightSystems.h"
#include "features/boss_fight/view/BossFightController.h"
#include "features/boss_fight/view/BossOutcomeControllers.h"
#include "settings/Assets.h"
#include "ui/UiBindings.h"

namespace boss_fight {

void BindBossFightProject(engine::Scope& scope) {
  settings::BindAssets<BossFightSettingsDatabase, BossFightPlatformsDatabase>(scope);
}

void BindBossFightGame(engine::Scope& scope) {
  settings::BindAssets<BossInfoDatabase, BossSpriteDatabase, UnitsDamageDatabase, BossFightAnimationDatabase>(
      scope);
  // Bound under the interface for other features and as itself for code that needs the concrete
  // class.
  scope.Bind<BossFightService>().As<IBossFightService>().AsSelf();
  ecs::BindSystems<BossFightVictorySystem, BossFightDefeatSystem>(scope);

  scope.Bind<BossHangarsAnimationController>().As<IBossHangarsAnimationController>().AsSelf();
  scope.Bind<BossFightAnimationController>().AsSelf();
  ui::BindWindow<BossFightWindow>(scope);
  ui::BindUiView<BossFightController, BossFightView>(scope).As<IBossFightController>();
  ui::BindWindow<BossVictoryWindow>(scope);
  ui::BindUiView<BossVictoryController, BossVictoryView>(scope).As<IBossVictoryController>();
  ui::BindWindow<BossDefeatWindow>(scope);
  // Unlike the other two window controllers, this one is bound without an interface.
  ui::BindUiView<BossDefeatController, BossDefeatView>(scope);
}

}  // namespace boss_fight
