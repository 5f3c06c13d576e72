#pragma once

namespace engine {
class Scope;
}

namespace lootboxes {

// When they run is told in app/RunOrder.cpp.

// They carry requests to the server, and out what it confirmed.
void BindLootboxRequestSystems(engine::Scope& scope);
// They give the free lootbox back, and keep the shop and the home screen in step.
void BindLootboxStateSystems(engine::Scope& scope);

}  // namespace lootboxes
