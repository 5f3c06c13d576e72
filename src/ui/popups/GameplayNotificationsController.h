/*
 * Declares the view of the short notices and the controller that times them. Whether a notice is
 * in progress is asked of the view itself, so no flag has to be kept in step with it.
 */
#pragma once

#include "engine/Hooks.h"
#include "engine/SignalBus.h"
#include "engine/Timers.h"
#include "ui/GamePlaySettings.h"
#include "ui/NotificationSignals.h"
#include "ui/UiController.h"
#include "ui/localization/ILocalization.h"

namespace ui {

class GameplayNotificationsView : public UiView {
 public:
  using UiView::UiView;
  Text NotificationText{this, "notificationText"};
  Object Home{this, "home"};  // while the home screen is in front
};

// Short notices above all windows. One that comes while another shows is dropped.
class GameplayNotificationsController : public UiController<GameplayNotificationsView>,
                                        public engine::IInitializable {
 public:
  GameplayNotificationsController(GameplayNotificationsView& view, engine::SignalBus& bus,
                                  engine::Timers& timers, ILocalizationProvider& texts,
                                  const GamePlaySettings& settings)
      : UiController(view), _bus(bus), _timers(timers), _texts(texts), _settings(settings) {}

  void Initialize() override;

 private:
  void OnNotification(const SignalGameplayNotification& signal);

  engine::SignalBus& _bus;
  engine::Timers& _timers;
  ILocalizationProvider& _texts;
  // Read at each notice, so the life time is the one that the settings hold at that moment.
  const GamePlaySettings& _settings;
  // The timer of the latest notice. Kept apart from the subscriptions below, as it is replaced
  // with each notice shown while those last as long as the controller.
  engine::Subscription _end;
  engine::Subscriptions _subscriptions;
};

}  // namespace ui
