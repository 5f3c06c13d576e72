/*
 * Declares the proposal to switch notifications on: a service that decides whether and when to
 * queue the window, and the window's view and controller. The two sides share state through the
 * data service, where the controller stores the player's wish not to be asked again and the
 * service reads it before the next proposal. The controller reaches the service only through its
 * interface, to count a closing.
 */
#pragma once

#include "core/IDataService.h"
#include "core/ISettingsService.h"
#include "engine/Hooks.h"
#include "engine/SignalBus.h"
#include "engine/Timers.h"
#include "engine/ui/Keys.h"
#include "features/notifications/IEnablePushNotificationsService.h"
#include "settings/BuildSetting.h"
#include "ui/GamePlaySettings.h"
#include "ui/IPopUpQueueService.h"
#include "ui/SliderSwitcherView.h"
#include "ui/UiCollections.h"
#include "ui/UiController.h"
#include "ui/WindowBase.h"
#include "ui/WindowNames.h"

namespace notifications {

class EnablePushNotificationService : public IEnablePushNotificationsService {
 public:
  EnablePushNotificationService(ui::IPopUpQueueService& popUps, engine::Timers& timers,
                                core::IDataService& data, core::ISettingsService& settings,
                                const ui::GamePlaySettings& times)
      : _popUps(popUps), _timers(timers), _data(data), _settings(settings), _times(times) {}

  // Adds one to the stored count, saves at once and returns the new total: a stored 2 becomes 3.
  int UpdatePushNotificationsCounter() override;
  // Returns at once if a proposal is queued, the player wants no more of them, or notifications
  // are on; otherwise it starts the delay.
  void ShowPushNotificationsProposal() override;

 private:
  ui::IPopUpQueueService& _popUps;
  engine::Timers& _timers;
  core::IDataService& _data;
  core::ISettingsService& _settings;
  const ui::GamePlaySettings& _times;
  engine::Subscription _proposal;
  // True from the moment the delay has passed until the queue runs the callback handed over with
  // the pop-up.
  bool _isQueued = false;
};

class EnablePushNotificationsView : public ui::UiView {
 public:
  using UiView::UiView;
  ui::Button AgreeButton{this, "agreeButton"};
  ui::Button CancelButton{this, "cancelButton"};
  ui::Button Close{this, "close"};
  ui::Object ShowAgain{this, "showAgain"};
  ui::Nested<ui::SliderSwitcherView> ShowAgainToggle{this, "showAgainToggle"};  // on: never again
};

class EnablePushNotificationsController : public ui::UiController<EnablePushNotificationsView>,
                                          public engine::IInitializable {
 public:
  EnablePushNotificationsController(EnablePushNotificationsView& view, engine::SignalBus& bus,
                                    core::IDataService& data, IEnablePushNotificationsService& proposals,
                                    const ui::GamePlaySettings& settings,
                                    const ui::SliderSwitcherDatabase& switches, ui::Keys& keys,
                                    const settings::BuildSetting& build)
      : UiController(view),
        _bus(bus),
        _data(data),
        _proposals(proposals),
        _settings(settings),
        _switches(switches),
        _keys(keys),
        _build(build) {}

  void Initialize() override;

 protected:
  void OnShow() override;

 private:
  // Sets the flag and the look of the toggle together, so that they can't differ; nothing is
  // stored before Close.
  void SetNeverAgain(bool isWanted);
  // Agreeing passes through here as well, so it raises the count just as cancelling does.
  void Close();

  engine::SignalBus& _bus;
  core::IDataService& _data;
  IEnablePushNotificationsService& _proposals;
  // Not the player's settings, which is what the service above calls _settings.
  const ui::GamePlaySettings& _settings;
  const ui::SliderSwitcherDatabase& _switches;
  ui::Keys& _keys;
  const settings::BuildSetting& _build;
  int _refusals = 0;  // known once the window was closed since the start
  // Close stores it only when it is true, so leaving the toggle off doesn't clear an earlier
  // refusal.
  bool _isNeverAgain = false;
  engine::Subscriptions _subscriptions;
};

struct EnablePushNotificationsWindow
    : ui::PopUpOf<ui::WindowNames::ENABLE_PUSH_NOTIFICATION, EnablePushNotificationsController> {};

}  // namespace notifications
