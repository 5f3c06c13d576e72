#pragma once

namespace unit_shop {

class IUnitShopService {
 public:
  virtual ~IUnitShopService() = default;
  // What the units on sale would earn at the player's location.
  virtual void UpdateProfits(int locationMultiplier) = 0;
};

}  // namespace unit_shop
