/*
 * Fills the quick-purchase button with the unit that a signal brings and sells that unit on a
 * click. Until the first SignalNewFastBuyUnit the view is unlinked, so clicks and Tick do nothing.
 * From then on the view keeps the price current by listening to the unit, while icon, level and
 * colours wait for the next signal.
 */
#include "features/unit_shop/view/FastBuyController.h"

#include "core/SIUtils.h"

namespace unit_shop {

void FastBuyButtonView::OnCurrentCurrencyAdded(UnitShopEntity&, const core::BigInteger& value) {
  ItemPrice.Set(core::SIUtils::GetValueWithSuffix(value, true));
}

// The present price is written by hand first, since the listener is there for later changes.
void FastBuyButtonView::Listen(UnitShopEntity& unit) {
  OnCurrentCurrencyAdded(unit, unit.CurrentCurrency().Value);
  unit.AddCurrentCurrencyAddedListener(*this);
}

void FastBuyController::Initialize() {
  _view.SelectElement.Initialize(_bus, "BuyButton");
  _subscriptions += _view.Button.OnClick([this] { OnFastItemBuy(); });
  _subscriptions += _bus.Subscribe<SignalNewFastBuyUnit>(this, &FastBuyController::OnNewFastBuyUnit);
}

void FastBuyController::OnNewFastBuyUnit(const SignalNewFastBuyUnit& signal) {
  const int level = signal.Item->Level().Value;
  _view.ItemIconImage.Set(_sprites.Get(level));
  _view.PellorLevel.Set(std::to_string(level));
  const UnitLevelColorVo& colors = _levelColors.GetColorByLevel(level);
  _view.PellorLevel.SetColor(colors.TextColor);
  _view.LevelColor.SetColor(colors.BGColor);
  // Relinked before Show, so that the button doesn't appear with the previous unit's price.
  _view.Relink(*signal.Item);
  _view.Show();
}

void FastBuyController::OnFastItemBuy() {
  // A player who has no room for a cat shouldn't save up for it first.
  if (!_view.IsLinked() || !_service.HasFreeHangar()) return;
  _service.BuyItem(*_view.Entity(), economy::ECurrencyType::Soft, true);
}

// Asked anew on each tick, since nothing here listens to the balance. The button is only dimmed
// and still takes clicks.
void FastBuyController::Tick() {
  if (_view.IsLinked()) _view.Button.SetOpacity(_service.IsAffordable(*_view.Entity()) ? 1 : TooDear);
}

}  // namespace unit_shop
