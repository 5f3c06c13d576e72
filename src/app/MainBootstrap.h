#pragma once

#include "core/IBootstrap.h"
#include "ecs/Context.h"
#include "ecs/System.h"
#include "engine/Hooks.h"

namespace app {

// Runs the systems of one scope in the given order. What one of them throws is logged, and the next one runs.
class MainBootstrap : public core::IBootstrap,
                      public engine::IInitializable,
                      public engine::ITickable,
                      public engine::ILateTickable,
                      public engine::IDisposable {
 public:
  MainBootstrap(std::vector<ecs::AnyContext*> contexts, std::vector<ecs::System*> systems)
      : _contexts(std::move(contexts)), _systems(std::move(systems)) {}

  void Pause(bool isPaused) override { _isPaused = isPaused; }
  void Reset() override;

  void Initialize() override;
  void Tick() override;
  // The end of the frame for the entities that were flagged as destroyed.
  void LateTick() override;
  void Dispose() override;

 private:
  void EmptyContexts();

  const std::vector<ecs::AnyContext*> _contexts;
  const std::vector<ecs::System*> _systems;
  bool _isPaused = false;
};

}  // namespace app
