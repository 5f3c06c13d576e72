/*
 * Passes a window's state on to its controllers in two passes, first storing it in all of them,
 * then applying it, so that no hook runs while another controller still holds the old one.
 */
#include "ui/WindowBase.h"

namespace ui {

void WindowBase::Fill(engine::Scope& scope) {
  // Must come first, since AddController takes the controllers from this scope.
  _scope = &scope;
  AddControllers();
}

void WindowBase::SetState(UiWindowState state) {
  int order = 0;
  // The first controller added gets order 0 and is drawn on top, the next gets 1.
  for (AnyUiController* controller : _controllers) controller->SetState({state, order++});
  ProcessState(state.InFocus);
}

void WindowBase::Back() {
  for (AnyUiController* controller : _controllers) controller->Back();
  ProcessState(false);
}

void WindowBase::ProcessState(bool isOpening) {
  // What was in sight below a popup stays there while that goes, even when another one comes.
  for (AnyUiController* controller : _controllers) {
    // IsActive() still tells the state before this change, as ProcessState updates it only in the
    // loop below.
    if (isOpening || !controller->IsActive()) controller->ProcessStateOrder();
  }
  for (AnyUiController* controller : _controllers) {
    engine::Guard(typeid(*controller), [controller] { controller->ProcessState(); });
  }
}

std::vector<UiElementView*> WindowBase::GetUiElements() const {
  std::vector<UiElementView*> elements;
  for (const AnyUiController* controller : _controllers) {
    const std::vector<UiElementView*> own = controller->GetUiElements();
    elements.insert(elements.end(), own.begin(), own.end());
  }
  return elements;
}

}  // namespace ui
