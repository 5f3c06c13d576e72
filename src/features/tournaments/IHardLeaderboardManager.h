#pragma once

#include "engine/Streams.h"

namespace tournaments {

// The period over which the leaderboard of gems counts.
class IHardLeaderboardManager {
 public:
  virtual ~IHardLeaderboardManager() = default;
  // How long it still runs, as the player reads it. Empty until the server has told its end.
  virtual engine::Property<std::string>& TimeLeft() = 0;
};

}  // namespace tournaments
