/*
 * Gives the values for weekdays, Sunday first, and for the status of a day.
 */
#pragma once

namespace streak {

enum class DayOfWeek { Sunday, Monday, Tuesday, Wednesday, Thursday, Friday, Saturday };

enum class EStreakDayStatus { Completed = 1, NotCompleted, Frozen };

}  // namespace streak
