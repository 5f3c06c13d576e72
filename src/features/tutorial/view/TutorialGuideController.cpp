/*
 * Shows the text of the current tutorial step when its window appears, and goes back when the
 * button is clicked.
 */
#include "features/tutorial/view/TutorialGuideController.h"

#include "ui/WindowSignals.h"

namespace tutorial {

void TutorialGuideController::Initialize() {
  _closing = View.Close.OnClick([this] { ui::BackWindow(_bus); });
}

void TutorialGuideController::OnShow() {
  if (const auto current = _tutorial.CurrentTutorial()) {
    View.Message.Set(_texts.Find(current->Tutorial, current->Step));
  }
}

}  // namespace tutorial
