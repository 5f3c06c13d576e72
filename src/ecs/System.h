#pragma once

namespace ecs {

// What the bootstrap of a scope runs. A system overrides the calls it needs. Its room binds it,
//
//   scope.Bind<MergeUnitSystem>().As<ecs::System>();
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

}  // namespace ecs
