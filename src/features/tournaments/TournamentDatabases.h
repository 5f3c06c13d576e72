#pragma once

#include "engine/Json.h"

namespace tournaments {

struct TournamentSettingVo {
  int TimerOffsetSec = 0;                 // after a tournament's end, until the next one is asked for
  int MinVisibleTournamentUserPlace = 0;  // up to it, a leaderboard's own list shows the player well enough
  int MinThresholdForUserPoolSec = 0;     // this close to the end the places aren't asked for again

  JSON_FIELDS(TimerOffsetSec, MinVisibleTournamentUserPlace, MinThresholdForUserPoolSec)
};

struct TournamentSettingsDatabase {
  TournamentSettingVo TournamentSettings;

  void Describe(engine::json::Fields& f) { f("tournamentSettings", TournamentSettings); }
};

// All in seconds.
struct LeaderboardSettingVo {
  int SoftLeaderboardUpdateIntervalSec = 0;
  int ShareScoreIntervalSec = 0;
  int HardLeaderboardUpdateIntervalSec = 0;
  int HardLeaderboardUpdateEndDelaySec = 0;
  int GroupLeaderboardUpdateIntervalSec = 0;

  JSON_FIELDS(SoftLeaderboardUpdateIntervalSec, ShareScoreIntervalSec, HardLeaderboardUpdateIntervalSec,
              HardLeaderboardUpdateEndDelaySec, GroupLeaderboardUpdateIntervalSec)
};

struct LeaderboardSettingDatabase {
  LeaderboardSettingVo LeaderboardSetting;

  void Describe(engine::json::Fields& f) { f("leaderboardSetting", LeaderboardSetting); }
};

}  // namespace tournaments
