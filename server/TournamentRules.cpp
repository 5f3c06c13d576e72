#include "features/tournaments/TournamentDatabases.h"
#include "server/Holdings.h"
#include "server/Nickname.h"
#include "server/Rules.h"
#include "server/TournamentPool.h"
#include "session/server/ConfigService.h"
#include "settings/Assets.h"

namespace server {

namespace {

using economy::ERewardType;
using net::ErrorCode;
using tournaments::EGroupTournamentLeagueType;

// A player's part in the tournaments.
struct TournamentRecord {
  static constexpr const char* Kind = "tournament";

  EGroupTournamentLeagueType League = EGroupTournamentLeagueType::Bronze;

  int TournamentId = 0;         // that he takes part in; 0: in none
  int AppId = 0;                // with this edition
  std::int64_t LastPoints = 0;  // when the last ones were booked

  // The last result, and the tournament that was running when its reward was booked.
  tournaments::TournamentRewardValue Result;
  bool HasResult = false;
  int BookedIn = 0;

  JSON_FIELDS(League, TournamentId, AppId, LastPoints, Result, HasResult, BookedIn)
};

// Players who race against each other.
struct Pool {
  std::string Founder;
  std::int64_t Start = 0;
};

// How older worlds keep them.
struct OldPool : Pool {
  int TournamentId = 0;
  EGroupTournamentLeagueType League = EGroupTournamentLeagueType::Bronze;
  std::map<std::string, std::int64_t> Scores;  // by player

  JSON_FIELDS(TournamentId, League, Founder, Start, Scores)
};
struct OldPools {
  static constexpr const char* Kind = "pools";
  std::vector<OldPool> All;

  JSON_FIELDS(All)
};

class Tournaments {
 public:
  explicit Tournaments(Rules& rules) {
    rules.World.MakeTable("racers",
                          "tournament INTEGER, player BLOB, league INTEGER, founder BLOB, start INTEGER,"
                          " score INTEGER, PRIMARY KEY (tournament, player)");
    rules.World.Run("CREATE INDEX IF NOT EXISTS racers_by_league ON racers (tournament, league)");
    rules.World.Run("CREATE INDEX IF NOT EXISTS racers_by_pool ON racers (tournament, founder, player)");
    rules.Players.CarryOver<OldPools>([&](const OldPools& old) {
      for (const OldPool& pool : old.All) {
        for (const auto& [player, score] : pool.Scores) {
          Enter(rules.World, pool, player, pool.TournamentId, pool.League, score);
        }
      }
    });
  }

  // They follow each other without a gap, counted from the first day of 1970. For those who take part, one
  // goes on a little longer: the last points are still under way.
  int Current(const TournamentRecord& record, std::int64_t now) const {
    return TakesPart(record, now) ? record.TournamentId : static_cast<int>(now / _lengthMs);
  }
  std::int64_t End(int id) const { return (id + 1) * _lengthMs; }

  TournamentRecord Load(Call& call) const {
    auto record = call.Load<TournamentRecord>();
    // Clocks are set back now and then: nobody takes part in what hasn't begun.
    if (record.TournamentId > call.Now / _lengthMs) record.TournamentId = 0;
    if (record.TournamentId != 0 && !TakesPart(record, call.Now)) Finish(call, record);
    return record;
  }

  void GetInfo(Call& call, tournaments::TournamentInfoValue& reply) const {
    const TournamentRecord record = Load(call);
    reply.tournamentId = Current(record, call.Now);
    reply.nexUpdateDateMs = End(reply.tournamentId);
    reply.eventSendingInterval = _table.EventSendingInterval;
    reply.conditionCount = _table.ConditionCount;
    reply.isRegistered = record.TournamentId != 0;
    reply.registeredAppId = reply.isRegistered ? record.AppId : call.AppId();
    reply.isRewardNotificationReceived = !IsWaiting(record, call.Now);
  }

