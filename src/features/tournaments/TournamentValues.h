// What the server replies about the group tournament and the two leaderboards.
#pragma once

#include "features/tournaments/TournamentRecords.h"
#include "net/Values.h"

namespace tournaments {

struct TournamentInfoValue : net::AValue {
  ETournamentConditionType tournamentType = ETournamentConditionType::Merge;
  int tournamentId = 0;
  std::int64_t nexUpdateDateMs = 0;  // the tournament's end
  int eventSendingInterval = 0;      // seconds
  int conditionCount = 0;
  bool isRegistered = false;
  int registeredAppId = 0;
  bool isRewardNotificationReceived = false;

  void Describe(engine::json::Fields& f) {
    AValue::Describe(f);
    f("tournamentType", tournamentType);
    f("tournamentId", tournamentId);
    f("nexUpdateDateMs", nexUpdateDateMs);
    f("eventSendingInterval", eventSendingInterval);
    f("conditionCount", conditionCount);
    f("isRegistered", isRegistered);
    f("registeredAppId", registeredAppId);
    f("isRewardNotificationReceived", isRewardNotificationReceived);
  }
};

struct PlaceInPoolValue {
  int place = 0;  // counts from 1
  std::int64_t score = 0;
  std::string userId;
  std::string nickname;

  void Describe(engine::json::Fields& f) {
    f("place", place);
    f("score", score);
    f("userId", userId);
    f("nickname", nickname);
  }
};

struct UserPlaceInPoolValue {
  int place = 0;
  int score = 0;

  void Describe(engine::json::Fields& f) {
    f("place", place);
    f("score", score);
  }
};

struct PoolValue : net::AValue {
  std::int64_t nextUpdateLeaderboardDateMs = 0;
  EGroupTournamentLeagueType leagueType = EGroupTournamentLeagueType::Bronze;
  std::vector<PlaceInPoolValue> places;
  UserPlaceInPoolValue myPlace;
  bool isPullStarted = false;

  void Describe(engine::json::Fields& f) {
    AValue::Describe(f);
    f("nextUpdateLeaderboardDateMs", nextUpdateLeaderboardDateMs);
    f("leagueType", leagueType);
    f("places", places);
    f("myPlace", myPlace);
    f("isPullStarted", isPullStarted);
  }
};

struct RewardValue {
  int lootboxId = 0;
  engine::Decimal rewardAmount;

  void Describe(engine::json::Fields& f) {
    f("lootboxId", lootboxId);
    f("rewardAmount", rewardAmount);
  }
};

struct TournamentRewardValue : net::AValue {
  int place = 0;
  EGroupTournamentLeagueType oldLeagueType = EGroupTournamentLeagueType::Bronze;
  EGroupTournamentLeagueType newLeagueType = EGroupTournamentLeagueType::Bronze;
  economy::ERewardType rewardType = economy::ERewardType::Science;
  std::vector<RewardValue> tournamentReward;

  void Describe(engine::json::Fields& f) {
    AValue::Describe(f);
    f("place", place);
    f("oldLeagueType", oldLeagueType);
    f("newLeagueType", newLeagueType);
    f("rewardType", rewardType);
    f("tournamentReward", tournamentReward);
  }
};

struct CompetitionPlace {
  int Place = 0;      // -1: none
  std::string Score;  // a number; the leaderboard of coins writes it in full

  void Describe(engine::json::Fields& f) {
    f("Place", Place);
    f("Score", Score);
  }
};

struct LeaderboardTopEntry {
  std::string Nickname;
  int Place = 0;
  std::string Score;

  void Describe(engine::json::Fields& f) {
    f("Nickname", Nickname);
    f("Place", Place);
    f("Score", Score);
  }
};

struct SoftLeaderboardStatsValue : net::AValue {
  CompetitionPlace MyPlace;
  std::vector<LeaderboardTopEntry> Top;

  void Describe(engine::json::Fields& f) {
    AValue::Describe(f);
    f("MyPlace", MyPlace);
    f("Top", Top);
  }
};

struct TournamentTopEntry {
  std::string Nickname;
  int Place = 0;
  int MembershipId = 0;  // 0 or less: none
  std::string Score;

  void Describe(engine::json::Fields& f) {
    f("Nickname", Nickname);
    f("Place", Place);
    f("MembershipId", MembershipId);
    f("Score", Score);
  }
};

struct TournamentLeaderboardStatsValue : net::AValue {
  CompetitionPlace MyPlace;
  std::vector<TournamentTopEntry> Top;
  std::int64_t UpdateAt = 0;                         // the period's end, in server milliseconds
  std::string OverallSpentSum;                       // what the percentages are taken of
  std::vector<float> HardCurrencyRewardsPercentage;  // by place
  float GoldMembershipDaysRewardAmount = 0;          // places 1 to 10
  float SilverMembershipDaysRewardAmount = 0;        // the others

  void Describe(engine::json::Fields& f) {
    AValue::Describe(f);
    f("MyPlace", MyPlace);
    f("Top", Top);
    f("UpdateAt", UpdateAt);
    f("OverallSpentSum", OverallSpentSum);
    f("HardCurrencyRewardsPercentage", HardCurrencyRewardsPercentage);
    f("GoldMembershipDaysRewardAmount", GoldMembershipDaysRewardAmount);
    f("SilverMembershipDaysRewardAmount", SilverMembershipDaysRewardAmount);
  }
};

struct PreviousTournamentEntry {
  int Place = 0;
  std::string Nickname;
  std::string Score;
  std::string Reward;

  void Describe(engine::json::Fields& f) {
    f("Place", Place);
    f("Nickname", Nickname);
    f("Score", Score);
    f("Reward", Reward);
  }
};

struct PreviousTournamentStatsValue : net::AValue {
  std::vector<PreviousTournamentEntry> Top;
  std::string Total;

  void Describe(engine::json::Fields& f) {
    AValue::Describe(f);
    f("Top", Top);
    f("Total", Total);
  }
};

struct LeaderRewardValue {
  int place = 0;
  std::vector<LeaderRewardItemValue> items;

  void Describe(engine::json::Fields& f) {
    f("place", place);
    f("items", items);
  }
};

// A league, as the server's configuration describes it.
struct GroupTournamentLeagueInfoValue {
  std::vector<LeaderRewardValue> rewards;
  EGroupTournamentLeagueType league = EGroupTournamentLeagueType::Bronze;
  int upgradePlace = 0;    // places up to it move up; 0: nobody does
  int downgradePlace = 0;  // places after it move down; 0: nobody does

  void Describe(engine::json::Fields& f) {
    f("rewards", rewards);
    f("league", league);
    f("upgradePlace", upgradePlace);
    f("downgradePlace", downgradePlace);
  }
};

}  // namespace tournaments
