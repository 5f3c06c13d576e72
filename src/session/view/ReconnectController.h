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
class ReconnectWindow : public ui::WindowBase, public ui::IPopUp {
 public:
  std::string_view Name() const override { return ui::WindowNames::RECONNECT; }
  void AddControllers() override { AddController<ReconnectController>(); }
};

}  // namespace session
