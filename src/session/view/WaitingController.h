#pragma once

#include "engine/Hooks.h"
#include "engine/SignalBus.h"
#include "ui/UiController.h"
#include "ui/WindowBase.h"
#include "ui/WindowNames.h"

namespace session {

class WaitingView : public ui::UiView {
 public:
  using UiView::UiView;
};

// Covers the game from ui::SignalOpenWaiting until the server has answered what was asked.
class WaitingController : public ui::UiController<WaitingView>, public engine::IInitializable {
 public:
  WaitingController(WaitingView& view, engine::SignalBus& bus) : UiController(view), _bus(bus) {}

  void Initialize() override;

 private:
  template <class... TSignals>
  void CloseOn();

  engine::SignalBus& _bus;
  engine::Subscriptions _subscriptions;
};

struct WaitingWindow : ui::PopUpOf<ui::WindowNames::WAITING, WaitingController>, ui::IBrief {};

}  // namespace session
