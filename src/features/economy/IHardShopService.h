#pragma once

#include "features/economy/CurrencyVo.h"

namespace unit_shop {
class UnitShopEntity;
}

namespace economy {

// Where a purchase for hard currency is made. Each place needs a row in SkillPurchaseDatabase.json, whose key
// is its name in small letters; without it the player reads "Something went wrong (177)".
enum class HardPlace { SpeedBoost, FreeUpgrade, OfflineEarning, MewBonus, Shop };

// The server has agreed and the price is paid: whoever sells at this place delivers now, and what the signal
// says, not what a window shows by now. It may come long after the purchase, even when the game has been
// started anew since. The progress is saved right after it.
struct SignalDebitHardPlace {
  HardPlace Place = HardPlace::Shop;
  int UnitId = 0;    // of a cat
  std::string What;  // as it was given to BuyProduct
};

// The one way to spend hard currency on a skill or a cat:
//
//   _hardShop.BuyProduct(HardPlace::MewBonus, {ECurrencyType::Game, bonus.Price}, bonus.Key);
//
// Prices are in price units. The player is asked to confirm, and SignalDebitHardPlace follows once the server
// has agreed.
class IHardShopService {
 public:
  virtual ~IHardShopService() = default;

  // False when the player isn't asked: he has too little, and is told so, or another purchase still waits.
  // `what` is all that has to be known to deliver. A window that closes when it has what it sells also
  // recognises its own purchase by it: an earlier one may come late.
  virtual bool BuyProduct(HardPlace place, const FractionalCurrency& price, const std::string& what = "") = 0;
  virtual bool BuyProduct(unit_shop::UnitShopEntity& unit, HardPlace place, const FractionalCurrency& price,
                          const std::string& what) = 0;

  // From the player's confirmation until the server has answered or the connection is lost.
  virtual bool IsWaiting(HardPlace place) const = 0;

  // Whether a purchase may start now. Tells the player when he has too little. A stable price is in hard
  // currency already.
  virtual bool CurrencyCheck(const FractionalCurrency& price, bool isStablePrice) = 0;
  // For what the server has sold in another way. False when there isn't so much.
  virtual bool SubtractCurrency(const core::Decimal& value) = 0;
};

}  // namespace economy
