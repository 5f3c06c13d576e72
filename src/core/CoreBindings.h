#pragma once

#include "engine/Scope.h"

namespace core {

// What the project's scope offers to every feature. Needs engine::Preferences.
void BindCore(engine::Scope& scope);
// The load scene's screens and services. Needs its windows.
void BindCoreLoad(engine::Scope& scope);
// What saves, pauses and reconnects while the game is played.
void BindCoreGame(engine::Scope& scope);

}  // namespace core
