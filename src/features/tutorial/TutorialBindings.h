#pragma once

#include "engine/Scope.h"

namespace tutorial {

// Of the game scene.
void BindTutorial(engine::Scope& scope);

}  // namespace tutorial
