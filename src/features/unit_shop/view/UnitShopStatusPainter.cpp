/*
 * Dresses a shop cell according to the sale type of its unit. Closed units hide both picture and
 * name, Locked ones keep them and add the lock, and both put a reason where the price would be.
 * The same CanBeBought test decides whether the button works and, in ReasonText, which unit to
 * name to the player.
 */
#include "features/unit_shop/view/UnitShopStatusPainter.h"

#include "core/SIUtils.h"
#include "core/StringExtensions.h"

namespace unit_shop {

void UnitShopStatusPainter::Paint(const UnitShopEntity& unit, UnitShopItemView& cell) const {
  const EShopItemType type = unit.ShopItemType().Value;
  const UnitShopStyleVo& style = _styles.GetStyleByType(type);
  const bool isClosed = type == EShopItemType::Closed;
  const bool isLocked = isClosed || type == EShopItemType::Locked;

  const int level = unit.Level().Value;
  cell.ItemSprite.Set(isClosed ? _sprites.GetLocked(level) : _sprites.Get(level));
  cell.ItemSprite.SetColor(style.UnitColor);
  cell.LockImage.SetActive(isLocked);
  cell.ItemName.Set(isClosed ? "???????" : _texts.Find("Unit", unit.Name().Value));
  const UnitLevelColorVo& levelColor = _levelColors.GetColorByLevel(level);
  cell.LevelBGColor.SetColor(levelColor.BGColor);
  cell.UnitLevelText.SetColor(levelColor.TextColor);
  cell.UnitLevelText.Set(std::to_string(level));

  cell.BuyButton.SetInteractable(CanBeBought(type));
  cell.BuyButton.SetColor(style.BuyButtonColor);
  cell.CurrencyImage.Set(style.BuyButtonCurrencyIcon);
  cell.CurrencyImage.SetActive(!isLocked && type != EShopItemType::Free);
  cell.Price.Set(isLocked ? ReasonText(unit.Id().Value) : PriceText(unit));
  cell.FreeUnitNotification.SetExclamationMark(type == EShopItemType::Free || type == EShopItemType::Ads);
}

// Without a hard currency shop, units sold as ByNuvel still show their price, but the button is
// off.
bool UnitShopStatusPainter::CanBeBought(EShopItemType type) const {
  return type != EShopItemType::Closed && type != EShopItemType::Locked &&
         (type != EShopItemType::ByNuvel || _hardShop);
}

std::string UnitShopStatusPainter::PriceText(const UnitShopEntity& unit) const {
  switch (unit.ShopItemType().Value) {
    case EShopItemType::ByCoin:
      return core::SIUtils::GetValueWithSuffix(unit.CurrentCurrency().Value, true);
    case EShopItemType::ByNuvel:
      return core::BigDecimal(_hardPrices.GetCalculatedValue({unit.HardCurrency().Value, 0}))
          .TrimDecimals()
          .ToString();
    // Whatever is sold neither for coins nor as ByNuvel reads as free here, Ads included.
    default:
      return ui::WithCase(_texts.Find("Ui.Button.Free"), ui::TextCase::Upper);
  }
}

// Of what has no price yet: the cat that the player needs first.
std::string UnitShopStatusPainter::ReasonText(int unit) const {
  // Takes the first entry, in list order, whose id isn't below this unit and under which the unit
  // could be bought. For unit 5 with entries 4, 5 and 8, entry 4 is skipped; if 5 has the unit
  // Locked and 8 has it ByCoin, the text names 8.
  for (const ShopItem& best : _sales.ShopItems) {
    if (best.Id < unit || !CanBeBought(best.PriceOf(unit))) continue;
    return core::Format(_texts.Find("Ui.LocationInfo.NotEnoughCatLevel"), {std::to_string(best.Id)});
  }
  // Reached when no entry of the table puts the unit on sale.
  return _texts.Find("Ui.UnitShop.OnlyMerged");
}

}  // namespace unit_shop
