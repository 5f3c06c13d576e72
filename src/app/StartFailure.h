#pragma once

#include <exception>

namespace app {

// Tells the player why the game can't start, and returns when he has read it.
void ShowStartFailure(const std::exception& failure);

}  // namespace app
