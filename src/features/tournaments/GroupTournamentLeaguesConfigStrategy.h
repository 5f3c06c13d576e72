/*
 * Turns the leagues of the configuration into entities, one for each league id, and updates those
 * that exist, so a repeated configuration makes no doubles.
 */
#pragma once

#include "features/tournaments/GroupTournamentLeagueContext.h"
#include "net/ConfigService.h"

namespace tournaments {

class GroupTournamentLeaguesConfigStrategy : public net::IConfigStrategy {
 public:
  explicit GroupTournamentLeaguesConfigStrategy(GroupTournamentLeagueContext& context) : _context(context) {}

  void ProcessConfig(const net::ConfigListValue& config) override {
    for (const GroupTournamentLeagueInfoValue& info : config.pullTournaments) {
      LeagueRewards rewards;
      for (const LeaderRewardValue& reward : info.rewards) {
        // emplace keeps the first entry and reports false for a place already taken, which is
        // treated as an error.
        if (!rewards.emplace(reward.place, reward.items).second) {
          throw std::runtime_error("two rewards for place " + std::to_string(reward.place));
        }
      }
      // Null for a league not met before; a new entity then gets its id first and the same values
      // after it.
      GroupTournamentLeagueEntity* entity = _context.GetEntityWithLeagueId(info.league);
      (entity ? *entity : _context.CreateEntity().AddLeagueId(info.league))
          .ReplaceUpwardPlace(info.upgradePlace)
          .ReplaceDowngradePlace(info.downgradePlace)
          .ReplaceRewards(std::move(rewards));
    }
  }

 private:
  GroupTournamentLeagueContext& _context;
};

}  // namespace tournaments
