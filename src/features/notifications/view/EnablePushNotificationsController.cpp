/*
 * Proposes notifications to a player who has them off, and counts how often the proposal was
 * closed. The service waits, then puts the window into the pop-up queue. The window's three
 * buttons go through Close, which has the service raise the stored count and keeps the result for
 * the next showing.
 */
#include "features/notifications/view/EnablePushNotificationsController.h"

#include "core/PreferenceKeys.h"
#include "features/notifications/view/NotificationSettingsController.h"
#include "features/profile/CareerSignals.h"
#include "ui/WindowSignals.h"

namespace notifications {

using core::PreferenceKeys;

int EnablePushNotificationService::UpdatePushNotificationsCounter() {
  const int refusals = _data.GetInt(PreferenceKeys::PushNotificationRejectedCounter) + 1;
  _data.SetInt(PreferenceKeys::PushNotificationRejectedCounter, refusals);
  _data.Save();
  return refusals;
}

void EnablePushNotificationService::ShowPushNotificationsProposal() {
  // The settings window keeps AllNotification true while at least one kind is on, so one wanted
  // kind is enough to stop the proposal.
  if (_isQueued || _data.GetBool(PreferenceKeys::PushNotificationRejected) ||
      _settings.GetSetting().AllNotification) {
    return;
  }
  _proposal = _timers.After(_times.DelayEnablePushNotifications, [this] {
    _isQueued = true;
    _popUps.AddPopUp(
        {&typeid(EnablePushNotificationsWindow), [this](engine::SignalBus&) { _isQueued = false; }});
  });
}

void EnablePushNotificationsController::Initialize() {
  if (_build.BuildType == settings::EBuildType::Debug) {
    _subscriptions += _keys.OnPress([this](const std::string& key) {
      if (!IsActive() && (key == "p" || key == "P")) ui::OpenWindow<EnablePushNotificationsWindow>(_bus);
    });
  }
  SetNeverAgain(false);
  _subscriptions += View.ShowAgainToggle->Button.OnClick([this] { SetNeverAgain(!_isNeverAgain); });
  _subscriptions += View.Close.OnClick([this] { Close(); });
  _subscriptions += View.CancelButton.OnClick([this] { Close(); });
  _subscriptions += View.AgreeButton.OnClick([this] {
    // Closing comes first, so that BackWindow is fired before the settings window is opened and
    // not after it.
    Close();
    _bus.Fire<profile::SignalOpenCareerSettingsTab>();
    ui::OpenWindow<NotificationSettingsWindow>(_bus);
  });
}

void EnablePushNotificationsController::OnShow() {
  // With a threshold of 3 and a stored count of 2, the next close brings 3, and the showing after
  // it has the toggle.
  View.ShowAgain.SetActive(static_cast<float>(_refusals) >= _settings.ShowAgainNotificationsCounter);
}

void EnablePushNotificationsController::SetNeverAgain(bool isWanted) {
  _isNeverAgain = isWanted;
  View.ShowAgainToggle->SetStyle(_switches.Get(isWanted));
}

void EnablePushNotificationsController::Close() {
  // Has no Save of its own: the one in UpdatePushNotificationsCounter follows, so keep this order.
  if (_isNeverAgain) _data.SetBool(PreferenceKeys::PushNotificationRejected, true);
  _refusals = _proposals.UpdatePushNotificationsCounter();
  ui::BackWindow(_bus);
}

}  // namespace notifications
