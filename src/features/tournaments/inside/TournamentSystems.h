#pragma once

#include "engine/Scope.h"

namespace tournaments {

// They ask the server when a clock has run out, and keep the tournament window in step.
void BindTournamentSystems(engine::Scope& scope);

}  // namespace tournaments
