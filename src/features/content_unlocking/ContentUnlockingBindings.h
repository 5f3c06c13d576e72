/*
 * Offers the single call that sets up content unlocking.
 */
#pragma once

#include "engine/Scope.h"

namespace content_unlocking {

void BindContentUnlockingGame(engine::Scope& scope);

}  // namespace content_unlocking
