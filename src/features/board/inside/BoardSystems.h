#pragma once

namespace engine {
class Scope;
}

// The systems of the game scene, each group in a file of its own. When they run is told in app/RunOrder.cpp.
namespace board {

// Carry out what is to be changed on the board.
void BindCommandSystems(engine::Scope& scope);
// Hand each drag to those who take part in it.
void BindDragSystems(engine::Scope& scope);
// Prepare the board, and tell others what has changed on it.
void BindFieldSystems(engine::Scope& scope);

}  // namespace board
