#pragma once

#include "features/quests/QuestRecords.h"

namespace quests {

// Counts what happens in the game: for quests, achievements and offers.
class IGameEventManager {
 public:
  virtual ~IGameEventManager() = default;
  // 0 for what never happened.
  virtual int GetKeyValue(EventLifeType type, const std::string& key) = 0;
  virtual void AddValueCollector(EventLifeType type, const std::string& key, int value) = 0;
  // Back to 0.
  virtual void ResetValueCollector(EventLifeType type, const std::string& key) = 0;
  // Stores the counters of the day and of all time.
  virtual void SaveCollectors() = 0;
};

}  // namespace quests
