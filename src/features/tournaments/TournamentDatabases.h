#pragma once

#include "engine/Json.h"

namespace tournaments {

struct TournamentSettingVo {
  int TimerOffsetSec = 0;                 // after a tournament's end, until the next one is asked for
  int MinVisibleTournamentUserPlace = 0;  // up to it, a leaderboard's own list shows the player well enough
  int MinThresholdForUserPoolSec = 0;     // this close to the end the places aren't asked for again

  void Describe(engine::json::Fields& f) {
    f("TimerOffsetSec", TimerOffsetSec);
    f("MinVisibleTournamentUserPlace", MinVisibleTournamentUserPlace);
    f("MinThresholdForUserPoolSec", MinThresholdForUserPoolSec);
  }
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

  void Describe(engine::json::Fields& f) {
    f("SoftLeaderboardUpdateIntervalSec", SoftLeaderboardUpdateIntervalSec);
    f("ShareScoreIntervalSec", ShareScoreIntervalSec);
    f("HardLeaderboardUpdateIntervalSec", HardLeaderboardUpdateIntervalSec);
    f("HardLeaderboardUpdateEndDelaySec", HardLeaderboardUpdateEndDelaySec);
    f("GroupLeaderboardUpdateIntervalSec", GroupLeaderboardUpdateIntervalSec);
  }
};

struct LeaderboardSettingDatabase {
  LeaderboardSettingVo LeaderboardSetting;

  void Describe(engine::json::Fields& f) { f("leaderboardSetting", LeaderboardSetting); }
};

}  // namespace tournaments
