#pragma once

namespace engine {
class Scope;
}

namespace bingo {

// What carries out the commands about the bingo.
void BindBingoCommandSystems(engine::Scope& project);
// What counts the recipes' items, and checks a craft.
void BindBingoRecipeSystems(engine::Scope& game);
// What keeps the windows in step with items and season, and ends the season.
void BindBingoItemSystems(engine::Scope& game);

}  // namespace bingo
