#pragma once

namespace engine {
class Scope;
}

namespace board {

// The board on the screen.
void BindBoardViews(engine::Scope& scope);

}  // namespace board
