#pragma once

#include "engine/Streams.h"

namespace bingo {

class IBingoService {
 public:
  virtual ~IBingoService() = default;
  // What the server says to it comes as a reward, or as an error and the true amounts.
  virtual void CraftBingo(int recipeId) = 0;
  // Whether its answer is still awaited. Until then the player seems to have the items.
  virtual engine::Property<bool>& IsCrafting() = 0;
};

}  // namespace bingo
