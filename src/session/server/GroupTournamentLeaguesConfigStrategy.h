/*
 * Keeps an entity for each league of the configuration, found by its league id, and overwrites its
 * places and rewards. A league that a later configuration leaves out keeps its entity.
 */
#pragma once

#include "features/tournaments/GroupTournamentLeagueContext.h"
#include "session/server/ConfigService.h"

namespace session {

class GroupTournamentLeaguesConfigStrategy : public IConfigStrategy {
 public:
  explicit GroupTournamentLeaguesConfigStrategy(tournaments::GroupTournamentLeagueContext& context)
      : _context(context) {}

  void ProcessConfig(const ConfigListValue& config) override {
    for (const tournaments::GroupTournamentLeagueInfoValue& info : config.pullTournaments) {
      tournaments::LeagueRewards rewards;
      for (const tournaments::LeaderRewardValue& reward : info.rewards) {
        // For a place that is already there, emplace changes nothing and returns false. The throw
        // comes before this league's entity is touched, but leagues earlier in the list have been
        // updated by then.
        if (!rewards.emplace(reward.place, reward.items).second) {
          throw std::runtime_error("two rewards for place " + std::to_string(reward.place));
        }
      }
      tournaments::GroupTournamentLeagueEntity* entity = _context.GetEntityWithLeagueId(info.league);
      (entity ? *entity : _context.CreateEntity().AddLeagueId(info.league))
          .ReplaceUpwardPlace(info.upgradePlace)
          .ReplaceDowngradePlace(info.downgradePlace)
          .ReplaceRewards(std::move(rewards));
    }
  }

 private:
  tournaments::GroupTournamentLeagueContext& _context;
};

}  // namespace session
