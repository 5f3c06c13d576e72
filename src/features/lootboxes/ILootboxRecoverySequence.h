#pragma once

#include "features/lootboxes/LootboxValues.h"

namespace lootboxes {

class ILootboxRecoverySequence {
 public:
  virtual ~ILootboxRecoverySequence() = default;
  // Every kind that this version of the game can show, and none owned yet.
  virtual void CreateLootboxes() = 0;
  // What the server knows counts for more than what the game has counted. The free openings start anew at
  // `periodEnd`, in server milliseconds.
  virtual void UpdateLootboxes(const LootboxesInfoValue& info, std::int64_t periodEnd) = 0;
};

}  // namespace lootboxes
