/*
 * Gathers what is needed to turn a unit's sale type into the look of a cell: styles, colours,
 * pictures, texts and the table of sales. Paint keeps nothing between calls, so one painter can
 * serve a whole list, and a cell calls it again when its sale type changes. The databases are held
 * by reference and have to outlive the painter.
 */
#pragma once

#include "features/board/SpriteUnitsDatabase.h"
#include "features/economy/IHardShopService.h"
#include "features/economy/NuvelUtils.h"
#include "features/unit_shop/UnitShopStyles.h"
#include "features/unit_shop/inside/ShopDatabase.h"
#include "features/unit_shop/view/UnitShopItemView.h"
#include "ui/localization/ILocalization.h"

namespace unit_shop {

// What a cell looks like depends on how its unit is sold.
class UnitShopStatusPainter {
 public:
  UnitShopStatusPainter(const ShopDatabase& sales, const UnitShopStylesDatabase& styles,
                        const UnitLevelColorDatabase& levelColors, const board::SpriteUnitsDatabase& sprites,
                        const ui::ILocalizationProvider& texts, const economy::NuvelUtils& hardPrices,
                        const economy::IHardShopService* hardShop)
      : _sales(sales),
        _styles(styles),
        _levelColors(levelColors),
        _sprites(sprites),
        _texts(texts),
        _hardPrices(hardPrices),
        _hardShop(hardShop) {}

  void Paint(const UnitShopEntity& unit, UnitShopItemView& cell) const;

 private:
  bool CanBeBought(EShopItemType type) const;
  std::string PriceText(const UnitShopEntity& unit) const;
  std::string ReasonText(int unit) const;

  const ShopDatabase& _sales;
  const UnitShopStylesDatabase& _styles;
  const UnitLevelColorDatabase& _levelColors;
  const board::SpriteUnitsDatabase& _sprites;
  const ui::ILocalizationProvider& _texts;
  const economy::NuvelUtils& _hardPrices;
  // May be null, and then CanBeBought refuses what is sold as ByNuvel.
  const economy::IHardShopService* const _hardShop;
};

}  // namespace unit_shop
