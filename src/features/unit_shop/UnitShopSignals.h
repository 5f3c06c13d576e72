#pragma once

#include "features/unit_shop/UnitShopContext.h"

namespace unit_shop {

struct SignalNewFastBuyUnit {
  UnitShopEntity* Item = nullptr;
};
// A box with a unit of the shop is on its way, paid or not.
struct SignalGetFreeUnit {};
// The player has got a unit from the shop, in a box or not.
struct SignalBuyUnit {};
// The shop shows the unit that the tutorial is about.
struct SignalUnitShopTutorialOpened {};

}  // namespace unit_shop
