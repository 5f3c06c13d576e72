/*
 * Entry points that register the bonuses, for the project and for the game.
 */
#pragma once

namespace engine {
class Scope;
}

namespace bonuses {

void BindBonusesProject(engine::Scope& scope);
void BindBonusesGame(engine::Scope& scope);

}  // namespace bonuses
