#pragma once

namespace quests {

// Counts what happens in the game: for quests, achievements and offers.
class IGameEventManager {
 public:
  virtual ~IGameEventManager() = default;
  // Stores the counters of the day and of all time.
  virtual void SaveCollectors() = 0;
};

}  // namespace quests
