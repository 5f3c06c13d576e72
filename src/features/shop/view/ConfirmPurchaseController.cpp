/*
 * Asks the player about one purchase and runs it when he agrees. A SignalConfirmPurchaseAlert
 * brings the price, the callback and perhaps a cat or a science pack; its handler fills the view
 * and then opens the window. The buy button runs the stored callback, the close button drops it.
 */
#include "features/shop/view/ConfirmPurchaseController.h"

#include "core/SIUtils.h"
#include "features/economy/EconomySignals.h"
#include "features/unit_shop/UnitShopContext.h"
#include "ui/WindowSignals.h"

namespace shop {

void ConfirmPurchaseWindow::AddControllers() { AddController<ConfirmPurchaseController>(); }

void ConfirmPurchaseController::Initialize() {
  _subscriptions +=
      _bus.Subscribe<SignalConfirmPurchaseAlert>(this, &ConfirmPurchaseController::OnConfirmPurchase);
  _subscriptions += _bus.Subscribe<economy::SignalBalanceWithRoundingUpdate>([this] { ShowBalance(); });
  _subscriptions += View.BuyButton.OnClick([this] { OnOkClick(); });
  _subscriptions += View.CloseButton.OnClick([this] { OnCancelClick(); });
}

void ConfirmPurchaseController::OnConfirmPurchase(const SignalConfirmPurchaseAlert& alert) {
  // A new alert replaces a callback that is still waiting for its answer.
  _callback = alert.SuccessCallback;
  // The price comes in price units and has to be converted; the balance in ShowBalance is rounded
  // and no more.
  View.ValueText.Set(_prices.GetCalculatedValue(alert.NuvelPrice).ToString());
  ShowBalance();
  // Without a cat or a science pack the plain text item stands there with no header. A cat brings
  // the header and UnitItem, a pack the header and ScienceItem.
  const bool isPlain = !alert.UnitShopEntity && !alert.ScienceExchangeVo;
  View.TextItem.SetActive(isPlain);
  View.HeaderText.SetActive(!isPlain);
  View.UnitItem.SetActive(alert.UnitShopEntity);
  View.ScienceItem.SetActive(alert.ScienceExchangeVo.has_value());
  if (alert.UnitShopEntity) Show(*alert.UnitShopEntity);
  if (alert.ScienceExchangeVo) Show(*alert.ScienceExchangeVo);
  ui::OpenWindow<ConfirmPurchaseWindow>(_bus);
}

void ConfirmPurchaseController::ShowBalance() {
  const auto& gems = _currencies.GetCurrency(economy::ECurrencyType::Game).FractionalCurrencyAmount();
  View.Balance.Set(_prices.RoundValue(gems.Value).ToString());
}

void ConfirmPurchaseController::Show(const unit_shop::UnitShopEntity& unit) {
  const int level = unit.Level().Value;
  View.HeaderText.Set(ui::WithCase(_texts.Find("Ui.ConfirmPurchase.Header.Unit"), ui::TextCase::Upper));
  View.ItemSprite.Set(_cats.Get(level));
  View.UnitLevelText.Set(std::to_string(level));
  View.UnitName.Set(_texts.Find("Unit", unit.Name().Value));
  View.Income.Set("+" + core::SIUtils::GetValueWithSuffix(unit.CurrentProfit().Value, true));
}

void ConfirmPurchaseController::Show(const economy::ScienceExchangeVo& pack) {
  View.HeaderText.Set(ui::WithCase(_texts.Find("Ui.ConfirmPurchase.Header.Science"), ui::TextCase::Upper));
  View.RewardIcon.Set(_packs.Get(pack.Icon));
  View.RewardCount.Set(std::to_string(pack.ScienceReward));
}

void ConfirmPurchaseController::OnOkClick() {
  // First, since the purchase may open a window of its own.
  ui::BackWindow(_bus);
  // Emptied before the call: a second tap finds nothing to run, and an alert that the purchase
  // fires can store its own callback without losing it here.
  if (const auto callback = std::exchange(_callback, nullptr)) callback();
  _bus.Fire<economy::SignalSpendQarn>();
}

void ConfirmPurchaseController::OnCancelClick() {
  ui::BackWindow(_bus);
  _callback = nullptr;
}

}  // namespace shop
