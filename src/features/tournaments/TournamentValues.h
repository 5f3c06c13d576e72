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

  JSON_FIELDS_WITH(AValue, tournamentType, tournamentId, nexUpdateDateMs, eventSendingInterval,
                   conditionCount, isRegistered, registeredAppId, isRewardNotificationReceived)
};

struct PlaceInPoolValue {
  int place = 0;  // counts from 1
  std::int64_t score = 0;
  std::string userId;
  std::string nickname;

  JSON_FIELDS(place, score, userId, nickname)
};

struct UserPlaceInPoolValue {
  int place = 0;
  int score = 0;

  JSON_FIELDS(place, score)
};

struct PoolValue : net::AValue {
  std::int64_t nextUpdateLeaderboardDateMs = 0;
  EGroupTournamentLeagueType leagueType = EGroupTournamentLeagueType::Bronze;
  std::vector<PlaceInPoolValue> places;
  UserPlaceInPoolValue myPlace;
  bool isPullStarted = false;

  JSON_FIELDS_WITH(AValue, nextUpdateLeaderboardDateMs, leagueType, places, myPlace, isPullStarted)
};

struct RewardValue {
  int lootboxId = 0;
  engine::Decimal rewardAmount;

  JSON_FIELDS(lootboxId, rewardAmount)
};

struct TournamentRewardValue : net::AValue {
  int place = 0;
  EGroupTournamentLeagueType oldLeagueType = EGroupTournamentLeagueType::Bronze;
  EGroupTournamentLeagueType newLeagueType = EGroupTournamentLeagueType::Bronze;
  economy::ERewardType rewardType = economy::ERewardType::Science;
  std::vector<RewardValue> tournamentReward;

  JSON_FIELDS_WITH(AValue, place, oldLeagueType, newLeagueType, rewardType, tournamentReward)
};

struct CompetitionPlace {
  int Place = 0;      // -1: none
  std::string Score;  // a number; the leaderboard of coins writes it in full

  JSON_FIELDS(Place, Score)
};

struct LeaderboardTopEntry {
  std::string Nickname;
  int Place = 0;
  std::string Score;

  JSON_FIELDS(Nickname, Place, Score)
};

struct SoftLeaderboardStatsValue : net::AValue {
  CompetitionPlace MyPlace;
  std::vector<LeaderboardTopEntry> Top;

  JSON_FIELDS_WITH(AValue, MyPlace, Top)
};

struct TournamentTopEntry {
  std::string Nickname;
  int Place = 0;
  int MembershipId = 0;  // 0 or less: none
  std::string Score;

  JSON_FIELDS(Nickname, Place, MembershipId, Score)
};

struct TournamentLeaderboardStatsValue : net::AValue {
  CompetitionPlace MyPlace;
  std::vector<TournamentTopEntry> Top;
  std::int64_t UpdateAt = 0;                         // the period's end, in server milliseconds
  std::string OverallSpentSum;                       // what the percentages are taken of
  std::vector<float> HardCurrencyRewardsPercentage;  // by place
  float GoldMembershipDaysRewardAmount = 0;          // places 1 to 10
  float SilverMembershipDaysRewardAmount = 0;        // the others

  JSON_FIELDS_WITH(AValue, MyPlace, Top, UpdateAt, OverallSpentSum, HardCurrencyRewardsPercentage,
                   GoldMembershipDaysRewardAmount, SilverMembershipDaysRewardAmount)
};

struct PreviousTournamentEntry {
  int Place = 0;
  std::string Nickname;
  std::string Score;
  std::string Reward;

  JSON_FIELDS(Place, Nickname, Score, Reward)
};

struct PreviousTournamentStatsValue : net::AValue {
  std::vector<PreviousTournamentEntry> Top;
  std::string Total;

  JSON_FIELDS_WITH(AValue, Top, Total)
};

struct LeaderRewardValue {
  int place = 0;
  std::vector<LeaderRewardItemValue> items;

  JSON_FIELDS(place, items)
};

// A league, as the server's configuration describes it.
struct GroupTournamentLeagueInfoValue {
  std::vector<LeaderRewardValue> rewards;
  EGroupTournamentLeagueType league = EGroupTournamentLeagueType::Bronze;
  int upgradePlace = 0;    // places up to it move up; 0: nobody does
  int downgradePlace = 0;  // places after it move down; 0: nobody does

  JSON_FIELDS(rewards, league, upgradePlace, downgradePlace)
};

}  // namespace tournaments
