#pragma once

namespace engine {
class Scope;
}

namespace board {

// The board itself, which the save fills before play begins.
void BindBoardProject(engine::Scope& scope);
// Playing on it.
void BindBoardGame(engine::Scope& scope);

}  // namespace board
