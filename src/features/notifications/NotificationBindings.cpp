/*
 * Registers the notifications feature in a scope: its signals, its settings asset, two services
 * and two windows with their views. Opening the game through a notification is also tied to an
 * analytics event here.
 */
#include "features/notifications/NotificationBindings.h"

#include "features/notifications/inside/ApplicationNotificationsService.h"
#include "features/notifications/view/EnablePushNotificationsController.h"
#include "features/notifications/view/NotificationSettingsController.h"
#include "net/AnalyticsCollector.h"
#include "settings/Assets.h"
#include "ui/UiBindings.h"

namespace notifications {

void BindNotificationsGame(engine::Scope& scope) {
  scope.Signals()
      .Declare<SignalOfflineEarningsAppNotification, SignalFreeSpinsAppNotification,
               SignalFreeLootboxAppNotification, SignalTournamentStartNotification,
               SignalTournamentEndNotification, SignalTournamentInactivityNotification,
               SignalTournamentActivityNotification, SignalNotificationCancel,
               SignalOpenedFromNotification>();
  // CallbackData is the name of the alert's type, as ApplicationNotificationsService put it into
  // the notification, so renaming an EAlertType value also changes what analytics gets.
  net::BindAnalytics<SignalOpenedFromNotification>(
      scope, net::EventKey::Notification, [](const SignalOpenedFromNotification& signal) {
        return net::EventParameters{{"opened_from", signal.CallbackData}};
      });
  settings::BindAssets<NotificationSettingsDatabase>(scope);
  scope.Bind<ApplicationNotificationsService>();
  // Other features ask for the interface and needn't know the class.
  scope.Bind<EnablePushNotificationService>().As<IEnablePushNotificationsService>();
  ui::BindWindow<EnablePushNotificationsWindow>(scope);
  ui::BindUiView<EnablePushNotificationsController, EnablePushNotificationsView>(scope);
  ui::BindWindow<NotificationSettingsWindow>(scope);
  ui::BindUiView<NotificationSettingsController, NotificationSettingsView>(scope);
}

}  // namespace notifications
