#pragma once

namespace board {

class IHangarAmountService {
 public:
  virtual ~IHangarAmountService() = default;
  // Adds or removes common hangars until there are as many as the player's level and bonuses give. Occupied
  // ones stay.
  virtual void UpdateHangarsAmount() = 0;
};

}  // namespace board
