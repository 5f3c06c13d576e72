/*
 * Declares two functions that take an engine scope by reference, for which the forward declaration
 * is enough.
 */
#pragma once

namespace engine {
class Scope;
}

namespace cards {

void BindCoachProjectSystems(engine::Scope& scope);
void BindCoachGameSystems(engine::Scope& scope);

}  // namespace cards
