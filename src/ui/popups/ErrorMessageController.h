/*
 * Declares the error popup and what its controller keeps between an error and the click on OK: the
 * link, the action and the errors not shown yet.
 */
#pragma once

#include <deque>

#include "core/StartupSignals.h"
#include "engine/Hooks.h"
#include "engine/IDevice.h"
#include "engine/SignalBus.h"
#include "ui/IWindow.h"
#include "ui/UiController.h"
#include "ui/localization/ILocalization.h"

namespace ui {

class ErrorMessageView : public UiView {
 public:
  using UiView::UiView;
  Text Message{this, "message"};
  Text UrlSignature{this, "urlSignature"};
  Button UrlButton{this, "urlButton"};
  Text UrlText{this, "urlText"};
  Button Ok{this, "ok"};
};

class ErrorMessageController : public UiController<ErrorMessageView>, public engine::IInitializable {
 public:
  ErrorMessageController(ErrorMessageView& view, engine::SignalBus& bus, IWindowState& windows,
                         ILocalizationProvider& texts, engine::IDevice& device)
      : UiController(view), _bus(bus), _windows(windows), _texts(texts), _device(device) {}

  void Initialize() override;

 private:
  void OnError(const core::SignalError& signal);
  void OnOk();
  void Show(const core::SignalError& signal);

  engine::SignalBus& _bus;
  IWindowState& _windows;
  ILocalizationProvider& _texts;
  engine::IDevice& _device;
  // The link of the error shown now. The button's handler reads it at the click, so it is
  // connected once and still opens the latest link.
  std::string _url;
  std::function<void()> _onClickOk;
  // Filled while another window covers the popup. A click on OK takes out one error, so a long
  // queue needs as many clicks.
  std::deque<core::SignalError> _unread;
  engine::Subscriptions _subscriptions;
};

}  // namespace ui
