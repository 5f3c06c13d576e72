// Small settings of the server link.
#pragma once

#include "engine/Json.h"

namespace net {

// This build's number, which the server compares with its own.
struct VersionSettingsDatabase {
  int Version = 0;
  int StagingVersion = 0;

  void Describe(engine::json::Fields& f) {
    f("version", Version);
    f("stagingVersion", StagingVersion);
  }
};

// Which lists of the server's configuration the game asks for (ConfigListValue). Without categories it
// doesn't ask.
struct ConfigSettingsDatabase {
  std::string Key;
  std::vector<std::string> Categories;

  JSON_FIELDS(Key, Categories)
};

struct ServerSettingVo {
  int TournamentRefreshFrequency = 0;
  int ProgressSaveFrequency = 0;  // seconds between two uploads of the progress
  int MergeScoreShareDigitLimit = 0;
  int PollFishCPAMultiplier = 0;
  bool IsMembershipInfluenceDailyTaskReward = false;

  JSON_FIELDS(TournamentRefreshFrequency, ProgressSaveFrequency, MergeScoreShareDigitLimit,
              PollFishCPAMultiplier, IsMembershipInfluenceDailyTaskReward)
};

// What the server decides. No asset: all zeros until its configuration has come.
struct ServerSettingDatabase {
  ServerSettingVo Setting;

  void Describe(engine::json::Fields& f) { f("setting", Setting); }
};

}  // namespace net
