#pragma once

#include "engine/Scope.h"

namespace tutorial {

// What the game scene has of it.
void BindTutorialGame(engine::Scope& scope);
void BindTutorialViews(engine::Scope& scope);

}  // namespace tutorial
