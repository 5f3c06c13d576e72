/*
 * Drives the deposit window: typed text is filtered into _text, and OK reads it as an amount,
 * checks it against the balance on the source side and sends a conversion to the server. The reply
 * comes back as a signal that closes the window or shows a notification. _from and _to decide both
 * what the two panels show and what is sent, so a swap changes them together. Initialize has to
 * run first, since it hooks up the buttons and signals.
 */
#include "features/wallet/view/DepositController.h"

#include <QRegularExpression>

#include "core/StringExtensions.h"
#include "features/wallet/WalletSignals.h"
#include "features/wallet/inside/AmountInput.h"
#include "net/NetSignals.h"
#include "ui/NotificationSignals.h"
#include "ui/WindowSignals.h"

namespace wallet {

namespace {

economy::ECurrencyType BalanceOf(settings::EDepositCurrencyType side) {
  return side == settings::EDepositCurrencyType::GAME ? economy::ECurrencyType::Game
                                                      : economy::ECurrencyType::Wallet;
}

}  // namespace

void DepositController::Initialize() {
  _subscriptions += View.backButton.OnClick([this] { ui::BackWindow(_bus); });
  _subscriptions += View.okButton.OnClick([this] { OnOkClick(); });
  _subscriptions += View.maxButton.OnClick([this] { OnMaxClick(); });
  _subscriptions += View.swapButton.OnClick([this] { OnSwitchTransfer(); });
  _subscriptions += View.currencyField.OnChange([this](const std::string& text) { OnInput(text); });
  // Submitting from the field goes by the button's state too, or it would get past a disabled OK.
  _subscriptions += View.currencyField.OnSubmit([this] {
    if (View.okButton.IsInteractable()) OnOkClick();
  });
  View.okButton.SetInteractable(false);
  View.swapSelectElement.Initialize(_bus, "DepositSwap");
  View.maxSelectElement.Initialize(_bus, "DepositMax");
  View.okSelectElement.Initialize(_bus, "DepositOk");
  ShowSides();
  _subscriptions += _bus.Subscribe<economy::SignalBalanceConvert>(this, &DepositController::OnBalanceConvert);
  _subscriptions += _bus.Subscribe<net::SignalRequestEnded>([this](const net::SignalRequestEnded& signal) {
    // Other requests end with this signal too; matching the id keeps them from unlocking OK.
    if (signal.Id != _request) return;
    _request.clear();
    if (!signal.IsLost) return;
    // The server may have converted it already.
    Put("");
    _webSockets.GetMyBalancesWithRounding();
  });
}

void DepositController::ShowSides() {
  const auto show = [this](DepositCurrencyView& view, ESide side) {
    view.Relink(_currencies.GetCurrency(BalanceOf(side)));
    view.balanceNameText.Set(side == ESide::GAME ? "Ui.Withdrawal.GameBalance"
                                                 : "Ui.Withdrawal.WalletBalance");
  };
  show(*View.from, _from);
  show(*View.to, _to);
}

// Only what the player adds is judged: he may always delete, and the game knows what it puts there.
void DepositController::OnInput(const std::string& text) {
  // With "12" held, "1" passes unjudged because it is shorter, while "123" and "13" must satisfy
  // IsAllowed. A refused text gives way to the last accepted one.
  if (text != _text && text.size() >= _text.size() && !IsAllowed(text, _limits)) {
    View.currencyField.Set(_text);
    return;
  }
  _text = text;
  View.okButton.SetInteractable(!text.empty());
}

void DepositController::Put(const std::string& text) {
  // Stored before the field is set: should the field report the change, OnInput finds equal texts
  // and doesn't judge this one.
  _text = text;
  View.currencyField.Set(text);
}

void DepositController::OnSwitchTransfer() {
  _bus.Fire<SignalDepositSwap>();
  // The typed amount stays; OnOkClick will check it against the new source balance.
  std::swap(_from, _to);
  ShowSides();
}

core::Decimal DepositController::SourceBalance() const {
  return _currencies.GetCurrency(BalanceOf(_from)).FractionalCurrencyAmount().Value;
}

void DepositController::OnMaxClick() {
  _bus.Fire<SignalDepositMax>();
  // With 25 on the source side and an upper limit of 10 this gives 10; with 4 it gives 4.
  const core::Decimal most = std::min(SourceBalance(), _limits.UpperLimit().Value);
  const DepositSettingsVo& settings = _settings.DepositSettings;
  const QRegularExpression tooLong(QString::fromStdString(
      core::Format(settings.MaxInputPattern, {std::to_string(_limits.MaxFractionCharacters().Value)})));
  Put(QString::fromStdString(most.ToString())
          .replace(tooLong, QString::fromStdString(settings.PatternReplacement))
          .toStdString());
}

// The negative check has to come before the balance check: -5 is neither 0 nor more than a balance
// of 20, so it would go on to the server.
void DepositController::OnOkClick() {
  const auto tell = [this](const char* key) { _bus.Fire(ui::SignalGameplayNotification{key}); };
  const auto amount = ReadAmount(_text);
  if (!amount) return tell("Error.InputContainsInvalidCharacters");
  // The first letter after the point is a Cyrillic one, in the texts too.
  if (*amount < 0) return tell("Error.\u0421antBeNegative");
  // Exactly the whole balance is allowed; zero gets the same message as too much.
  if (*amount == 0 || *amount > SourceBalance()) return tell("Error.NotEnoughNuvel");
  // While an id is kept here another press sends nothing, so one amount isn't converted twice.
  // SignalRequestEnded frees it.
  if (_request.empty()) _request = _webSockets.BalanceConvert(_from, _to, *amount);
}

void DepositController::OnBalanceConvert(const economy::SignalBalanceConvert& signal) {
  // Asked for whatever the status, so a refusal refreshes the balances as well.
  _webSockets.GetMyBalancesWithRounding();
  switch (signal.Value.status.Code()) {
    case net::ErrorCode::Success:
      ui::CloseWindow<DepositWindow>(_bus);
      Put("");
      return _review.StartReviewSuggestion();
    case net::ErrorCode::InternalServerError:
      return _bus.Fire(ui::SignalGameplayNotification{"Error.InputContainsInvalidCharacters"});
    case net::ErrorCode::NotEnoughBalance:
      return _bus.Fire(ui::SignalGameplayNotification{"Ui.NotEnoughCash.Header"});
    default:
      return _bus.Fire(ui::SignalGameplayNotification{"Error.UnknownError"});
  }
}

}  // namespace wallet
