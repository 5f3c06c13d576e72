#pragma once

namespace core {

// For what a service does at the end of each loading, when the player's progress is there.
class IInitializeAfterGameLoad {
 public:
  virtual ~IInitializeAfterGameLoad() = default;
  virtual void InitializeAfterLoad() = 0;
};

}  // namespace core
