#pragma once

#include <span>
#include <vector>

#include "ecs/System.h"

namespace app {

// The order in which the systems of a scope run in every frame.
std::span<const char* const> ProjectRunOrder();
std::span<const char* const> GameRunOrder();

// Sorts what a scope has bound. A system without a place is logged and left out.
std::vector<ecs::System*> InRunOrder(std::span<const char* const> order, std::vector<ecs::System*> systems);

}  // namespace app
