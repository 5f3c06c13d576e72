#pragma once

#include "features/board/ItemContext.h"

namespace board {

// Boxes wait in a queue, drop into common hangars as these become free, and turn into their unit when opened.
class IBoxService {
 public:
  virtual ~IBoxService() = default;
  // With a unit that suits the player's best one.
  virtual ItemEntity& CreateBoxForQueue(EBoxType type) = 0;
  virtual ItemEntity& CreateBoxForQueue(int unitId, EBoxType type) = 0;
  virtual void SpawnBoxesFromQueue() = 0;
  virtual void UseBox(ItemEntity& box) = 0;
};

}  // namespace board
