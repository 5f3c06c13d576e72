#pragma once

namespace ecs {

// What a bootstrap runs, in the run order. A system overrides the calls it needs.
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
