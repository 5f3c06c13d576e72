#pragma once

#include "engine/Scope.h"

namespace session {

// The connection to the game server and what hangs on it, for the project scope. If an IGameServer is bound,
// the game talks to that one.
void BindNet(engine::Scope& scope);

// For the game scene.
void BindNetGame(engine::Scope& scope);

}  // namespace session
