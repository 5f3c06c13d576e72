#pragma once

namespace engine {
class Scope;
}

namespace lootboxes {

void BindLootboxesProject(engine::Scope& scope);
void BindLootboxesGame(engine::Scope& scope);
// What is seen of an opening.
void BindLootboxShow(engine::Scope& scope);

}  // namespace lootboxes
