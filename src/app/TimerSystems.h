#pragma once

namespace engine {
class Scope;
}

namespace app {

// The countdowns of cards, skills, lootboxes, the shop, the streak, the bingo season and the tournament. They
// stand still while there is no game scene, and catch up with the server's clock when there is one again.
void BindTimerSystems(engine::Scope& scope);

}  // namespace app
