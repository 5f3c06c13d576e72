/*
 * Drives one scope's systems through start, frames and teardown. Calls to a system's Initialize
 * and Update go through engine::Guard; contexts are called directly. A pause stops Tick and
 * LateTick alike.
 */
#include "app/MainBootstrap.h"

#include "engine/Log.h"

namespace app {

void MainBootstrap::Initialize() {
  for (ecs::System* system : _systems) {
    engine::Guard(typeid(*system), [system] { system->Initialize(); });
  }
}

void MainBootstrap::Tick() {
  if (_isPaused) return;
  for (ecs::System* system : _systems) {
    engine::Guard(typeid(*system), [system] { system->Update(); });
  }
}

void MainBootstrap::LateTick() {
  if (_isPaused) return;
  for (ecs::AnyContext* context : _contexts) context->DestroyFlagged();
}

// Unpauses before Initialize, so a reset during a pause leaves the next Tick running.
void MainBootstrap::Reset() {
  EmptyContexts();
  _isPaused = false;
  Initialize();
}

void MainBootstrap::Dispose() { EmptyContexts(); }

void MainBootstrap::EmptyContexts() {
  for (ecs::AnyContext* context : _contexts) context->Reset();
  // Also what they collected from the destruction itself.
  for (ecs::System* system : _systems) system->Clear();
}

}  // namespace app
