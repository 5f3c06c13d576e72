/*
 * Applies the newest entry of a controller's state stack to its view; with the stack empty, a
 * default state takes its place.
 */
#include "ui/UiController.h"

namespace ui {

void AnyUiController::Back() {
  if (!_states.empty()) _states.pop_back();
}

void AnyUiController::ProcessStateOrder() {
  if (State().IsActive) _view.SetOrder(State().Order);
}

void AnyUiController::ProcessState() {
  _isActive = State().IsActive;
  _view.SetLate(State().IsLate);
  if (_isActive) {
    _view.Show();
    OnShow();
  } else {
    _view.Hide();
    OnHide();
  }
  // Set after OnShow or OnHide, so inside those InFocus() still gives the previous value.
  _inFocus = State().InFocus;
  OnHasFocus(_inFocus);
}

}  // namespace ui
