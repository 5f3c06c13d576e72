#pragma once

#include <string>

namespace quests {

// How far a counter has come, in words: "7/ 10".
class IDisplayEventStrategy {
 public:
  virtual ~IDisplayEventStrategy() = default;
  // The counter that it is for.
  virtual std::string EventName() const = 0;
  virtual std::string GetValues(int currentValue, int maxValue) const = 0;
};

}  // namespace quests
