/*
 * Fills the wallet tab and answers its buttons. Balances are written once during Initialize and
 * again at each balance update signal, while the deposit button opens the window that moves
 * currency. Showing the tab also fires a signal that asks for the currencies display.
 */
#include "features/wallet/view/WithdrawalController.h"

#include "features/economy/EconomySignals.h"
#include "features/wallet/view/DepositController.h"
#include "ui/WindowSignals.h"

namespace wallet {

void WithdrawalController::Initialize() {
  View.BonusInfoWindow.SetActive(false);
  View.DepositSelectElement.Initialize(_bus, "Deposit");
  _subscriptions += View.Deposit.OnClick([this] { ui::OpenWindow<DepositWindow>(_bus); });
  // Each press flips the panel; it was hidden above, so the first press opens it.
  _subscriptions += View.BonusInfo.OnClick(
      [this] { View.BonusInfoWindow.SetActive(!View.BonusInfoWindow.IsActiveSelf()); });
  _subscriptions += View.TirnovaWalletURL.OnClick([this] { _device.OpenLink(_urls.TirnovaWalletURL); });
  _subscriptions += View.QuelURL.OnClick([this] { _device.OpenLink(_urls.QuelURL); });
  _subscriptions += View.VoKexURL.OnClick([this] { _device.OpenLink(_urls.VoKexURL); });
  _subscriptions += _bus.Subscribe<economy::SignalBalanceWithRoundingUpdate>([this] { UpdateBalance(); });
  // Without this the texts would stay unfilled until the first update signal.
  UpdateBalance();
}

void WithdrawalController::UpdateBalance() {
  const std::string game =
      _currencies.GetCurrency(economy::ECurrencyType::Game).FractionalCurrencyAmount().Value.ToString();
  // One number goes into both texts; the bonus is read from a subcurrency of its own.
  View.TotalHardCurrency.Set(game);
  View.GameHardCurrency.Set(game);
  View.BonusHardCurrency.Set(_currencies.GetSubcurrency(economy::EHardCurrencyType::BHard)
                                 .FractionalCurrencyAmount()
                                 .Value.ToString());
}

void WithdrawalController::OnShow() {
  _bus.Fire(economy::SignalShowCurrencies{economy::ECurrenciesHudType::Science});
}

}  // namespace wallet
