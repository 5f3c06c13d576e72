/*
 * Shows a notice with its arguments filled in and hides it after the time from the settings; it
 * also switches the home part of the view with the window in focus.
 */
#include "ui/popups/GameplayNotificationsController.h"

#include "core/StringExtensions.h"
#include "ui/WindowNames.h"
#include "ui/WindowSignals.h"

namespace ui {

void GameplayNotificationsController::Initialize() {
  _subscriptions +=
      _bus.Subscribe<SignalGameplayNotification>(this, &GameplayNotificationsController::OnNotification);
  _subscriptions +=
      _bus.Subscribe<SignalFocusWindow>(EWindowLayer::Local, [this](const SignalFocusWindow& signal) {
        View.Home.SetActive(signal.Window->Name() == WindowNames::HOME);
      });
}

void GameplayNotificationsController::OnNotification(const SignalGameplayNotification& signal) {
  // Returning here leaves the text and the timer of the notice on screen as they are.
  if (View.IsShow()) return;
  View.NotificationText.Set(core::Format(_texts.Find(signal.Message), signal.Arguments));
  View.Show();
  _end = _timers.After(_settings.LifeTimeGameplayNotification, [this] { View.Hide(); });
}

}  // namespace ui
