#pragma once

#include "engine/Scope.h"

namespace profile {

// The profile itself, which lives as long as the program.
void BindProfileProject(engine::Scope& scope);
// Levels and locations, which need the board.
void BindProfileGame(engine::Scope& scope);
void BindProfileViews(engine::Scope& scope);

}  // namespace profile
