#pragma once

#include "engine/Scope.h"

namespace quests {

// What the game scene has of them.
void BindQuestsGame(engine::Scope& scope);

}  // namespace quests
