#pragma once

#include "ecs/LinkableView.h"
#include "engine/ui/View.h"
#include "features/unit_shop/UnitShopContext.h"
#include "ui/NotificationDotView.h"

namespace unit_shop {

class UnitShopStatusPainter;

// A unit on sale. It follows the unit that it shows.
class UnitShopItemView : public ui::View,
                         public ecs::LinkableView<UnitShopEntity>,
                         public ICurrentCurrencyAddedListener,
                         public IShopItemTypeAddedListener,
                         public IDiscountMultiplierAddedListener,
                         public ICurrentProfitAddedListener {
 public:
  using View::View;

  ui::Image ItemSprite{this, "itemSprite"};
  ui::Image LevelBGColor{this, "levelBGColor"};
  ui::Text UnitLevelText{this, "unitLevelText"};
  ui::Text ItemName{this, "itemName"};
  ui::Text Income{this, "income"};
  ui::Text Discount{this, "discount"};
  ui::NotificationDotView FreeUnitNotification{this, "freeUnitNotification"};
  ui::Button BuyButton{this, "buyButton"};
  ui::Image CurrencyImage{this, "currencyImage"};
  ui::Text Price{this, "price"};

  // Before the cell is linked for the first time.
  void Wire(const UnitShopStatusPainter& painter, std::function<void(UnitShopEntity&)> click);

  void OnCurrentCurrencyAdded(UnitShopEntity& unit, const core::BigInteger& value) override;
  void OnShopItemTypeAdded(UnitShopEntity& unit, EShopItemType value) override;
  void OnDiscountMultiplierAdded(UnitShopEntity& unit, const core::BigDecimal& value) override;
  void OnCurrentProfitAdded(UnitShopEntity& unit, const core::BigDecimal& value) override;

 private:
  void Listen(UnitShopEntity& unit) override;
  void Clear() override {}

  const UnitShopStatusPainter* _painter = nullptr;
  engine::Subscription _click;
};

}  // namespace unit_shop
