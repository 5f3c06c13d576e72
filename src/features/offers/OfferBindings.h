/*
 * Declares the feature's two binding functions; Scope is only forward-declared, which spares
 * includers the engine's header.
 */
#pragma once

namespace engine {
class Scope;
}

namespace offers {

void BindOffersProject(engine::Scope& scope);
void BindOffersGame(engine::Scope& scope);

}  // namespace offers
