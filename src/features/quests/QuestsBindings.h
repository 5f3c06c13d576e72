#pragma once

#include "engine/Scope.h"

namespace quests {

// Their tables, which the server may replace.
void BindQuestsProject(engine::Scope& scope);
void BindQuestsGame(engine::Scope& scope);

}  // namespace quests