  void Register(Call& call) const {
    TournamentRecord record = Load(call);
    if (record.TournamentId == 0) {
      record.TournamentId = Current(record, call.Now);
      record.AppId = call.AppId();
      record.LastPoints = call.Now;
      call.Save(record);
      PoolOf(call, record);
      CloseOldPool(call);
    } else if (record.AppId != call.AppId()) {
      throw Refusal(ErrorCode::InvalidAppId, "takes part with another edition");
    }
    call.Tell(session::calls::GetTournamentInfo, session::calls::GetMyPull);
  }

  void GetPool(Call& call, tournaments::PoolValue& reply) const {
    const TournamentRecord record = Load(call);
    reply.nextUpdateLeaderboardDateMs = call.Now + _refreshMs;
    reply.leagueType = record.League;
    reply.isPullStarted = record.TournamentId != 0 && record.AppId == call.AppId();
    if (!reply.isPullStarted) return;
    reply.places = Places(call, record);
    for (auto& place : reply.places) {
      if (place.nickname.empty()) place.nickname = NicknameInList(call, place.userId);
    }
    const auto& own = OwnPlace(call, reply.places);
    reply.myPlace = {own.place, static_cast<int>(own.score)};
  }

  void AddPoints(Call& call, const net::AddScoreParams& params) const {
    TournamentRecord record = Load(call);
    if (record.TournamentId == 0 || record.TournamentId != params.tournamentId ||
        record.AppId != call.AppId()) {
      throw Refusal(ErrorCode::UnknownError, "doesn't take part in this tournament");
    }
    // A clock that was put back takes nothing away.
    const std::int64_t passed = std::max<std::int64_t>(0, call.Now - record.LastPoints);
    const std::int64_t possible = passed * _table.MostMergesPerMinute / 60000;
    PoolOf(call, record);
    call.World().Run("UPDATE racers SET score = score + ? WHERE tournament = ? AND player = ?",
                     std::min(CountMerges(params.data), possible), record.TournamentId, call.Player);
    record.LastPoints = call.Now;
    call.Save(record);
  }

  void GetReward(Call& call, tournaments::TournamentRewardValue& reply) const {
    TournamentRecord record = Load(call);
    if (!IsWaiting(record, call.Now)) throw Refusal(ErrorCode::UnknownError, "no result waits");
    if (record.BookedIn == 0) {
      Pay(call, record.Result);
      record.BookedIn = Current(record, call.Now);
      call.Save(record);
    }
    reply = record.Result;
    call.Tell(session::calls::GetMyBalancesWithRounding);
  }

 private:
  // A result is told for as long as the next tournament runs, since its first telling may have been lost.
  bool IsWaiting(const TournamentRecord& record, std::int64_t now) const {
    return record.HasResult && (record.BookedIn == 0 || record.BookedIn == Current(record, now));
  }
  bool TakesPart(const TournamentRecord& record, std::int64_t now) const {
    return record.TournamentId != 0 && now < End(record.TournamentId) + _lastPointsMs;
  }

