#pragma once

namespace core {

class IGameRestart {
 public:
  virtual ~IGameRestart() = default;
  // Ends play and starts over: for another player, another language, or a connection that is gone for good.
  // The progress is saved first. Does nothing while a start is well under way.
  virtual void Restart() = 0;
};

}  // namespace core
