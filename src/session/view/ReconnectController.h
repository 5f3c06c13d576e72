#pragma once

#include "ui/UiController.h"
#include "ui/WindowBase.h"
#include "ui/WindowNames.h"

namespace session {

class ReconnectView : public ui::UiView {
 public:
  using UiView::UiView;
};

class ReconnectController : public ui::UiController<ReconnectView> {
 public:
  using UiController::UiController;
};

// Covers the game until the connection is back; KeepAliveService opens and closes it.
struct ReconnectWindow : ui::PopUpOf<ui::WindowNames::RECONNECT, ReconnectController> {};

}  // namespace session
