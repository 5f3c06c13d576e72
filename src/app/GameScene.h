#pragma once

namespace engine {
class Scope;
}
namespace ui {
class Node;
}

namespace app {

struct Contexts;

// Everything that lives as long as the game itself is played, in the order it starts.
void InstallGameScene(engine::Scope& scope, ui::Node& root, Contexts& contexts);

}  // namespace app
