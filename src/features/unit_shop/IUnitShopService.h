#pragma once

#include "features/economy/EconomyTypes.h"
#include "features/unit_shop/UnitShopContext.h"

namespace unit_shop {

// Sells cats and gives them away. What can't be done changes nothing, and the player is told why.
class IUnitShopService {
 public:
  virtual ~IUnitShopService() = default;

  // For coins, or for hard currency with any other type. The cat comes in a box; a fast buy puts it into a
  // free hangar at once. True when it is paid, or when the player is asked to confirm a hard price; then
  // `what` is for SignalDebitHardPlace.
  virtual bool BuyItem(UnitShopEntity& unit, economy::ECurrencyType currency, bool fastBuy,
                       const std::string& what = "") = 0;
  // Whether the player has the coins for it.
  virtual bool IsAffordable(const UnitShopEntity& unit) = 0;
  // The unit that is free at the moment. The next one comes after the cooldown.
  virtual void FreeItem(int id) = 0;
  // The same for a video that was watched. Its box may have to wait for a hangar.
  virtual void BuyByAds(int id) = 0;
  // A box with this unit as a present.
  virtual void AddFreeBox(int id) = 0;
  virtual bool HasFreeHangar() = 0;

  // Begins the wait for the next free unit.
  virtual void SetByAdsTimer() = 0;
  virtual void SetFastBuyUnit(UnitShopEntity& unit) = 0;
  // nullptr until there is one.
  virtual UnitShopEntity* GetFastBuyUnit() const = 0;
  // Throws when there is none.
  virtual UnitShopEntity& GetUnitShopByLevel(int level) = 0;
  // What the units on sale would earn at the player's location.
  virtual void UpdateProfits(int locationMultiplier) = 0;
  // All prices fall back to where they began.
  virtual void ClearBuyedItems() = 0;
  virtual void SetShowLowLevel(bool isShow) = 0;
  // Makes a unit free for the tutorial to point at. False when the list doesn't show a suitable one.
  virtual bool ActivateTutorial() = 0;
};

}  // namespace unit_shop
