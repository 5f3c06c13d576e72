/*
 * Asks the player a yes-or-no question in a popup and hands the answer to the callback that came
 * with the question.
 */
#include "ui/popups/ConfirmController.h"

#include "ui/Popups.h"
#include "ui/WindowSignals.h"

namespace ui {

void ConfirmWindow::AddControllers() { AddController<ConfirmController>(); }

void ConfirmController::Initialize() {
  _subscriptions += _bus.Subscribe<SignalConfirmation>(this, &ConfirmController::OnConfirmation);
  _subscriptions += View.YesButton.OnClick([this] { Answer(true); });
  _subscriptions += View.NoButton.OnClick([this] { Answer(false); });
}

void ConfirmController::OnConfirmation(const SignalConfirmation& signal) {
  // Replaces the callback of a question that is still unanswered.
  _callback = signal.Callback;
  View.QuestionText.Set(_texts.Find(signal.DescriptionKey));
  OpenWindow<ConfirmWindow>(_bus);
}

void ConfirmController::Answer(bool isAgreed) {
  // Closed before the callback runs, so that a window the callback opens isn't the one that gets
  // closed.
  BackWindow(_bus);
  // The answer may lead to the next question.
  if (const auto callback = std::exchange(_callback, nullptr)) callback(isAgreed);
}

}  // namespace ui
