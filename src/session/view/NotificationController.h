/*
 * Holds the window for errors of the start. Steps such as CheckClientVersionProcess fire
 * core::SignalError; the controller fills in the message and lets the one button do what the type
 * of error calls for.
 */
#pragma once

#include "core/StartupSignals.h"
#include "engine/Hooks.h"
#include "engine/IDevice.h"
#include "session/startup/ISceneLoadingService.h"
#include "settings/UrlSettings.h"
#include "ui/UiController.h"
#include "ui/WindowBase.h"
#include "ui/WindowNames.h"
#include "ui/localization/ILocalization.h"

namespace session {

class NotificationView : public ui::UiView {
 public:
  using UiView::UiView;
  ui::Text Message{this, "message"};
  ui::Button Ok{this, "ok"};
  ui::Text ButtonText{this, "buttonText"};
};

// What went wrong while the game started, and the way on.
class NotificationController : public ui::UiController<NotificationView>, public engine::IInitializable {
 public:
  NotificationController(NotificationView& view, engine::SignalBus& bus, const settings::UrlSettings& urls,
                         ui::ILocalizationProvider& texts, ISceneLoadingService& loading,
                         engine::IDevice& device)
      : UiController(view), _bus(bus), _urls(urls), _texts(texts), _loading(loading), _device(device) {}

  void Initialize() override;

 private:
  // Replaces the message with that of the newest error, except after an update error, which stays
  // until the controller is gone.
  void OnError(const core::SignalError& signal);
  void OnOk();

  engine::SignalBus& _bus;
  const settings::UrlSettings& _urls;
  ui::ILocalizationProvider& _texts;
  ISceneLoadingService& _loading;
  engine::IDevice& _device;
  // The type of the error on show. While it is None, a press of the button does nothing.
  core::ErrorType _errorType = core::ErrorType::None;
  engine::Subscriptions _subscriptions;
};

struct NotificationWindow : ui::PopUpOf<ui::WindowNames::NOTIFICATION, NotificationController> {};

}  // namespace session
