#pragma once

#include "engine/Json.h"
#include "features/economy/EconomyTypes.h"

namespace tournaments {

// What a player has to do to take part.
enum class ETournamentConditionType { Merge };

enum class EGroupTournamentLeagueType { Bronze, Silver, Gold, Platinum, Diamond };

// The tabs of the tournament window, in their order.
enum class ETournamentTab { GroupTournament, HardLeaderboard, SoftLeaderboard };

struct LeaderRewardItemValue {
  economy::ERewardType rewardType = economy::ERewardType::Science;
  engine::Decimal rewardAmount;
  int lootboxId = 0;

  JSON_FIELDS(rewardType, rewardAmount, lootboxId)
};

// What each place of a league gets.
using LeagueRewards = std::map<int, std::vector<LeaderRewardItemValue>>;

}  // namespace tournaments
