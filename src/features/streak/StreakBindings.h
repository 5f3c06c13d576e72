/*
 * Declares the bindings of the streak for the project and game scopes.
 */
#pragma once

namespace engine {
class Scope;
}

namespace streak {

void BindStreakProject(engine::Scope& scope);
void BindStreakGame(engine::Scope& scope);

}  // namespace streak
