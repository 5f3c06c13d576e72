#pragma once

namespace economy {

class ISpeedBoost {
 public:
  virtual ~ISpeedBoost() = default;
  // Seconds; 0 or less when none is running.
  virtual float TimeLeft() const = 0;
  virtual bool IsFreeReady() const = 0;
};

}  // namespace economy
