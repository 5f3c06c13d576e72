/*
 * Registers what the congratulation popup needs in a scope: the signal with its content, the
 * window, and its controller and view.
 */
#include "ui/PopupBindings.h"

#include "ui/Popups.h"
#include "ui/UiBindings.h"
#include "ui/popups/CongratulationController.h"

namespace ui {

void BindPopups(engine::Scope& scope) {
  scope.Signals().Declare<SignalRewardClaim>();
  BindWindow<CongratulationWindow>(scope);
  BindUiView<CongratulationController, CongratulationView>(scope);
}

}  // namespace ui
