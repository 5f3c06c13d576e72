#pragma once

#include "net/ErrorCode.h"

namespace net {

// The base of what the server replies. A reply without a status is a success.
struct AValue {
  std::string type;
  std::string msg;
  ErrorCode status;
  // Of the request that this answers; empty for what nobody asked for. It comes with the envelope. Pushes and
  // repeated answers fire the same signals, so compare it where it matters which answer this is.
  std::string RequestId;

  JSON_FIELDS(type, msg, status)
};
// A reply that has nothing to say but its status.
using BaseValue = AValue;

struct UserIdByDeviceIdValue : AValue {
  std::string userId;

  JSON_FIELDS_WITH(AValue, userId)
};

struct ServerTimeValue : AValue {
  std::int64_t Time = 0;  // milliseconds since 1970

  JSON_FIELDS_WITH(AValue, Time)
};

// The build numbers of the clients that the servers expect.
struct ClientVersionValue : AValue {
  int ProductionVersion = 0;
  int StagingVersion = 0;
  bool IsStaging = false;

  JSON_FIELDS_WITH(AValue, ProductionVersion, StagingVersion, IsStaging)
};

struct RetrieveProgressValue : AValue {
  bool isRemoteSave = false;     // the client takes this copy instead of its own
  std::string userProgress;      // the save as JSON
  std::string tutorialProgress;  // JSON as well; empty when there is none

  JSON_FIELDS_WITH(AValue, isRemoteSave, userProgress, tutorialProgress)
};

// The text that replaces a settings database; see RemoteConfigs.h for the ids.
struct ConfigItem {
  int id = 0;
  std::string json;

  JSON_FIELDS(id, json)
};

struct ApplicationSettingsValue : AValue {
  int TournamentRefreshFrequency = 0;
  int ProgressSaveFrequency = 0;
  int MergeScoreShareDigitLimit = 0;
  std::vector<ConfigItem> Configs;
  bool IsMembershipInfluenceDailyTaskReward = false;
  int MaxAdViewsAmount = 0;
  int PollFishCPAMultiplier = 0;

  JSON_FIELDS_WITH(AValue, TournamentRefreshFrequency, ProgressSaveFrequency, MergeScoreShareDigitLimit,
                   Configs, IsMembershipInfluenceDailyTaskReward, MaxAdViewsAmount, PollFishCPAMultiplier)
};

struct ConfigDataValue : AValue {
  std::string config;  // a ConfigListValue as JSON

  JSON_FIELDS_WITH(AValue, config)
};

struct AnalyticsValue : AValue {
  bool isSuccess = false;

  JSON_FIELDS_WITH(AValue, isSuccess)
};

}  // namespace net
