#pragma once

#include "engine/Scope.h"

namespace economy {

// Balances, parameters and the units on the track, which all live as long as the program.
void BindEconomyProject(engine::Scope& scope);
// What makes them move while the game is played.
void BindEconomyGame(engine::Scope& scope);
// What sells for hard currency.
void BindHardShop(engine::Scope& scope);

}  // namespace economy
