/*
 * Entry points that register the boss fight with a dependency scope.
 */
#pragma once

namespace engine {
class Scope;
}

namespace boss_fight {

void BindBossFightProject(engine::Scope& scope);
void BindBossFightGame(engine::Scope& scope);

}  // namespace boss_fight
