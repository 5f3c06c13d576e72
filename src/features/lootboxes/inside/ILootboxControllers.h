#pragma once

#include "features/lootboxes/LootboxContext.h"

namespace lootboxes {

// The window about one kind.
class ILootboxInfoController {
 public:
  virtual ~ILootboxInfoController() = default;
  virtual void LinkView(LootboxEntity& lootbox) = 0;
};

// The lootboxes in the shop: one tile for each kind.
class IInAppLootboxesCategoryController {
 public:
  virtual ~IInAppLootboxesCategoryController() = default;
  virtual void LinkView(LootboxEntity& lootbox) = 0;
  virtual void UpdateAvailableInStock(LootboxEntity& lootbox) = 0;
};

}  // namespace lootboxes
