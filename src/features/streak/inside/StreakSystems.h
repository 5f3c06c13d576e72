#pragma once

namespace engine {
class Scope;
}

namespace streak {

// When they run is told in app/RunOrder.cpp.
void BindStreakProjectSystems(engine::Scope& scope);
void BindStreakGameSystems(engine::Scope& scope);

}  // namespace streak
