// The streak on the home screen and in the career window.
#pragma once

#include "engine/Hooks.h"
#include "engine/SignalBus.h"
#include "features/streak/view/StreakViews.h"
#include "ui/NotificationDotView.h"

namespace streak {

// Reminds of the day as long as it isn't completed.
class StreakSidebarItemView : public ui::UiView,
                              public ecs::LinkableView<DayStreakEntity>,
                              public IDayStatusAddedListener {
 public:
  using UiView::UiView;
  ui::Button Button{this, "button"};
  ui::Text ActiveStreakDuration{this, "activeStreakDuration"};
  // A click on the button turns it off, though the day may still be open.
  ui::NotificationDotView DayStreakDot{this, "dayStreakDot"};

  // Follows the entity with the streak's data, while the item itself follows the current day. That
  // is why the controller relinks the two separately.
  ActiveStreakDurationView Duration{ActiveStreakDuration};

  void OnDayStatusAdded(DayStreakEntity&, EStreakDayStatus value) override {
    // Any status but NotCompleted hides the item, so completing the day takes the reminder away.
    value == EStreakDayStatus::NotCompleted ? Show() : Hide();
  }

 private:
  void Listen(DayStreakEntity& today) override;
  // Nothing to reset here: Listen writes the status of the next day over the old one.
  void Clear() override {}
};

class StreakSidebarController : public engine::IInitializable, public IStreakInitializable {
 public:
  StreakSidebarController(StreakSidebarItemView& view, engine::SignalBus& bus) : _view(view), _bus(bus) {}

  void Initialize() override;
  void InitializeStreak(DayStreakEntity& data) override { _view.Duration.Relink(data); }
  // After this the item follows the status of the given day and no longer that of the former one.
  void LinkCurrentDay(DayStreakEntity& day) override { _view.Relink(day); }

 private:
  StreakSidebarItemView& _view;
  engine::SignalBus& _bus;
  engine::Subscription _click;
};

// In the career window. A guest is told how to get a streak.
class StreakPanelView : public ui::UiView,
                        public ecs::LinkableView<DayStreakEntity>,
                        public IDayStatusAddedListener {
 public:
  // The styles are needed to turn a day's status into a sprite.
  StreakPanelView(ui::Node* place, const StreakStyleDatabase& styles) : UiView(place), _styles(styles) {}
  ui::Object StreakContainer{this, "streakContainer"};
  ui::Image StreakStatus{this, "streakStatus"};
  ui::Text ActiveStreakDuration{this, "activeStreakDuration"};
  ui::Text StreakIncome{this, "streakIncome"};
  ui::Nested<StreakCalendarView> Calendar{this, "calendar"};
  ui::Text TimerText{this, "timerText"};
  ui::Object LoginContainer{this, "loginContainer"};
  ui::Button StreakLoginButton{this, "streakLoginButton"};

  ActiveStreakDurationView Duration{ActiveStreakDuration};
  StreakIncomeView Income{StreakIncome};
  StreakTimerView Timer{TimerText};

  // Exactly one of the two containers is active at a time.
  void SetSigned(bool isSigned) {
    StreakContainer.SetActive(isSigned);
    LoginContainer.SetActive(!isSigned);
  }
  // The status changes just the picture here; unlike the sidebar item, the panel stays visible on
  // a completed day.
  void OnDayStatusAdded(DayStreakEntity&, EStreakDayStatus value) override {
    StreakStatus.Set(_styles.GetStatusSprite(value));
  }

 private:
  void Listen(DayStreakEntity& today) override;
  void Clear() override {}

  const StreakStyleDatabase& _styles;
};

// Starts with the guest's look in Initialize and turns to the streak once InitializeStreak is
// called. The login button opens the login window, and the panel itself changes nothing until the
// data comes.
class StreakPanelController : public engine::IInitializable, public IStreakInitializable {
 public:
  StreakPanelController(StreakPanelView& view, engine::SignalBus& bus, DayStreakContext& streak)
      : _view(view), _bus(bus), _streak(streak) {}

  void Initialize() override;
  void InitializeStreak(DayStreakEntity& data) override;
  // The panel's own link is to the current day, for the status picture. Duration, timer and income
  // have links of their own, made in InitializeStreak.
  void LinkCurrentDay(DayStreakEntity& day) override { _view.Relink(day); }

 private:
  StreakPanelView& _view;
  engine::SignalBus& _bus;
  // Needed for the income bonus, which sits in another entity than the data given to
  // InitializeStreak.
  DayStreakContext& _streak;
  engine::Subscription _click;
};

}  // namespace streak
