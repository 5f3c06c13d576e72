#pragma once

namespace engine {
class Scope;
}

namespace app {

struct Contexts;

// Each binds the contexts of its scope, what tells of their changes, and the bootstrap that runs every system
// bound in the scope. The game scene's comes after all that is bound there: then services of order 0 and
// below initialise before the systems, those of a higher order after them.
void InstallProjectEcs(engine::Scope& scope, Contexts& contexts);
void InstallGameEcs(engine::Scope& scope, Contexts& contexts);

}  // namespace app
