#pragma once

#include "features/streak/DayStreakContext.h"

namespace streak {

// Shows the days of this week.
class IStreakDayHandler {
 public:
  virtual ~IStreakDayHandler() = default;
  virtual void ClearDays() = 0;
  virtual void AddDay(DayStreakEntity& day) = 0;
  virtual void RemoveDay(DayOfWeek day) = 0;
  virtual void UpdateDay(DayStreakEntity& day) = 0;
};

// Shows the streak itself. A guest has none, so this may come long after the start.
class IStreakInitializable {
 public:
  virtual ~IStreakInitializable() = default;
  virtual void InitializeStreak(DayStreakEntity& data) = 0;
  // Also when another day begins.
  virtual void LinkCurrentDay(DayStreakEntity&) {}
};

}  // namespace streak
