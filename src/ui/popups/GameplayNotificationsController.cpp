#include "ui/popups/GameplayNotificationsController.h"

#include "core/StringExtensions.h"

namespace ui {

void GameplayNotificationsController::Initialize() {
  _subscriptions +=
      _bus.Subscribe<SignalGameplayNotification>(this, &GameplayNotificationsController::OnNotification);
}

void GameplayNotificationsController::OnNotification(const SignalGameplayNotification& signal) {
  if (View.IsShow()) return;
  View.NotificationText.Set(core::Format(_texts.Find(signal.Message), signal.Arguments));
  View.Show();
  _end = _timers.After(_settings.LifeTimeGameplayNotification, [this] { View.Hide(); });
}

}  // namespace ui
