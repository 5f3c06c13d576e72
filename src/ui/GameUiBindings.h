#pragma once

#include "engine/Scope.h"
#include "engine/ui/Node.h"

namespace ui {

// The game scene's windows that belong to no feature, and what the tutorial points and guides with.
void BindGameUi(engine::Scope& scope, Node& scene);

}  // namespace ui
