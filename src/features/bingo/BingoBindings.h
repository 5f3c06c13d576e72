#pragma once

namespace engine {
class Scope;
}

namespace bingo {

// What there is to collect, and the player's items.
void BindBingoProject(engine::Scope& scope);
// The season, its windows, and what leads from one to the other.
void BindBingoGame(engine::Scope& scope);

}  // namespace bingo
