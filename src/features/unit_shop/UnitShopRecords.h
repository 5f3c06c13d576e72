#pragma once

namespace unit_shop {

// How a unit is sold at the moment.
enum class EShopItemType {
  None,
  ByCoin,
  ByNuvel,
  Free,
  Locked,
  Closed,  // Above the player's highest unit level: shown without its name.
  FastBuy,
  Ads,
};

}  // namespace unit_shop
