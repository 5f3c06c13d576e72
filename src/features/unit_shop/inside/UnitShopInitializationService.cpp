/*
 * Fills the shop's context with a unit for each row of the items table, closed and at its base
 * price, and resets the shop-wide counter and switch. The shop's systems move the units on from
 * there.
 */
#include "features/unit_shop/inside/UnitShopInitializationService.h"

#include "engine/Log.h"

namespace unit_shop {

namespace {

// `place` picks the price: 0 is the one in coins, 1 the one in hard currency. A missing entry
// throws, as does text that can't be parsed.
core::BigInteger Price(const board::ItemVo& item, size_t place) {
  const std::string& text = item.Prices.at(place).Value;
  if (const auto price = core::BigInteger::Parse(text)) return *price;
  throw std::invalid_argument("[UnitShop] \"" + text + "\" is no price for " + item.Name);
}

}  // namespace

void UnitShopInitializationService::Initialize() {
  _shop.SetFreeUpgradeBoughtCount(0);
  _shop.IsShowLowLevel(_settings.GetSetting().ShowLowLevelCats);
  for (const board::ItemVo& item : _items.Items) {
    engine::Guard(typeid(*this), [&] { CreateUnitShopEntity(item); });
  }
  // A discount that was there first must reach the units all the same.
  economy::ParameterEntity& discount =
      *_parameters.GetEntityWithType(economy::EParameterType::UnitShopDiscount);
  discount.ReplaceMultiplier(discount.Multiplier().Value);
}

void UnitShopInitializationService::CreateUnitShopEntity(const board::ItemVo& item) {
  // Both prices are parsed before the entity exists, so a row with a bad price leaves no
  // half-filled unit.
  const core::BigInteger softPrice = Price(item, 0);
  const core::BigInteger hardPrice = Price(item, 1);
  const core::BigDecimal profit = item.Parameters.Profit.Value();
  _shop.CreateEntity()
      .AddId(item.Id)
      .AddName(item.Name)
      .AddLevel(item.Level)
      .AddSpeed(item.Parameters.Speed.Value())
      .AddProfit(profit)
      .AddCurrentProfit(profit)
      .AddShopItemType(EShopItemType::Closed)
      .AddSoftCurrency(softPrice)
      .AddHardCurrency(hardPrice)
      .AddCurrentCurrency(softPrice)
      .AddBoughtCount(0)
      .AddDiscountMultiplier(1)
      .IsVisibleItem(true);
}

}  // namespace unit_shop
