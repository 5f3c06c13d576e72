#include "features/unit_shop/view/UnitShopStatusPainter.h"

#include "core/SIUtils.h"

namespace unit_shop {

void UnitShopStatusPainter::Paint(const UnitShopEntity& unit, UnitShopItemView& cell) const {
  const EShopItemType type = unit.ShopItemType().Value;
  const UnitShopStyleVo& style = _styles.GetStyleByType(type);
  const bool isClosed = type == EShopItemType::Closed;
  const bool isLocked = isClosed || type == EShopItemType::Locked;
  const bool isOnSale = !isLocked && (type != EShopItemType::ByNuvel || _hardShop);

  const int level = unit.Level().Value;
  cell.ItemSprite.Set(isLocked ? _sprites.GetLocked(level) : _sprites.Get(level));
  cell.ItemSprite.SetColor(style.UnitColor);
  cell.ItemName.Set(isClosed ? "???????" : _texts.Find("Unit", unit.Name().Value));
  const UnitLevelColorVo& levelColor = _levelColors.GetColorByLevel(level);
  cell.LevelBGColor.SetColor(levelColor.BGColor);
  cell.UnitLevelText.SetColor(levelColor.TextColor);
  cell.UnitLevelText.Set(std::to_string(level));

  cell.BuyButton.SetInteractable(isOnSale);
  cell.BuyButton.SetColor(style.BuyButtonColor);
  cell.CurrencyImage.Set(style.BuyButtonCurrencyIcon);
  cell.Price.Set(PriceText(unit));
  cell.FreeUnitNotification.SetExclamationMark(type == EShopItemType::Free || type == EShopItemType::Ads);
}

std::string UnitShopStatusPainter::PriceText(const UnitShopEntity& unit) const {
  switch (unit.ShopItemType().Value) {
    case EShopItemType::ByCoin:
      return core::SIUtils::GetValueWithSuffix(unit.CurrentCurrency().Value, true);
    case EShopItemType::ByNuvel:
      return core::BigDecimal(_hardPrices.GetCalculatedValue({unit.HardCurrency().Value, 0}))
          .TrimDecimals()
          .ToString();
    case EShopItemType::Free:
    case EShopItemType::Ads:
      return ui::WithCase(_texts.Find("Ui.Button.Free"), ui::TextCase::Upper);
    default:
      return "";
  }
}

}  // namespace unit_shop
