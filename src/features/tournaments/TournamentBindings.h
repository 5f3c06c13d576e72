#pragma once

#include "engine/Scope.h"

namespace tournaments {

// What the server says of the tournament, heard from the start on, and the tables.
void BindTournamentsProject(engine::Scope& scope);
void BindTournamentsGame(engine::Scope& scope);

}  // namespace tournaments
