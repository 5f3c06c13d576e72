/*
 * Declares the streak window: its view, its controller and the type that joins them under
 * WindowNames::STREAK. InitializeStreak hands the streak's data to two small linked views, which
 * from then on write the length and the time left by themselves. The reward texts are instead read
 * from DayStreakContext when the window shows, the language changes or new streak information
 * comes.
 */
#pragma once

#include "engine/Hooks.h"
#include "engine/SignalBus.h"
#include "engine/Tweens.h"
#include "features/streak/StreakSignals.h"
#include "features/streak/view/StreakViews.h"
#include "ui/UiController.h"
#include "ui/VibrationService.h"
#include "ui/WindowBase.h"
#include "ui/WindowNames.h"
#include "ui/localization/ILocalization.h"

namespace streak {

// Both layouts share these elements; SetState decides which of them are seen.
class StreakView : public ui::UiView {
 public:
  using UiView::UiView;
  ui::Button BackButton{this, "backButton"};
  ui::Image DayImage{this, "dayImage"};
  ui::Particles DayFire{this, "dayFire"};
  ui::Text ActiveStreakDuration{this, "activeStreakDuration"};
  ui::Image ScrollableDaysCounter{this, "scrollableDaysCounter"};  // only its fill: how far it has rolled
  ui::Text OldStreakDaysAmount{this, "oldStreakDaysAmount"};
  ui::Text NewStreakDaysAmount{this, "newStreakDaysAmount"};
  ui::Object HeaderContainer{this, "headerContainer"};
  ui::Nested<StreakCalendarView> Calendar{this, "calendar"};
  ui::Object StreakRewardTexts{this, "streakRewardTexts"};
  ui::Text StatusRewardText{this, "statusRewardText"};
  ui::Text IncomeRewardText{this, "incomeRewardText"};
  ui::Object TimerContainer{this, "timerContainer"};
  ui::Text TimerText{this, "timerText"};
  ui::Button CloseRewardButton{this, "closeRewardButton"};  // covers all

  // These two keep references to the texts above, which are built first because members are
  // constructed in the order of their declaration.
  ActiveStreakDurationView Duration{ActiveStreakDuration};
  StreakTimerView Timer{TimerText};
};

// This week, and what the streak will bring. A completed day is celebrated here.
class StreakController : public ui::UiController<StreakView>,
                         public engine::IInitializable,
                         public IStreakInitializable {
 public:
  StreakController(StreakView& view, engine::SignalBus& bus, engine::Tweens& tweens, DayStreakContext& streak,
                   const StreakStyleDatabase& styles, const StreakAnimationDatabase& animation,
                   const ui::ILocalizationProvider& texts, ui::IVibrationService& vibration)
      : UiController(view),
        _bus(bus),
        _tweens(tweens),
        _streak(streak),
        _styles(styles),
        _animation(animation),
        _texts(texts),
        _vibration(vibration) {}

  void Initialize() override;
  void InitializeStreak(DayStreakEntity& data) override;

 protected:
  void OnShow() override;

 private:
  // True gives the plain window, false the start of a celebration.
  void SetState(bool isDefault);
  void ShowRewards();
  void StartCompletedDayAnimation(const SignalOnStreakRewardSuccess& reward);
  void EndCompletedDayAnimation();

  engine::SignalBus& _bus;
  engine::Tweens& _tweens;
  DayStreakContext& _streak;
  const StreakStyleDatabase& _styles;
  const StreakAnimationDatabase& _animation;
  const ui::ILocalizationProvider& _texts;
  ui::IVibrationService& _vibration;
  // Kept so that the close button can end a celebration midway.
  engine::PlayingTween _celebration;
  bool _isCelebrating = false;  // until the player has closed the window
  // Declared last and so destroyed first, before the fields that its callbacks use.
  engine::Subscriptions _subscriptions;
};

// The type by which the controller opens and closes its own window.
struct StreakWindow : ui::PopUpOf<ui::WindowNames::STREAK, StreakController> {};

}  // namespace streak
