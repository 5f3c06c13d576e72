/*
 * Declares the three functions that register the gamble feature in a scope.
 */
#pragma once

namespace engine {
class Scope;
}

namespace gamble {

void BindGambleProject(engine::Scope& scope);
void BindGambleGame(engine::Scope& scope);
void BindGambleViews(engine::Scope& scope);

}  // namespace gamble
