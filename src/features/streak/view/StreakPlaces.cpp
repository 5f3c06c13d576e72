/*
 * Links the sidebar button and the career panel to the streak, showing the status a day already
 * has before listening for later ones.
 */
#include "features/streak/view/StreakPlaces.h"

#include "ui/WindowNames.h"
#include "ui/WindowSignals.h"

namespace streak {

void StreakSidebarItemView::Listen(DayStreakEntity& today) {
  OnDayStatusAdded(today, today.DayStatus().Value);
  today.AddDayStatusAddedListener(*this);
  // Runs at each link, so a new day is marked again after a click turned the dot off.
  DayStreakDot.SetExclamationMark(true);
}

void StreakSidebarController::Initialize() {
  _click = _view.Button.OnClick([this] {
    _view.DayStreakDot.TurnOff();
    ui::OpenWindow(_bus, ui::WindowNames::STREAK);
  });
}

void StreakPanelView::Listen(DayStreakEntity& today) {
  OnDayStatusAdded(today, today.DayStatus().Value);
  today.AddDayStatusAddedListener(*this);
}

void StreakPanelController::Initialize() {
  _view.Show();
  // The guest's look stays until InitializeStreak brings data.
  _view.SetSigned(false);
  _click = _view.StreakLoginButton.OnClick([this] { ui::OpenWindow(_bus, ui::WindowNames::LOGIN); });
}

void StreakPanelController::InitializeStreak(DayStreakEntity& data) {
  _view.SetSigned(true);
  _view.Duration.Relink(data);
  _view.Timer.Relink(data);
  _view.Income.Relink(*_streak.IncomeBonusEntity());
}

}  // namespace streak
