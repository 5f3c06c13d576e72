#pragma once

#include "features/lootboxes/LootboxRecords.h"

namespace lootboxes {

// The show of an opened lootbox.
class IAnimationLootboxOpenController {
 public:
  virtual ~IAnimationLootboxOpenController() = default;
  // What is in it belongs to the player by now.
  virtual void StartLootboxAnimations(const OpenLootboxValue& rewards) = 0;
};

}  // namespace lootboxes
