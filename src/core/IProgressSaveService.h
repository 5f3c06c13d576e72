#pragma once

namespace core {

// Saves the progress while the game is played, on the device and on the server.
class IProgressSaveService {
 public:
  virtual ~IProgressSaveService() = default;
  // GameService begins and ends it, not the scope.
  virtual void Initialize() = 0;
  virtual void Dispose() = 0;

  // Both saves at once; but what still waits as a command is let through first.
  virtual void MakeSaves() = 0;
};

}  // namespace core
