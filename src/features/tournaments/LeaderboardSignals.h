#pragma once

// What quests and achievements count of the leaderboards.
namespace tournaments {

// The tab of the leaderboard of gems was switched on or off.
struct SignalHardLeaderboardClicked {};
// The tournaments' window was opened, at whichever tab.
struct SignalOpenLeaderboardTab {};
// The player has a place in the leaderboard of gems.
struct SignalSetUserLeaderboardPlace {
  int UserPlace = 0;
};

}  // namespace tournaments
