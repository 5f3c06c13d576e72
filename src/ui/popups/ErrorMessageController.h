#pragma once

#include "core/StartupSignals.h"
#include "engine/Hooks.h"
#include "engine/SignalBus.h"
#include "ui/UiController.h"
#include "ui/localization/ILocalization.h"

namespace ui {

class ErrorMessageView : public UiView {
 public:
  using UiView::UiView;
  Text Message{this, "message"};
  Button Ok{this, "ok"};
};

class ErrorMessageController : public UiController<ErrorMessageView>, public engine::IInitializable {
 public:
  ErrorMessageController(ErrorMessageView& view, engine::SignalBus& bus, ILocalizationProvider& texts)
      : UiController(view), _bus(bus), _texts(texts) {}

  void Initialize() override;

 private:
  void OnError(const core::SignalError& signal);

  engine::SignalBus& _bus;
  ILocalizationProvider& _texts;
  engine::Subscriptions _subscriptions;
};

}  // namespace ui
