/*
 * Declares the view and the controller of a window that offers registration. The view ties its
 * buttons to elements by string id, and Initialize connects them to the signal bus and the device.
 */
#pragma once

#include "engine/Hooks.h"
#include "engine/IDevice.h"
#include "engine/SignalBus.h"
#include "settings/UrlSettings.h"
#include "ui/UiController.h"

namespace account {

class AuthorizationOfferView : public ui::UiView {
 public:
  using UiView::UiView;
  ui::Button Close{this, "close"};
  ui::Button Register{this, "register"};
  ui::Button Quel{this, "quel"};
  ui::Button VoKex{this, "voKex"};
};

class AuthorizationOfferController : public ui::UiController<AuthorizationOfferView>,
                                     public engine::IInitializable {
 public:
  AuthorizationOfferController(AuthorizationOfferView& view, engine::SignalBus& bus,
                               const settings::UrlSettings& urls, engine::IDevice& device)
      : UiController(view), _bus(bus), _urls(urls), _device(device) {}

  void Initialize() override;

 private:
  engine::SignalBus& _bus;
  const settings::UrlSettings& _urls;
  engine::IDevice& _device;
  // The handlers kept here capture this, so they mustn't outlive the controller.
  engine::Subscriptions _subscriptions;
};

}  // namespace account
