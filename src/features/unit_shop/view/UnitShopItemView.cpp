/*
 * Keeps a cell in step with the unit it is linked to. Listen draws the present state and then
 * registers for changes; a new sale type has the whole cell repainted, while changes of price,
 * income and discount touch just their own texts. Wire must come before the first link, because
 * Listen paints through _painter at once.
 */
#include "features/unit_shop/view/UnitShopItemView.h"

#include "core/SIUtils.h"
#include "features/unit_shop/view/UnitShopStatusPainter.h"

namespace unit_shop {

void UnitShopItemView::Wire(const UnitShopStatusPainter& painter, engine::SignalBus& bus) {
  _painter = &painter;
  SelectElement.Initialize(bus, "");
}

void UnitShopItemView::Listen(UnitShopEntity& unit) {
  // This covers price and discount too: the painter writes the price, and OnShopItemTypeAdded goes
  // on to the discount.
  OnShopItemTypeAdded(unit, unit.ShopItemType().Value);
  OnCurrentProfitAdded(unit, unit.CurrentProfit().Value);
  unit.AddCurrentCurrencyAddedListener(*this);
  unit.AddShopItemTypeAddedListener(*this);
  unit.AddDiscountMultiplierAddedListener(*this);
  unit.AddTutorialItemAddedListener(*this);
  unit.AddTutorialItemRemovedListener(*this);
  unit.AddCurrentProfitAddedListener(*this);
  NameElement(unit);
}

void UnitShopItemView::OnCurrentCurrencyAdded(UnitShopEntity& unit, const core::BigInteger& value) {
  // For other sale types this text holds something else, such as a reason or the word for free,
  // and must not be overwritten.
  if (unit.ShopItemType().Value == EShopItemType::ByCoin) {
    Price.Set(core::SIUtils::GetValueWithSuffix(value, true));
  }
}

void UnitShopItemView::OnShopItemTypeAdded(UnitShopEntity& unit, EShopItemType) {
  _painter->Paint(unit, *this);
  OnDiscountMultiplierAdded(unit, unit.DiscountMultiplier().Value);
}

void UnitShopItemView::OnDiscountMultiplierAdded(UnitShopEntity& unit, const core::BigDecimal& value) {
  const EShopItemType type = unit.ShopItemType().Value;
  Discount.SetActive(value < 1 && (type == EShopItemType::ByCoin || type == EShopItemType::Free));
  // A multiplier of 0.875 gives (1 - 0.875) * 100 = 12.5, shown as -12.5%. At 1 the text is still
  // set, but the label is hidden.
  const core::Decimal percent = ((1 - value) * 100).ToDecimal().Round(2);
  Discount.Set("-" + core::BigDecimal(percent).TrimDecimals().ToString() + "%");
}

// The tutorial item goes by a fixed name whatever its id is; once the mark is gone, the id is the
// name again.
void UnitShopItemView::NameElement(const UnitShopEntity& unit) {
  SelectElement.SetName(unit.IsTutorialItem() ? "TutorialUnit" : std::to_string(unit.Id().Value));
}

void UnitShopItemView::OnCurrentProfitAdded(UnitShopEntity&, const core::BigDecimal& value) {
  Income.Set("+" + core::SIUtils::GetValueWithSuffix(value, true));
}

}  // namespace unit_shop
