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

// Counts the units that were taken for nothing, up to the one for a video.
inline constexpr const char* FreeUnitsCount = "game.freeunitscount";

// How often a unit was bought, in the save.
struct BoughtItemState {
  int Id = 0;
  int Count = 0;

  void Describe(engine::json::Fields& f) {
    f("Id", Id);
    f("Count", Count);
  }
};

}  // namespace unit_shop
