#pragma once

#include "engine/Scope.h"

namespace home {

// The home window with its buttons and the tab bar, in the game scene.
void BindHome(engine::Scope& scope);

}  // namespace home
