#pragma once

#include "engine/Scope.h"

namespace economy {

// The currency bar and the track, for the windows that show them.
void BindEconomyViews(engine::Scope& scope);

}  // namespace economy
