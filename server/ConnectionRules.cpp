/*
 * Registers calls whose answers don't depend on who asks: the time, the versions, the application
 * settings and the config lists. Apart from the time, the values are loaded once, while the rules
 * are added, and copied into the handlers. Changed settings therefore show only after the rules
 * are built again.
 */
#include "net/NetSettings.h"
#include "server/Rules.h"
#include "session/server/ConfigService.h"
#include "settings/Assets.h"

namespace server {

// What every start asks about the server itself.
void AddConnectionRules(Rules& rules) {
  // The time that the call carries, not a new look at the clock.
  rules.Add(session::calls::GetServerTime, [](Call& call, auto&, auto& reply) { reply.Time = call.Now; });

  const auto version = settings::Load<net::VersionSettingsDatabase>();
  rules.Add(session::calls::ClientVersion, [version](Call&, auto&, auto& reply) {
    reply.ProductionVersion = version.Version;
    reply.StagingVersion = version.StagingVersion;
  });

  // `Configs` stays empty: the client ships with the settings that are read here.
  const net::ServerSettingVo setting = settings::Load<net::ServerSettingDatabase>().Setting;
  rules.Add(session::calls::GetApplicationSettings, [setting](Call&, auto&, auto& reply) {
    reply.TournamentRefreshFrequency = setting.TournamentRefreshFrequency;
    reply.ProgressSaveFrequency = setting.ProgressSaveFrequency;
    reply.MergeScoreShareDigitLimit = setting.MergeScoreShareDigitLimit;
    reply.PollFishCPAMultiplier = setting.PollFishCPAMultiplier;
    reply.IsMembershipInfluenceDailyTaskReward = setting.IsMembershipInfluenceDailyTaskReward;
  });

  // Written to text here, so that a request copies a finished string instead of writing the JSON
  // anew.
  const std::string lists = engine::json::Write(settings::Load<session::ConfigListValue>());
  rules.Add(session::calls::GetConfigs, [lists](Call&, auto&, auto& reply) { reply.config = lists; });
}

}  // namespace server
