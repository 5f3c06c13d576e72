#pragma once

#include "engine/Scope.h"

namespace session {

// What the project's scope offers to every feature. Needs engine::Preferences.
void BindSession(engine::Scope& scope);
// The load scene's screens and services. Needs its windows.
void BindSessionLoad(engine::Scope& scope);
// What saves, pauses and reconnects while the game is played.
void BindSessionGame(engine::Scope& scope);
// The player's place behind the scene's canvases. Needs the profile's signals.
void BindBackground(engine::Scope& scope);

}  // namespace session
