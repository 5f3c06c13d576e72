#pragma once

#include "engine/SignalBus.h"
#include "features/home/HomeSignals.h"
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

struct SignalOnTournamentRegistration {
  net::BaseValue Value;
};

// Successful replies only.
struct SignalOnGetTournamentReward {
  TournamentRewardValue Value;
};
struct SignalLastTournamentStats {
  PreviousTournamentStatsValue Value;
};

// Selects a tab of the tournament window, and doesn't open the window.
struct SignalOpenTournamentTab {
  ETournamentTab Tab = ETournamentTab::GroupTournament;
};

inline void OpenTournament(engine::SignalBus& bus, ETournamentTab tab) {
  bus.Fire(home::SignalOpenTab{home::EHudTab::Tournament});
  bus.Fire(SignalOpenTournamentTab{tab});
}

// The player sees how his last tournament ended.
struct SignalNewTournamentLeague {
  EGroupTournamentLeagueType OldLeagueType = EGroupTournamentLeagueType::Bronze;
  EGroupTournamentLeagueType NewLeagueType = EGroupTournamentLeagueType::Bronze;
  int UserPlace = 0;
};

// Which league the window of a league's rewards shows next.
struct SignalSetLeaguesRewardInfo {
  EGroupTournamentLeagueType LeagueType = EGroupTournamentLeagueType::Bronze;
};

}  // namespace tournaments