  // The player's own, which he enters now if he isn't in one yet.
  Pool PoolOf(const Call& call, const TournamentRecord& record) const {
    const auto read = [](const Database::Row& row) {
      return Pool{Database::Text(row, 0), Database::Number(row, 1)};
    };
    const auto own = call.World().Run("SELECT founder, start FROM racers WHERE tournament = ? AND player = ?",
                                      record.TournamentId, call.Player);
    if (!own.empty()) return read(own[0]);

    constexpr std::int64_t EntryMs = Call::DayMs / 8;  // whoever comes later would be too far behind
    // Whoever comes at the last minute meets rivals who have played for a day.
    const std::int64_t start = std::min(record.LastPoints, End(record.TournamentId) - Call::DayMs);
    // Whoever entered last is in the newest pool, and no older one has room.
    const auto last = call.World().Run(
        "SELECT founder, start FROM racers WHERE tournament = ? AND league = ? ORDER BY rowid DESC LIMIT 1",
        record.TournamentId, static_cast<int>(record.League));
    Pool pool = last.empty() ? Pool{} : read(last[0]);
    const bool isOpen = start < pool.Start + EntryMs &&
                        PlayersIn(call, pool.Founder, record.TournamentId).size() < TournamentPool::Size;
    if (!isOpen) pool = {call.Player, start};
    Enter(call.World(), pool, call.Player, record.TournamentId, record.League, 0);
    return pool;
  }
  static void Enter(Database& world, const Pool& pool, const std::string& player, int tournamentId,
                    EGroupTournamentLeagueType league, std::int64_t score) {
    // An older server that has gone on with this world knew nothing of the points before.
    world.Run(
        "INSERT INTO racers VALUES (?, ?, ?, ?, ?, ?) ON CONFLICT (tournament, player) DO UPDATE"
        " SET founder = excluded.founder, start = excluded.start, score = score + excluded.score",
        tournamentId, player, static_cast<int>(league), pool.Founder, pool.Start, score);
  }

  // Their scores, without names. On equal points they stay in this order: whoever entered first is ahead.
  static std::vector<tournaments::PlaceInPoolValue> PlayersIn(const Call& call, const std::string& founder,
                                                              int tournamentId) {
    std::vector<tournaments::PlaceInPoolValue> players;
    for (const auto& row : call.World().Run("SELECT player, score FROM racers"
                                            " WHERE tournament = ? AND founder = ? ORDER BY rowid",
                                            tournamentId, founder)) {
      players.push_back({.score = Database::Number(row, 1), .userId = Database::Text(row, 0)});
    }
    return players;
  }

  // Of the player's pool. The players have no names yet.
  std::vector<tournaments::PlaceInPoolValue> Places(const Call& call, const TournamentRecord& record) const {
    const Pool pool = PoolOf(call, record);
    return TournamentPool(_table, _rivals, pool.Founder, record.TournamentId, record.League, pool.Start)
        .At(std::min(call.Now, End(record.TournamentId)), PlayersIn(call, pool.Founder, record.TournamentId));
  }

  // A player who hasn't asked for his result after some weeks finds it in his record; his pool goes. Each
  // registration takes out one at most, so that nobody waits for all of them.
  void CloseOldPool(const Call& call) const {
    constexpr std::int64_t KeptMs = 28 * Call::DayMs;
    const auto old = call.World().Run("SELECT tournament, founder FROM racers WHERE tournament < ? LIMIT 1",
                                      (call.Now - KeptMs) / _lengthMs);
    if (old.empty()) return;
    const int tournamentId = static_cast<int>(Database::Number(old[0], 0));
    const std::string founder = Database::Text(old[0], 1);
    for (const auto& player : PlayersIn(call, founder, tournamentId)) {
      Call his = call.For(player.userId);
      auto record = his.Load<TournamentRecord>();
      if (record.TournamentId != tournamentId) continue;
      Finish(his, record);
      his.Save(record);
    }
    call.World().Run("DELETE FROM racers WHERE tournament = ? AND founder = ?", tournamentId, founder);
  }
  static const tournaments::PlaceInPoolValue& OwnPlace(
      const Call& call, const std::vector<tournaments::PlaceInPoolValue>& places) {
    return *std::find_if(places.begin(), places.end(),
                         [&](const auto& place) { return place.userId == call.Player; });
  }

