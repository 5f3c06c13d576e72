#pragma once

namespace engine {
class Scope;
}

namespace lootboxes {

void BindJackpotsProject(engine::Scope& scope);
// Both pools, and what shows that of the capsules.
void BindJackpotsGame(engine::Scope& scope);

}  // namespace lootboxes
