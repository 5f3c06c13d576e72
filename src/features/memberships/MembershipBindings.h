/*
 * Declares the two functions that register the memberships, one for the project and one for the
 * game.
 */
#pragma once

namespace engine {
class Scope;
}

namespace memberships {

void BindMembershipsProject(engine::Scope& scope);
void BindMembershipsGame(engine::Scope& scope);

}  // namespace memberships
