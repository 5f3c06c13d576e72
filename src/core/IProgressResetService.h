#pragma once

namespace core {

class IProgressResetService {
 public:
  virtual ~IProgressResetService() = default;
  // Clears the board for a new location. Its first coins are worth some cats of this level.
  virtual void ResetProgress(int lowerUnitLevel) = 0;
};

}  // namespace core
