/*
 * Turns a counter's progress into the text shown for it, with one rule for ordinary counts and one
 * for time.
 */
#pragma once

#include "features/quests/IDisplayEventStrategy.h"

namespace quests {

// For all counters without their own.
class DefaultDisplayEventStrategy : public IDisplayEventStrategy {
 public:
  std::string EventName() const override { return "default"; }
  std::string GetValues(int currentValue, int maxValue) const override {
    // Capped at the goal: 12 of 10 is shown as "10/ 10".
    return std::to_string(std::min(currentValue, maxValue)) + "/ " + std::to_string(maxValue);
  }
};

// Seconds are shown as minutes.
class SessionTimeDisplayEventStrategy : public DefaultDisplayEventStrategy {
 public:
  std::string EventName() const override { return "game.sessiontimeS"; }
  std::string GetValues(int currentValue, int maxValue) const override {
    // Whole minutes, rounded down: 150 of 600 seconds give "2/ 10".
    return DefaultDisplayEventStrategy::GetValues(currentValue / 60, maxValue / 60);
  }
};

}  // namespace quests
