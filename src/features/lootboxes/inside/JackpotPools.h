#pragma once

namespace engine {
class Scope;
}

namespace lootboxes {

// They ask for the jackpots' pools, and move the amounts on the screen. When the systems run is told in
// app/RunOrder.cpp.
void BindJackpotPools(engine::Scope& scope);

}  // namespace lootboxes
