#pragma once

namespace lootboxes {

class ILootboxService {
 public:
  virtual ~ILootboxService() = default;
  // A present. Nothing for an amount of 0 or less.
  virtual void AddLootbox(int lootboxId, int amount) = 0;
};

}  // namespace lootboxes
