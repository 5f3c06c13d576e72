#pragma once

#include "features/economy/CurrencyVo.h"

namespace unit_shop {
class UnitShopEntity;
}

namespace economy {

// Where a purchase for hard currency is made.
enum class HardPlace { SpeedBoost, FreeUpgrade, OfflineEarning, MewBonus, Shop };

// The server has agreed and the price is paid: whoever sells at this place delivers now.
struct SignalDebitHardPlace {
  HardPlace Place = HardPlace::Shop;
};

class IHardShopService {
 public:
  virtual ~IHardShopService() = default;
  // False when the player has too little, and is told so. Otherwise the player is asked to confirm, and
  // SignalDebitHardPlace may follow. The price is in the unit that settings state prices in.
  virtual bool BuyProduct(unit_shop::UnitShopEntity& unit, HardPlace place,
                          const FractionalCurrency& price) = 0;
};

}  // namespace economy
