#pragma once

#include "ui/UiController.h"
#include "ui/WindowBase.h"
#include "ui/WindowNames.h"

namespace ads {

class AdsConfirmationView : public ui::UiView {
 public:
  using UiView::UiView;
};

class AdsConfirmationController : public ui::UiController<AdsConfirmationView> {
 public:
  using UiController::UiController;
};

// Has its place among the windows, and no content so far.
struct AdsConfirmationWindow : ui::WindowOf<ui::WindowNames::ADS_CONFIRMATION, AdsConfirmationController> {};

}  // namespace ads
