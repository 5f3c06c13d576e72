#pragma once

namespace engine {
class Scope;
}

namespace cards {

// They keep cards, their screens and their skills in step. When they run is told in app/RunOrder.cpp.
void BindCardProjectSystems(engine::Scope& scope);
void BindCardGameSystems(engine::Scope& scope);

// They carry out what was asked of the cards.
void BindCardCommandProjectSystems(engine::Scope& scope);
void BindCardCommandGameSystems(engine::Scope& scope);

}  // namespace cards
