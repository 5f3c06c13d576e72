// Everyone bound under one of these is told.
#pragma once

#include "features/board/BoardTypes.h"

namespace board {

class IGameStateListener {
 public:
  virtual ~IGameStateListener() = default;
  virtual void OnGameState(EGameState gameState) = 0;
};

// The player begins or ends dragging a unit on the normal board.
class IGameUnitDraggingListener {
 public:
  virtual ~IGameUnitDraggingListener() = default;
  virtual void OnDragging(bool isDragging) = 0;
};

}  // namespace board