  // The result comes out the same each time, so it is kept with what the player does next: each start asks,
  // even while the disk is full.
  void Finish(Call& call, TournamentRecord& record) const {
    // Nobody has asked for the last one in all that time.
    const bool hasToPay = record.HasResult && record.BookedIn == 0;
    if (hasToPay) Pay(call, record.Result);
    const int place = OwnPlace(call, Places(call, record)).place;
    const auto league = std::find_if(_leagues.begin(), _leagues.end(),
                                     [&](const auto& row) { return row.league == record.League; });

    record.Result = {};
    record.Result.place = place;
    record.Result.oldLeagueType = record.League;
    int step = 0;
    if (place <= league->upgradePlace) step = 1;
    if (league->downgradePlace != 0 && place > league->downgradePlace) step = -1;
    record.League = static_cast<EGroupTournamentLeagueType>(static_cast<int>(record.League) + step);
    record.Result.newLeagueType = record.League;
    record.Result.rewardType = ERewardType::Unknown;
    for (const tournaments::LeaderRewardValue& reward : league->rewards) {
      if (reward.place != place) continue;
      record.Result.rewardType = reward.items.front().rewardType;
      for (const tournaments::LeaderRewardItemValue& item : reward.items) {
        const bool isHard = item.rewardType == ERewardType::Hard_Currency;
        record.Result.tournamentReward.push_back(
            {item.lootboxId, isHard ? ToHard(item.rewardAmount) : item.rewardAmount});
      }
    }
    record.HasResult = true;
    record.BookedIn = 0;
    record.TournamentId = 0;
    if (hasToPay) call.Save(record);
  }

  static void Pay(Call& call, const tournaments::TournamentRewardValue& result) {
    Holdings holdings(call);
    for (const tournaments::RewardValue& reward : result.tournamentReward) {
      if (result.rewardType == ERewardType::Lootbox) {
        holdings.AddLootboxes(reward.lootboxId, static_cast<int>(reward.rewardAmount.ToDouble()));
      } else if (result.rewardType == ERewardType::Hard_Currency) {
        holdings.AddHard(reward.rewardAmount);
      }
    }
  }

  static std::int64_t CountMerges(const std::string& data) {
    struct Unit {
      int level = 0;
      int count = 0;
      JSON_FIELDS(level, count)
    };
    struct Merges {
      std::vector<Unit> units;
      JSON_FIELDS(units)
    };
    try {
      std::int64_t sum = 0;
      for (const Unit& unit : engine::json::Read<Merges>(data).units) {
        if (unit.count < 0) throw Refusal(ErrorCode::InvalidScore, "merges can't be undone");
        sum += unit.count;
      }
      return sum;
    } catch (const engine::json::Error& error) {
      throw Refusal(ErrorCode::JsonInvalid, error.what());
    }
  }

  const GroupTournamentDatabase _table = settings::Load<GroupTournamentDatabase>();
  const Rivals _rivals{settings::Load<RivalNamesDatabase>()};
  const std::vector<tournaments::GroupTournamentLeagueInfoValue> _leagues =
      settings::Load<session::ConfigListValue>().pullTournaments;
  const std::int64_t _lengthMs = _table.Days * Call::DayMs;
  const std::int64_t _lastPointsMs =
      settings::Load<tournaments::TournamentSettingsDatabase>().TournamentSettings.TimerOffsetSec * 1000LL;
  const std::int64_t _refreshMs = settings::Load<tournaments::LeaderboardSettingDatabase>()
                                      .LeaderboardSetting.GroupLeaderboardUpdateIntervalSec *
                                  1000LL;
};

}  // namespace

void AddTournamentRules(Rules& rules) {
  using namespace session::calls;
  const auto tournaments = std::make_shared<const Tournaments>(rules);
  rules.Add(GetTournamentInfo,
            [tournaments](Call& call, auto&, auto& reply) { tournaments->GetInfo(call, reply); });
  rules.Add(GetMyPull, [tournaments](Call& call, auto&, auto& reply) { tournaments->GetPool(call, reply); });
  rules.Add(TournamentRegistration, [tournaments](Call& call, auto&, auto&) { tournaments->Register(call); });
  rules.Add(AddPoints,
            [tournaments](Call& call, auto& params, auto&) { tournaments->AddPoints(call, params); });
  rules.Add(GetTournamentReward,
            [tournaments](Call& call, auto&, auto& reply) { tournaments->GetReward(call, reply); });
}

}  // namespace server
