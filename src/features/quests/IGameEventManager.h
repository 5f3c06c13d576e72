#pragma once

#include "engine/Subscription.h"
#include "features/quests/QuestRecords.h"

namespace quests {

// Counts what happens in the game, each thing for three lifetimes: for quests, achievements, tutorials and
// offers. GameEventsCollector.cpp lists the keys.
class IGameEventManager {
 public:
  using Callback = std::function<void(const std::string& key, int value)>;

  virtual ~IGameEventManager() = default;
  // Told the new total after every addition, and 0 when the lifetime ends.
  virtual engine::Subscription Subscribe(EventLifeType type, const std::string& key, Callback callback) = 0;
  // 0 for what never happened.
  virtual int GetKeyValue(EventLifeType type, const std::string& key) = 0;
  virtual void AddValueCollector(EventLifeType type, const std::string& key, int value) = 0;
  virtual void AddValueAllCollectors(const std::string& key, int value) = 0;
  // Back to 0, and nobody is told.
  virtual void ResetValueCollector(EventLifeType type, const std::string& key) = 0;
  // Stores the counters of the day and of all time.
  virtual void SaveCollectors() = 0;
};

}  // namespace quests
