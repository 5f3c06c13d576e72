#pragma once

namespace engine {

// What a scope calls on the objects it binds. Orders decide first, then the order of binding.

class IInitializable {
 public:
  virtual ~IInitializable() = default;
  // Once, when the scope has started and everything in it can be asked for.
  virtual void Initialize() = 0;
};

class ITickable {
 public:
  virtual ~ITickable() = default;
  virtual void Tick() = 0;
};

class IFixedTickable {
 public:
  virtual ~IFixedTickable() = default;
  // Every 0.02 s of game time.
  virtual void FixedTick() = 0;
};

class ILateTickable {
 public:
  virtual ~ILateTickable() = default;
  virtual void LateTick() = 0;
};

class IDisposable {
 public:
  virtual ~IDisposable() = default;
  // When the scope ends, in reverse. An order for initialising alone doesn't count here.
  virtual void Dispose() = 0;
};

class ILateDisposable {
 public:
  virtual ~ILateDisposable() = default;
  // After every Dispose of the scope.
  virtual void LateDispose() = 0;
};

}  // namespace engine
