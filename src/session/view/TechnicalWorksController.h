#pragma once

#include "ui/UiController.h"
#include "ui/WindowBase.h"
#include "ui/WindowNames.h"

namespace session {

class TechnicalWorksView : public ui::UiView {
 public:
  using UiView::UiView;
};

// The server is being worked on, and there is nothing to do but to come back later.
class TechnicalWorksController : public ui::UiController<TechnicalWorksView> {
 public:
  using UiController::UiController;
};

struct TechnicalWorksWindow : ui::PopUpOf<ui::WindowNames::TECHNICAL_WORKS, TechnicalWorksController> {};

}  // namespace session
