/*
 * Writes the time left and keeps the calendar's items in step with the day entities, matching them
 * by weekday.
 */
#include "features/streak/view/StreakViews.h"

#include "core/DateTimeHelper.h"
#include "engine/EnumNames.h"

namespace streak {

void StreakTimerView::OnTimerTimeLeftAdded(DayStreakEntity&, std::int64_t seconds) {
  _text.Set(core::DateTimeHelper::ToSpaceString_HH_MM(std::chrono::seconds(seconds)));
}

StreakCalendarItemView& StreakCalendarCollectionView::GetDay(DayOfWeek day) const {
  for (const auto& item : *this) {
    if (item->Day == day) return *item;
  }
  throw std::out_of_range("[StreakCalendarCollectionView] There is no " + engine::EnumName(day));
}

void StreakCalendar::AddDay(DayStreakEntity& day) {
  StreakCalendarItemView& item = _days.Create();
  // Must be set before UpdateDay, which finds the item again by this value.
  item.Day = day.DayOfWeek().Value;
  item.DayNameKey.Set(_styles.GetLocalizationKey(item.Day));
  UpdateDay(day);
}

void StreakCalendar::UpdateDay(DayStreakEntity& day) {
  StreakCalendarItemView& item = _days.GetDay(day.DayOfWeek().Value);
  item.DayStatusImage.Set(_styles.GetStatusSprite(day.DayStatus().Value));
  if (day.IsCurrentDay()) {
    item.DayNameKey.SetColor(_styles.CalendarActiveDayColor);
  } else {
    // Without this, a day that is no longer the current one would keep its highlight when updated.
    item.DayNameKey.ClearColor();
  }
}

}  // namespace streak
