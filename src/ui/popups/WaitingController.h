/*
 * Declares the waiting window, which has no elements that code touches, and the controller that
 * opens and closes it.
 */
#pragma once

#include "engine/Hooks.h"
#include "engine/SignalBus.h"
#include "ui/UiController.h"

namespace ui {

class WaitingView : public UiView {
 public:
  using UiView::UiView;
};

class WaitingController : public UiController<WaitingView>, public engine::IInitializable {
 public:
  WaitingController(WaitingView& view, engine::SignalBus& bus) : UiController(view), _bus(bus) {}

  void Initialize() override;

 private:
  // The body is in the .cpp, so it can be called from there only.
  template <class... TSignals>
  void CloseOn();

  engine::SignalBus& _bus;
  engine::Subscriptions _subscriptions;
};

}  // namespace ui
