#include "features/boss_fight/BossFightBindings.h"

#include "features/boss_fight/BossFightPlatformsDatabase.h"
#include "features/boss_fight/BossFightSettingsDatabase.h"
#include "settings/Assets.h"

namespace boss_fight {

void BindBossFightProject(engine::Scope& scope) {
  settings::BindAssets<BossFightSettingsDatabase, BossFightPlatformsDatabase>(scope);
}

}  // namespace boss_fight
