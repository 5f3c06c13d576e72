#pragma once

#include "engine/Scope.h"

namespace ui {

// The generic popups of the game scene.
void BindPopups(engine::Scope& scope);

}  // namespace ui
