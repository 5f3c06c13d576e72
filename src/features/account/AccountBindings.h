#pragma once

#include "engine/Scope.h"

namespace account {

// What outlives a scene: the way to the server.
void BindAccountProject(engine::Scope& scope);

// Registration, log-in and their windows.
void BindAccountGame(engine::Scope& scope);

}  // namespace account
