#pragma once

#include "engine/Scope.h"

namespace ui {

// Texts, themes and what else every scene shows or plays.
void BindShellProject(engine::Scope& scope);
// The game scene's words, sounds, vibration and effects. Needs its windows' canvases (UiBindings.h).
void BindShellGame(engine::Scope& scope);

}  // namespace ui
