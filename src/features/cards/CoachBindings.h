#pragma once

namespace engine {
class Scope;
}

namespace cards {

// Coaches at work, and back from a save.
void BindCoachesProject(engine::Scope& scope);
// The platform on the home screen, and the window where a coach is chosen for it.
void BindCoachesGame(engine::Scope& scope);

}  // namespace cards
