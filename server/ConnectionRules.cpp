#include "net/ConfigService.h"
#include "net/NetSettings.h"
#include "server/Rules.h"
#include "settings/Assets.h"

namespace server {

// What every start asks about the server itself.
void AddConnectionRules(Rules& rules) {
  rules.Add(net::calls::GetServerTime, [](Call& call, auto&, auto& reply) { reply.Time = call.Now; });

  const auto version = settings::Load<net::VersionSettingsDatabase>();
  rules.Add(net::calls::ClientVersion, [version](Call&, auto&, auto& reply) {
    reply.ProductionVersion = version.Version;
    reply.StagingVersion = version.StagingVersion;
  });

  // `Configs` stays empty: the client ships with the settings that are read here.
  const net::ServerSettingVo setting = settings::Load<net::ServerSettingDatabase>().Setting;
  rules.Add(net::calls::GetApplicationSettings, [setting](Call&, auto&, auto& reply) {
    reply.TournamentRefreshFrequency = setting.TournamentRefreshFrequency;
    reply.ProgressSaveFrequency = setting.ProgressSaveFrequency;
    reply.MergeScoreShareDigitLimit = setting.MergeScoreShareDigitLimit;
    reply.PollFishCPAMultiplier = setting.PollFishCPAMultiplier;
    reply.IsMembershipInfluenceDailyTaskReward = setting.IsMembershipInfluenceDailyTaskReward;
  });

  const std::string lists = engine::json::Write(settings::Load<net::ConfigListValue>());
  rules.Add(net::calls::GetConfigs, [lists](Call&, auto&, auto& reply) { reply.config = lists; });
}

}  // namespace server
