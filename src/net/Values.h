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

  void Describe(engine::json::Fields& f) {
    f("type", type);
    f("msg", msg);
    f("status", status);
  }
};
// A reply that has nothing to say but its status.
using BaseValue = AValue;

struct UserIdByDeviceIdValue : AValue {
  std::string userId;

  void Describe(engine::json::Fields& f) {
    AValue::Describe(f);
    f("userId", userId);
  }
};

struct ServerTimeValue : AValue {
  std::int64_t Time = 0;  // milliseconds since 1970

  void Describe(engine::json::Fields& f) {
    AValue::Describe(f);
    f("Time", Time);
  }
};

// The build numbers of the clients that the servers expect.
struct ClientVersionValue : AValue {
  int ProductionVersion = 0;
  int StagingVersion = 0;
  bool IsStaging = false;

  void Describe(engine::json::Fields& f) {
    AValue::Describe(f);
    f("ProductionVersion", ProductionVersion);
    f("StagingVersion", StagingVersion);
    f("IsStaging", IsStaging);
  }
};

struct RetrieveProgressValue : AValue {
  bool isRemoteSave = false;     // the client takes this copy instead of its own
  std::string userProgress;      // the save as JSON
  std::string tutorialProgress;  // JSON as well; empty when there is none

  void Describe(engine::json::Fields& f) {
    AValue::Describe(f);
    f("isRemoteSave", isRemoteSave);
    f("userProgress", userProgress);
    f("tutorialProgress", tutorialProgress);
  }
};

// The text that replaces a settings database; see RemoteConfigs.h for the ids.
struct ConfigItem {
  int id = 0;
  std::string json;

  void Describe(engine::json::Fields& f) {
    f("id", id);
    f("json", json);
  }
};

struct ApplicationSettingsValue : AValue {
  int TournamentRefreshFrequency = 0;
  int ProgressSaveFrequency = 0;
  int MergeScoreShareDigitLimit = 0;
  std::vector<ConfigItem> Configs;
  bool IsMembershipInfluenceDailyTaskReward = false;
  int MaxAdViewsAmount = 0;
  int PollFishCPAMultiplier = 0;

  void Describe(engine::json::Fields& f) {
    AValue::Describe(f);
    f("TournamentRefreshFrequency", TournamentRefreshFrequency);
    f("ProgressSaveFrequency", ProgressSaveFrequency);
    f("MergeScoreShareDigitLimit", MergeScoreShareDigitLimit);
    f("Configs", Configs);
    f("IsMembershipInfluenceDailyTaskReward", IsMembershipInfluenceDailyTaskReward);
    f("MaxAdViewsAmount", MaxAdViewsAmount);
    f("PollFishCPAMultiplier", PollFishCPAMultiplier);
  }
};

struct ConfigDataValue : AValue {
  std::string config;  // a ConfigListValue as JSON

  void Describe(engine::json::Fields& f) {
    AValue::Describe(f);
    f("config", config);
  }
};

struct AnalyticsValue : AValue {
  bool isSuccess = false;

  void Describe(engine::json::Fields& f) {
    AValue::Describe(f);
    f("isSuccess", isSuccess);
  }
};

}  // namespace net
