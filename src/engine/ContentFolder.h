#pragma once

#include <filesystem>

namespace engine {

// Where the game's data files are: $HANGAR_CATS_CONTENT, else beside the program, else in the checkout it was
// built from.
const std::filesystem::path& ContentFolder();

// Whether that is the checkout, so that a developer runs the game.
bool RunsFromCheckout();

}  // namespace engine
