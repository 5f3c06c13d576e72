#pragma once

#include "engine/Scope.h"

namespace core {

// What the project's scope offers to every feature. Needs engine::Preferences.
void BindCore(engine::Scope& scope);

}  // namespace core
