/*
 * Takes over settings texts from the server in two steps. Store files them in a map by config id,
 * and Apply later hands each registered database the text found under the id of its Type. The map
 * is all that links the two, so Apply can replace nothing that wasn't stored before.
 */
#include "net/RemoteConfigs.h"

#include "engine/EnumNames.h"
#include "engine/Log.h"
#include "net/NetSettings.h"

namespace net {

void RemoteConfigsService::Store(const ApplicationSettingsValue& settings) {
  const ServerSettingDatabase server{{
      .TournamentRefreshFrequency = settings.TournamentRefreshFrequency,
      .ProgressSaveFrequency = settings.ProgressSaveFrequency,
      .MergeScoreShareDigitLimit = settings.MergeScoreShareDigitLimit,
      .PollFishCPAMultiplier = settings.PollFishCPAMultiplier,
      .IsMembershipInfluenceDailyTaskReward = settings.IsMembershipInfluenceDailyTaskReward,
  }};
  _texts[static_cast<int>(EConfigType::Nuvel)] = engine::json::Write(server);
  // Runs after the server settings are written, so an item with the id 9, Nuvel, overwrites them.
  // Of two items with the same id the later one wins.
  for (const ConfigItem& item : settings.Configs) _texts[item.id] = item.json;
}

void RemoteConfigsService::Apply() {
  for (IRemoteConfig* config : _configs) {
    const std::string name = engine::EnumName(config->Type());
    const auto text = _texts.find(static_cast<int>(config->Type()));
    if (text == _texts.end() || text->second.empty()) {
      engine::Log::Info("[RemoteConfigsService] The server has no " + name + "; the game's own stay");
      continue;
    }
    try {
      config->Replace(text->second);
    } catch (const engine::json::Error& error) {
      engine::Log::Error("[RemoteConfigsService] The game's own " + name + " stay: " + error.what());
    }
  }
  engine::Log::Info("[GameInstaller] Configs rebinded");
}

}  // namespace net
