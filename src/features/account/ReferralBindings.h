#pragma once

#include "engine/Scope.h"

namespace account {

// Who brought this player to the game.
void BindReferralsProject(engine::Scope& scope);

}  // namespace account
