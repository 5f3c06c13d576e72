/*
 * Turns events of the registration flow into pages of one window. A starting state is matched to
 * the step handler whose range holds it; when that handler changes, the former one is closed, the
 * new page is shown and opened, and in either case the handler is then told the state. Validation
 * errors go to the handler of their step, server errors become notifications, and closing the
 * window resets the flow.
 */
#include "features/account/view/RegistrationController.h"

#include "features/account/AccountWindows.h"
#include "ui/NotificationSignals.h"
#include "ui/WindowSignals.h"

namespace account {

void RegistrationWindow::AddControllers() { AddController<RegistrationController>(); }

void RegistrationController::Initialize() {
  _subscriptions += View.backButton.OnClick([this] { ui::BackWindow(_bus); });
  _subscriptions +=
      _bus.Subscribe<ui::SignalCloseWindow>(ui::EWindowLayer::Local, [this](const auto& signal) {
        // The cast gives null for any other window, so closing those leaves the flow alone.
        if (dynamic_cast<const RegistrationWindow*>(signal.Window)) _registration.Reset();
      });
  _subscriptions += _events.OnStateStart.Add([this](const auto& event) {
    // An event for a state that the flow has already left is dropped, or it would bring back an
    // old page.
    if (event.Type == _registration.CurrentState()) OnStateStart(event.Type);
  });
  _subscriptions += _events.OnStateValidationError.Add(
      [this](const auto& error) { Find(error.Type)->OnValidationError(error.ErrorType); });
  _subscriptions += _events.OnStateError.Add([this](const auto& error) {
    // A refusal that arrives while the window is hidden is not shown.
    if (!View.IsShow()) return;
    _bus.Fire(ui::SignalGameplayNotification{Find(error.Type)->ErrorKey(error.ErrorCode)});
  });
  _subscriptions += _events.OnTransitionError.Add([](const auto& event) {
    engine::Log::Error(engine::TypeName(typeid(RegistrationController)) +
                       " Transition error when try swap state to " + engine::EnumName(event.Type));
  });
}

void RegistrationController::OnShow() {
  if (_registration.CurrentState() == ERegistrationStateType::Default) _registration.EnterEmailWaiting();
}

AStepHandler* RegistrationController::Find(ERegistrationStateType state) const {
  const auto step =
      std::find_if(_steps.begin(), _steps.end(), [&](const AStepHandler* one) { return one->Has(state); });
  // Null means that no page covers the state, and OnStateStart allows for that.
  return step == _steps.end() ? nullptr : *step;
}

void RegistrationController::OnStateStart(ERegistrationStateType state) {
  AStepHandler* const former = std::exchange(_step, Find(state));
  if (_step != former) {
    // The former step closes first, so its fields are emptied while it no longer listens to edits.
    if (former) former->Close();
    if (_step) {
      // The last page stays while the window goes.
      for (AStepHandler* step : _steps) step->SetShown(step == _step);
      _step->Open();
    }
  }
  // Also runs when the page stays the same, for example from EmailWaiting to EmailSendWaiting,
  // where only the forward button changes.
  if (_step) _step->OnState(state);
  if (state == ERegistrationStateType::Finished) ui::CloseWindow<RegistrationWindow>(_bus);
}

}  // namespace account
