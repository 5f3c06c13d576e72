#pragma once

namespace engine {
class Scope;
}

namespace app {

struct Contexts;
struct GameOptions;

// Everything that lives as long as the process, in the order it starts.
void InstallProject(engine::Scope& scope, const GameOptions& options, Contexts& contexts);

}  // namespace app
