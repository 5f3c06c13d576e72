/*
 * Shows a letter with a code or a password in it some time after its signal has arrived. OnLetter
 * starts a timer, and the timer fills the view and opens the window.
 */
#include "features/account/view/LetterController.h"

#include "core/StringExtensions.h"
#include "ui/WindowSignals.h"

namespace account {

namespace {

constexpr double DeliveryTime = 3;

}  // namespace

void LetterWindow::AddControllers() { AddController<LetterController>(); }

void LetterController::Initialize() {
  _subscriptions += _bus.Subscribe<SignalLetter>(this, &LetterController::OnLetter);
  _subscriptions += View.Copy.OnClick([this] {
    _device.CopyText(View.Secret.Value());
    ui::BackWindow(_bus);
  });
  _subscriptions += View.Close.OnClick([this] { ui::BackWindow(_bus); });
}

void LetterController::OnLetter(const SignalLetter& letter) {
  // Takes a copy of the letter, as the signal is passed by reference and may be gone when the
  // timer fires.
  _delivery = _timers.After(DeliveryTime, [this, letter] {
    const char* message = letter.IsPassword ? "Ui.Letter.Password" : "Ui.Letter.Code";
    View.Message.Set(core::Format(_texts.Find(message), {letter.Address}));
    View.Secret.Set(letter.Secret);
    ui::CloseWindow<LetterWindow>(_bus);  // the one before
    ui::OpenWindow<LetterWindow>(_bus);
  });
}

}  // namespace account
