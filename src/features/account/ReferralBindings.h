#pragma once

#include "engine/Scope.h"

namespace account {

// Who brought this player to the game.
void BindReferralsProject(engine::Scope& scope);
// Whom this player has brought.
void BindReferralsGame(engine::Scope& scope);

}  // namespace account
