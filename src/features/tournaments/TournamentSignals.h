#pragma once

#include "features/tournaments/TournamentValues.h"

namespace tournaments {

// Whatever the reply's status.
struct SignalOnGetTournamentInfo {
  TournamentInfoValue Value;
};
struct SignalOnGetMyPull {
  PoolValue Value;
};
struct SignalOnAddPoints {
  net::BaseValue Value;
};
struct SignalLeaderboardList {
  SoftLeaderboardStatsValue Value;
};
struct SignalHardCurrencyLeaderboardList {
  TournamentLeaderboardStatsValue Value;
};

// Successful replies only.
struct SignalOnTournamentRegistration {
  net::BaseValue Value;
};
struct SignalOnGetTournamentReward {
  TournamentRewardValue Value;
};
struct SignalLastTournamentStats {
  PreviousTournamentStatsValue Value;
};

}  // namespace tournaments
