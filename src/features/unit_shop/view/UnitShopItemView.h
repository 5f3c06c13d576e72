/*
 * Describes one cell of the shop list: its widgets, which the painter and the controller reach
 * directly, and the callbacks by which it follows its unit. What depends on the sale type is
 * mostly left to UnitShopStatusPainter, while the cell itself handles income, discount and the
 * name of its selectable element. A cell is wired once and then relinked from unit to unit.
 */
#pragma once

#include "ecs/LinkableView.h"
#include "engine/ui/View.h"
#include "features/tutorial/ElementViews.h"
#include "features/unit_shop/UnitShopContext.h"
#include "ui/NotificationDotView.h"

namespace unit_shop {

// Only declared here, since the painter's header includes this one.
class UnitShopStatusPainter;

// A unit on sale. It follows the unit that it shows.
class UnitShopItemView : public ui::View,
                         public ecs::LinkableView<UnitShopEntity>,
                         public ICurrentCurrencyAddedListener,
                         public IShopItemTypeAddedListener,
                         public IDiscountMultiplierAddedListener,
                         public ITutorialItemAddedListener,
                         public ITutorialItemRemovedListener,
                         public ICurrentProfitAddedListener {
 public:
  using View::View;

  ui::Image ItemSprite{this, "itemSprite"};
  ui::Object LockImage{this, "lockImage"};
  ui::Image LevelBGColor{this, "levelBGColor"};
  ui::Text UnitLevelText{this, "unitLevelText"};
  ui::Text ItemName{this, "itemName"};
  ui::Text Income{this, "income"};
  ui::Text Discount{this, "discount"};
  ui::NotificationDotView FreeUnitNotification{this, "freeUnitNotification"};
  ui::Button BuyButton{this, "buyButton"};
  ui::Image CurrencyImage{this, "currencyImage"};
  ui::Text Price{this, "price"};
  ui::Particles Bought{this, "bought"};
  // Bound to BuyButton for good, but its name changes with the unit through NameElement.
  tutorial::SelectElementView SelectElement{&BuyButton};

  // Before the cell is linked for the first time.
  void Wire(const UnitShopStatusPainter& painter, engine::SignalBus& bus);

  void OnCurrentCurrencyAdded(UnitShopEntity& unit, const core::BigInteger& value) override;
  void OnShopItemTypeAdded(UnitShopEntity& unit, EShopItemType value) override;
  // Also called after a change of sale type, as whether the discount is shown depends on both.
  void OnDiscountMultiplierAdded(UnitShopEntity& unit, const core::BigDecimal& value) override;
  void OnTutorialItemAdded(UnitShopEntity& unit) override { NameElement(unit); }
  void OnTutorialItemRemoved(UnitShopEntity& unit) override { NameElement(unit); }
  void OnCurrentProfitAdded(UnitShopEntity& unit, const core::BigDecimal& value) override;

 private:
  void Listen(UnitShopEntity& unit) override;
  void Clear() override {}
  void NameElement(const UnitShopEntity& unit);

  // Null until Wire is called. It isn't owned and must outlive the cell's links.
  const UnitShopStatusPainter* _painter = nullptr;
};

}  // namespace unit_shop
