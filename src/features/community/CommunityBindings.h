#pragma once

#include "engine/Scope.h"

namespace community {

// What the game scene has of it.
void BindCommunityGame(engine::Scope& scope);

}  // namespace community
