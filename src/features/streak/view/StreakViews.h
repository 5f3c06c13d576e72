// What several screens show of the streak.
#pragma once

#include "ecs/LinkableView.h"
#include "features/streak/IStreakDayHandler.h"
#include "features/streak/view/StreakStyles.h"
#include "ui/UiCollections.h"

namespace streak {

// The length of the streak, in any text.
class ActiveStreakDurationView : public ecs::LinkableView<DayStreakEntity>,
                                 public IActiveStreakDurationAddedListener {
 public:
  // Keeps a reference, so the text must live as long as this view; the screens hold both as
  // members.
  explicit ActiveStreakDurationView(ui::Text& text) : _text(text) {}
  void OnActiveStreakDurationAdded(DayStreakEntity&, int value) override { _text.Set(std::to_string(value)); }

 private:
  // The present value is written first, so the text is right even if no change ever follows.
  void Listen(DayStreakEntity& data) override {
    OnActiveStreakDurationAdded(data, data.ActiveStreakDuration().Value);
    data.AddActiveStreakDurationAddedListener(*this);
  }
  // The old text stays until the next link writes over it.
  void Clear() override {}

  ui::Text& _text;
};

// What the streak adds to the income.
class StreakIncomeView : public ecs::LinkableView<DayStreakEntity>, public IIncomeBonusAddedListener {
 public:
  explicit StreakIncomeView(ui::Text& text) : _text(text) {}
  // A bonus of 12 reads "+12%".
  void OnIncomeBonusAdded(DayStreakEntity&, const engine::Decimal& value) override {
    _text.Set("+" + value.ToString() + "%");
  }

 private:
  // Expects the entity that holds the income bonus, not the one with the duration and the timer.
  void Listen(DayStreakEntity& bonus) override {
    OnIncomeBonusAdded(bonus, bonus.IncomeBonus().Value);
    bonus.AddIncomeBonusAddedListener(*this);
  }
  void Clear() override {}

  ui::Text& _text;
};

// How long this day still lasts.
class StreakTimerView : public ecs::LinkableView<DayStreakEntity>,
                        public IDayStreakTimerTimeLeftAddedListener {
 public:
  explicit StreakTimerView(ui::Text& text) : _text(text) {}
  void OnTimerTimeLeftAdded(DayStreakEntity& data, std::int64_t seconds) override;

 private:
  void Listen(DayStreakEntity& data) override {
    // The time may not be known yet when the view is linked; the text then stays as it is until
    // the first value comes.
    if (data.HasTimerTimeLeft()) OnTimerTimeLeftAdded(data, data.TimerTimeLeft().Seconds);
    data.AddDayStreakTimerTimeLeftAddedListener(*this);
  }
  void Clear() override {}

  ui::Text& _text;
};

class StreakCalendarItemView : public ui::UiView {
 public:
  using UiView::UiView;
  // The key by which GetDay finds the item. AddDay sets it right after creating the item, as until
  // then it would pass for Sunday.
  DayOfWeek Day = DayOfWeek::Sunday;
  ui::Text DayNameKey{this, "dayNameKey"};
  ui::Image DayStatusImage{this, "dayStatusImage"};
  // Burst by StreakController near the end of a celebration, just before the item turns to
  // completed.
  ui::Particles FireAnimation{this, "fireAnimation"};
};

// A list that can also be searched by weekday, which is how both the calendar and the celebration
// reach an item.
class StreakCalendarCollectionView : public ui::UiListCollection<StreakCalendarItemView> {
 public:
  using UiListCollection::UiListCollection;
  // Throws when it has no such day.
  StreakCalendarItemView& GetDay(DayOfWeek day) const;
};

// Wraps the list so that the streak window and the career panel can each nest a calendar.
class StreakCalendarView : public ui::UiView {
 public:
  using UiView::UiView;
  StreakCalendarCollectionView Days{this, "days"};
};

// Keeps a calendar as the server tells it.
class StreakCalendar : public IStreakDayHandler {
 public:
  // Serves one list, so every calendar on screen takes an object of its own. Both references must
  // outlive it.
  StreakCalendar(StreakCalendarCollectionView& days, const StreakStyleDatabase& styles)
      : _days(days), _styles(styles) {}

  void ClearDays() override { _days.Clear(); }
  void AddDay(DayStreakEntity& day) override;
  // GetDay throws for a weekday that isn't there, so a day has to be added before it can be
  // removed.
  void RemoveDay(DayOfWeek day) override { _days.Remove(_days.GetDay(day)); }
  // Also the last step of AddDay. It sets the status picture and the highlight but leaves the name
  // alone.
  void UpdateDay(DayStreakEntity& day) override;

 private:
  StreakCalendarCollectionView& _days;
  const StreakStyleDatabase& _styles;
};

}  // namespace streak
