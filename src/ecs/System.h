#pragma once

#include "engine/Scope.h"

namespace ecs {

// What the bootstrap of a scope runs. A system overrides the calls it needs. Its room binds it,
//
//   ecs::BindSystems<MergeUnitSystem, RemoveItemSystem>(scope);
//
// and app/RunOrder.cpp says when it runs.
class System {
 public:
  virtual ~System() = default;
  // When the system's scope starts, and again after every reset.
  virtual void Initialize() {}
  // Every frame.
  virtual void Update() {}
  // A reset: forget what was collected.
  virtual void Clear() {}
};

template <class... TSystems>
void BindSystems(engine::Scope& scope) {
  (scope.Bind<TSystems>().template As<System>(), ...);
}

}  // namespace ecs
