/*
 * Registers the ads' bindings; the game's use the project's settings and service.
 */
#pragma once

namespace engine {
class Scope;
}

namespace ads {

void BindAdsProject(engine::Scope& scope);
void BindAdsGame(engine::Scope& scope);

}  // namespace ads
