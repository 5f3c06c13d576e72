#pragma once

namespace core {

// Runs the systems of a scope.
class IBootstrap {
 public:
  virtual ~IBootstrap() = default;
  // While paused, no system runs and no entity is destroyed.
  virtual void Pause(bool isPaused) = 0;
  // A new start: destroys the entities of the scope's contexts, unseen by its systems, and initialises the
  // systems again.
  virtual void Reset() = 0;
};

}  // namespace core
