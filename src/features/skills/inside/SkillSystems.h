/*
 * Declares the binding of skill systems to the project and game scopes.
 */
#pragma once

namespace engine {
class Scope;
}

namespace skills {

void BindSkillProjectSystems(engine::Scope& scope);
void BindSkillGameSystems(engine::Scope& scope);

}  // namespace skills
