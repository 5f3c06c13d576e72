#pragma once

#include "engine/Json.h"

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

// What a unit costs after it was bought so often: each time 17 more for every whole hundred, so a price below
// 100 never grows.
inline engine::BigInteger PriceAfterPurchases(engine::BigInteger price, int count) {
  for (int i = 0; i < count; ++i) price += price / 100 * 17;
  return price;
}

// Counts the units that were taken for nothing, up to the one for a video.
inline constexpr const char* FreeUnitsCount = "game.freeunitscount";

// How often a unit was bought, in the save.
struct BoughtItemState {
  int Id = 0;
  int Count = 0;

  JSON_FIELDS(Id, Count)
};

}  // namespace unit_shop
