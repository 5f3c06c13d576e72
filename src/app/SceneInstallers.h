#pragma once

namespace engine {
class Scenes;
}

namespace app {

struct Contexts;

// The splash, the load screen and the game itself, each with what its scope binds.
void DeclareScenes(engine::Scenes& scenes, Contexts& contexts);

}  // namespace app
