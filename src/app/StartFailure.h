#pragma once

#include <exception>

namespace app {

// Tells the player why the game can't start. Returns when he has read it, with the program's exit code.
int ShowStartFailure(const std::exception& failure);

}  // namespace app
