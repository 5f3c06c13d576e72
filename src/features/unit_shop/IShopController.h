#pragma once

#include "features/unit_shop/UnitShopContext.h"

namespace unit_shop {

class IShopController {
 public:
  virtual ~IShopController() = default;
  // All that the window lists, in this order.
  virtual void SetVisibleItems(std::vector<UnitShopEntity*> units) = 0;
};

}  // namespace unit_shop
