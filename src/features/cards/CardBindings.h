#pragma once

namespace engine {
class Scope;
}

namespace cards {

// Cards, their service and their tables live as long as the program.
void BindCardsProject(engine::Scope& scope);
void BindCardsGame(engine::Scope& scope);

}  // namespace cards
