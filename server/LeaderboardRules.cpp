/*
 * Ranks players among made-up rivals on two boards: coins earned since the first day, and hard
 * currency spent in a week. What the rivals have is computed from their numbers and the time, and
 * joins the stored rankings when a board is read. CountSpending adds a payment to the week's sum
 * and ranking. When the week is over, PayOut notes the prizes in the winners' records, and
 * HandOver gives them out in each winner's own call. The tables must be made before CarryOver
 * fills them from older records.
 */
#include "features/memberships/MembershipDatabases.h"
#include "features/tournaments/LeaderboardPrizes.h"
#include "server/HardLeaderboard.h"
#include "server/Holdings.h"
#include "server/LeaderboardTables.h"
#include "server/Membership.h"
#include "server/Nickname.h"
#include "server/Ranking.h"
#include "server/Rivals.h"
#include "server/Rules.h"
#include "settings/Assets.h"

namespace server {

namespace {

using engine::Decimal;

std::string NameOf(const Call& call, const Rivals& rivals, const Ranking::Entry& entry) {
  // An entry without a player is a rival, who is known by his number.
  return entry.Player.empty() ? rivals.NameOf(entry.Rival) : NicknameInList(call, entry.Player);
}

// Most rivals have given up in their first days. The others are still earning.
std::string EarnedBy(std::uint64_t rival, std::int64_t now) {
  constexpr double LongestDays = 120;
  // The sixth power makes most of them small: a chance of .5 gives 120 / 64 + .01, not even two
  // days, and only one above about .74 gets past 20 days.
  const double days = .01 + LongestDays * std::pow(Rivals::Chance(rival, 0), 6);
  // As the game goes: quick at first, then ever slower.
  double digits = 2 + 22 * std::pow(days / 60, .15);
  if (days > 20) {
    constexpr double NewYear2026 = 20454;  // in days since 1970
    const double played = std::max(0., static_cast<double>(now) / Call::DayMs - NewYear2026);
    // After 180 days, a rival with a chance of 1 has log10(1 + 9), which is one digit more.
    digits += std::log10(1 + played * .05 * Rivals::Chance(rival, 1));
  }
  constexpr int Exact = 12;
  // Only the leading digits are computed, since llround couldn't hold the whole number. For 24.5
  // digits, zeros is 12, so 10 to the power of 12.5 is rounded and gets 12 zeros.
  const int zeros = std::max(0, static_cast<int>(digits) - Exact);
  return std::to_string(std::llround(std::pow(10, digits - zeros))) +
         std::string(static_cast<size_t>(zeros), '0');
}

constexpr const char* Coins = "coins";  // the ranking's name

// By the coins that the players say they have earned since their first day.
class SoftLeaderboard {
 public:
  SoftLeaderboard(const LeaderboardPrizesDatabase& settings, const Rivals& rivals)
      : _settings(settings), _rivals(rivals) {}

  static void Share(const Call& call, const std::string& text) {
    // The ranking compares texts, so leading zeros have to go: 007 becomes 7. Nothing but zeros
    // becomes an empty text, which is refused below.
    const std::string score = text.substr(std::min(text.find_first_not_of('0'), text.size()));
    constexpr size_t MostDigits = 300;  // everybody's list shows the highest scores in full
    // Digits only, so a sign, a point or an exponent is refused as well.
    if (score.empty() || score.size() > MostDigits || score.find_first_not_of("0123456789") != score.npos) {
      throw Refusal(net::ErrorCode::JsonInvalid, "no amount of coins");
    }
    // Another device of the player may be behind.
    Ranking(call.World(), Coins).Raise(call.Player, score);
  }

  void GetStats(const Call& call, tournaments::SoftLeaderboardStatsValue& reply) {
    const Ranking& ranking = RankingAt(call);
    reply.MyPlace = {ranking.PlaceOf(call.Player), ranking.AmountOf(call.Player)};
    for (const auto& entry : ranking.Top(_settings.ShownPlaces)) {
      const int place = static_cast<int>(reply.Top.size()) + 1;
      reply.Top.push_back({NameOf(call, _rivals, entry), place, entry.Amount});
    }
  }

 private:
  // The rivals earn by the hour: counting them takes longer than all the rest.
  const Ranking& RankingAt(const Call& call) {
    constexpr std::uint64_t Rivals = 1500;
    const std::int64_t hour = call.Now / Call::HourMs;
    // The board is shared by all callers, so the first one in an hour does the counting for the
    // others.
    if (_ranking && hour == _hour) return *_ranking;
    std::vector<Ranking::Entry> rivals;
    for (std::uint64_t rival = 0; rival < Rivals; ++rival) {
      // Taken at the beginning of the hour, so that the amounts don't depend on when in the hour
      // somebody asks.
      rivals.push_back({EarnedBy(rival, hour * Call::HourMs), "", rival});
    }
    _hour = hour;
    // This replaces the ranking of the hour before, and references to that one end here.
    return _ranking.emplace(call.World(), Coins, std::move(rivals));
  }

  const LeaderboardPrizesDatabase& _settings;
  const Rivals& _rivals;
  std::optional<Ranking> _ranking;
  std::int64_t _hour = 0;
};

// Periods are weeks that begin on a Monday. They are numbered since 1970, so that the clock alone says which
// one is running.
constexpr std::int64_t PeriodMs = 7 * Call::DayMs;
// 1 January 1970 was a Thursday, so the first Monday came four days later.
constexpr std::int64_t FirstMonday = 4 * Call::DayMs;
// Days 4 to 10 since 1970 are period 0, and day 11 begins period 1.
int PeriodAt(std::int64_t now) { return static_cast<int>((now - FirstMonday) / PeriodMs); }
// The start of the next period is also the end of this one, and is used as such below.
std::int64_t StartOf(int period) { return FirstMonday + period * PeriodMs; }

struct Spending {
  int Period = 0;
  // Set once the prizes are in the winners' records, so that nobody gets them twice.
  bool IsPaidOut = false;
  Decimal Sum;  // of all players; what each has spent stands in the period's ranking

  JSON_FIELDS(Period, IsPaidOut, Sum)
};

// Of the running period and the one before.
struct Spendings {
  static constexpr const char* Kind = "spendingsums";
  std::vector<Spending> Periods;

  // Adds the period when there is none. The reference holds until another period is added or
  // erased.
  Spending& Of(int period) {
    for (Spending& spending : Periods) {
      if (spending.Period == period) return spending;
    }
    return Periods.emplace_back(Spending{period});
  }
  JSON_FIELDS(Periods)
};

// Each period has a ranking of its own, so an old one can be cleared without touching the others.
std::string RankingOf(int period) { return "gems " + std::to_string(period); }

// For the ranking, which compares texts: 20.0 is 20.
std::string WithoutLastZeros(const Decimal& amount) {
  std::string text = amount.ToString();
  // Only behind a decimal point are last zeros without meaning. 20.50 becomes 20.5, but 100 has a
  // scale of 0 and must keep its zeros.
  if (amount.Scale() > 0) text.erase(text.find_last_not_of('0') + 1);
  if (text.ends_with('.')) text.pop_back();
  return text;
}

void AddSpent(Ranking& ranking, const std::string& player, const Decimal& amount) {
  // Raise takes the new total and not the difference, so the old amount is read and added first.
  ranking.Raise(player, WithoutLastZeros(*Decimal::Parse(ranking.AmountOf(player)) + amount));
}

// What a player has won and not yet got.
struct HardPrizes {
  static constexpr const char* Kind = "hardprizes";
  // Each of these stays until HandOver has given it, and prizes of later periods are added on top.
  Decimal Hard;
  float GoldDays = 0;
  float SilverDays = 0;

  JSON_FIELDS(Hard, GoldDays, SilverDays)
};

constexpr std::uint64_t Spenders = 200;

// Most buy something small; a few, different ones each time, spend a fortune. Everybody has his own moments.
Decimal SpentBy(std::uint64_t rival, int period, double timePassed) {
  // Sixteen numbers for each period. The draws below use only the first few of them, so two
  // periods don't share any.
  const auto chance = [&](int what) {
    return Rivals::Chance(rival, static_cast<std::uint64_t>(period) * 16 + static_cast<std::uint64_t>(what));
  };
  // 7919 and 200 have no common factor, so the 200 rivals get 200 different ranks, and each period
  // shifts them by 37. Rival 1 has rank 119 in period 0 and 156 in period 1.
  const std::uint64_t rank = (rival * 7919 + static_cast<std::uint64_t>(period) * 37) % Spenders;
  // Falls steeply with the rank: from about 148 at the very top to about 3 at the end.
  const double all = 3 / std::pow((static_cast<double>(rank) + chance(1)) / Spenders + .0015, .6);
  const int purchases = 1 + static_cast<int>(5 * chance(2));
  int made = 0;
  // Each purchase has its moment as a part of the period and counts once that has passed, so a
  // rival's sum never falls while the period runs.
  for (int i = 0; i < purchases; ++i) made += chance(3 + i) < timePassed;
  // The price of one purchase in halves, at least one. 10 in 3 purchases gives 6.67, rounded to 7
  // halves.
  const auto halves = std::max(1LL, std::llround(2 * all / purchases));
  // A half is 5 tenths: two purchases of 7 halves make 70 tenths, which is 7.0.
  return Decimal(made * halves * 5, 1);
}

class HardLeaderboard {
 public:
  HardLeaderboard(const LeaderboardPrizesDatabase& settings, const Rivals& rivals)
      : _settings(settings), _rivals(rivals) {}

  void GetStats(Call& call, tournaments::TournamentLeaderboardStatsValue& reply) {
    PayOut(call);
    const int period = PeriodAt(call.Now);
    const Standings standings = StandingsOf(call, period, call.Now);
    // The running period ends when the next one starts.
    reply.UpdateAt = StartOf(period + 1);
    reply.OverallSpentSum = standings.Sum.ToString();
    reply.HardCurrencyRewardsPercentage = _settings.HardCurrencyRewardsPercentage;
    reply.GoldMembershipDaysRewardAmount = _settings.GoldMembershipDaysRewardAmount;
    reply.SilverMembershipDaysRewardAmount = _settings.SilverMembershipDaysRewardAmount;
    reply.MyPlace = {standings.Places.PlaceOf(call.Player), standings.Places.AmountOf(call.Player)};
    for (const Ranking::Entry& entry : standings.Places.Top(_settings.ShownPlaces)) {
      const int place = static_cast<int>(reply.Top.size()) + 1;
      reply.Top.push_back({NameOf(call, _rivals, entry), place, MembershipOf(call, entry), entry.Amount});
    }
  }

  void GetPrevious(Call& call, tournaments::PreviousTournamentStatsValue& reply) {
    PayOut(call);
    const std::int64_t hour = call.Now / Call::HourMs;
    // A week begins on a full hour, so this also drops the list when a new period starts.
    if (!_previous || hour != _previous->Hour) _previous = ReadPrevious(call);
    // A copy: the kept list serves every caller, and the player's own name is put only into his
    // reply.
    reply = _previous->Stats;
    const auto& players = _previous->Players;
    const auto own = std::find(players.begin(), players.end(), call.Player);
    if (own == players.end()) return;
    // Players and Top are filled together, so an index into one fits the other.
    reply.Top[static_cast<size_t>(own - players.begin())].Nickname = NicknameInList(call, call.Player);
  }

  // The prizes of what has ended since somebody was here last.
  void PayOut(Call& call) {
    // It is asked for each player every second. Should this call fail, the next minute makes up for it.
    const std::int64_t minute = call.Now / 60000;
    // The minute is kept for the whole server and not for each player, so one call looks after
    // everybody's prizes.
    if (std::exchange(_paidOut, minute) == minute) return;
    auto spendings = call.LoadShared<Spendings>();
    const int running = PeriodAt(call.Now);
    bool isChanged = false;
    for (Spending& spending : spendings.Periods) {
      if (spending.Period >= running || spending.IsPaidOut) continue;
      // Needs the period's ranking, so it has to come before the clearing below.
      Award(call, spending.Period);
      spending.IsPaidOut = isChanged = true;
    }
    if (!isChanged) return;
    std::erase_if(spendings.Periods, [&](const Spending& spending) {
      // The period before the running one stays, because GetPrevious still shows it. While 100
      // runs, 99 is kept and 98 goes.
      const bool isOld = spending.Period < running - 1;
      if (isOld) Ranking(call.World(), RankingOf(spending.Period)).Clear();
      return isOld;
    });
    call.SaveShared(spendings);
  }

  // Gems at once. Days of a membership may have to wait.
  void HandOver(Call& call) const {
    auto prizes = call.Load<HardPrizes>();
    bool isChanged = false;
    if (prizes.Hard > 0) {
      // Set to 0 as it is given. The save at the end stores that in the same call.
      Holdings(call).AddHard(std::exchange(prizes.Hard, 0));
      call.Tell(session::calls::GetMyBalancesWithRounding);
      isChanged = true;
    }
    using memberships::StatusType;
    // Gold is tried first. When both are due, silver stays in the record, since AddDays turns it
    // down while the gold days run.
    for (const auto& [type, days] :
         {std::pair(StatusType::Gold, &prizes.GoldDays), std::pair(StatusType::Silver, &prizes.SilverDays)}) {
      if (*days <= 0 || !AddDays(call, type, *days)) continue;
      *days = 0;
      call.Tell(session::calls::GetUserInfo);
      isChanged = true;
    }
    if (isChanged) call.Save(prizes);
  }

 private:
  struct Standings {
    Decimal Sum;
    Ranking Places;
  };

  static Standings StandingsOf(const Call& call, int period, std::int64_t now) {
    Decimal sum = call.LoadShared<Spendings>().Of(period).Sum;
    // From 0 at the start to 1 at the end. For a period that is over, callers pass its end, so
    // every purchase of the rivals counts.
    const double timePassed = static_cast<double>(now - StartOf(period)) / PeriodMs;
    std::vector<Ranking::Entry> rivals;
    for (std::uint64_t rival = 0; rival < Spenders; ++rival) {
      const Decimal spent = SpentBy(rival, period, timePassed);
      // The rivals' spending is part of the sum, and so the prizes grow with it.
      sum += spent;
      // Who hasn't bought anything yet takes no place.
      if (spent > 0) rivals.push_back({WithoutLastZeros(spent), "", rival});
    }
    return {sum, Ranking(call.World(), RankingOf(period), std::move(rivals))};
  }
  // The places are final. Only names may change, so the list is good for an hour.
  struct Previous {
    std::int64_t Hour = 0;
    tournaments::PreviousTournamentStatsValue Stats;
    std::vector<std::string> Players;  // by place; empty for a rival
  };
  Previous ReadPrevious(const Call& call) const {
    const int period = PeriodAt(call.Now) - 1;
    const Standings standings = StandingsOf(call, period, StartOf(period + 1));
    Previous previous{call.Now / Call::HourMs};
    previous.Stats.Total = standings.Sum.ToString();
    for (const Ranking::Entry& entry : Winners(standings)) {
      // Counted from 0, as the percentages are. The place that is shown is one more.
      const size_t index = previous.Players.size();
      previous.Players.push_back(entry.Player);
      previous.Stats.Top.push_back(
          {static_cast<int>(index) + 1,
           entry.Player.empty() ? _rivals.NameOf(entry.Rival) : NicknameOf(call, entry.Player), entry.Amount,
           PrizeOf(standings.Sum, index).ToString()});
    }
    return previous;
  }
  std::vector<Ranking::Entry> Winners(const Standings& standings) const {
    // As many winners as there are percentages, so that PrizeOf always finds one for its index.
    return standings.Places.Top(static_cast<int>(_settings.HardCurrencyRewardsPercentage.size()));
  }
  // 0 for none.
  static int MembershipOf(const Call& call, const Ranking::Entry& entry) {
    if (entry.Player.empty()) {
      const Decimal spent = *Decimal::Parse(entry.Amount);
      // A rival's membership follows from what he has spent in the period: 31 gives 5, 30 gives 4,
      // 9 gives 3 and 8 gives none.
      return spent > 30 ? 5 : spent > 15 ? 4 : spent > 8 ? 3 : 0;
    }
    const int membership = call.LoadOf<Membership>(entry.Player).At(call.Now);
    return membership == Membership::Standard ? 0 : membership;
  }
  Decimal PrizeOf(const Decimal& sum, size_t index) const {
    return CutHard(tournaments::HardPrize(sum, _settings.HardCurrencyRewardsPercentage[index]));
  }

  void Award(Call& call, int period) const {
    constexpr size_t GoldPlaces = 10;
    // Taken at the period's end, as ReadPrevious does it, so that the prizes paid are those the
    // list shows.
    const Standings standings = StandingsOf(call, period, StartOf(period + 1));
    const std::vector<Ranking::Entry> winners = Winners(standings);
    for (size_t i = 0; i < winners.size(); ++i) {
      const std::string& player = winners[i].Player;
      // A rival keeps his place and his prize lapses. Nobody moves up for it.
      if (player.empty()) continue;
      auto prizes = call.LoadOf<HardPrizes>(player);
      prizes.Hard += PrizeOf(standings.Sum, i);
      // Counted from 0, so places 1 to 10 get gold and the other winners silver.
      if (i < GoldPlaces) {
        prizes.GoldDays += _settings.GoldMembershipDaysRewardAmount;
      } else {
        prizes.SilverDays += _settings.SilverMembershipDaysRewardAmount;
      }
      call.SaveOf(player, prizes);
    }
  }

  // False while the player has a membership, and for a day and a half after one that was as good: none is
  // sold to a member, and he may look in only once a day.
  bool AddDays(Call& call, memberships::StatusType type, float days) const {
    const auto membership = call.Load<Membership>();
    const memberships::StatusMembershipVo& won = _memberships.GetStatusByType(type);
    const bool isBetter = won.StatusLevel > _memberships.GetStatus(membership.Id).StatusLevel;
    // A better membership may start as soon as the old one ends, any other 36 hours later.
    if (call.Now < membership.Until + (isBetter ? 0 : Call::DayMs * 3 / 2)) return false;
    // Days may be a fraction: 1.5 gives 36 hours.
    const auto duration = static_cast<std::int64_t>(days * static_cast<float>(Call::DayMs));
    call.Save(membership.Next(won.Id, call.Now + duration));
    return true;
  }

  const LeaderboardPrizesDatabase& _settings;
  const Rivals& _rivals;
  const memberships::StatusesMembershipDatabase _memberships =
      settings::Load<memberships::StatusesMembershipDatabase>();
  std::optional<Previous> _previous;
  std::int64_t _paidOut = 0;  // the minute of the last look
};

// The boards keep references to Settings and Rivals, so these two have to be declared first, and
// the whole must stay where it was made.
struct Leaderboards {
  const LeaderboardPrizesDatabase Settings = settings::Load<LeaderboardPrizesDatabase>();
  const server::Rivals Rivals{settings::Load<RivalNamesDatabase>()};
  SoftLeaderboard Soft{Settings, Rivals};
  HardLeaderboard Hard{Settings, Rivals};
};

// How older worlds keep both.
struct OldScores {
  static constexpr const char* Kind = "scores";
  std::map<std::string, std::string> ByPlayer;

  JSON_FIELDS(ByPlayer)
};
struct OldSpending : Spending {
  std::map<std::string, Decimal> ByPlayer;

  JSON_FIELDS_WITH(Spending, ByPlayer)
};
struct OldSpendings {
  static constexpr const char* Kind = "spendings";
  std::vector<OldSpending> Periods;

  JSON_FIELDS(Periods)
};

void CarryOver(Players& players) {
  players.CarryOver<OldScores>([&](const OldScores& old) {
    Ranking ranking(players.World(), Coins);
    for (const auto& [player, score] : old.ByPlayer) ranking.Raise(player, score);
  });
  players.CarryOver<OldSpendings>([&](const OldSpendings& old) {
    // An older server that has gone on with this world knew nothing of what was spent before.
    auto spendings = players.Load<Spendings>(Players::Everybody);
    for (const OldSpending& period : old.Periods) {
      Spending& spending = spendings.Of(period.Period);
      // Paid out in either record is paid out, or the winners would get their prizes again.
      spending.IsPaidOut |= period.IsPaidOut;
      Ranking ranking(players.World(), RankingOf(spending.Period));
      for (const auto& [player, spent] : period.ByPlayer) {
        // Added and not just raised, since the two amounts are different payments. The sum grows
        // by the same amount to stay in step.
        AddSpent(ranking, player, spent);
        spending.Sum += spent;
      }
    }
    players.Save(Players::Everybody, spendings);
  });
}

}  // namespace

void CountSpending(Call& call, const Decimal& amount) {
  // Something free leaves no trace in the ranking.
  if (amount <= 0) return;
  const int period = PeriodAt(call.Now);
  auto spendings = call.LoadShared<Spendings>();
  // Sum and ranking have to change together: the sum decides how big the prizes are, the ranking
  // who gets them.
  spendings.Of(period).Sum += amount;
  call.SaveShared(spendings);
  Ranking ranking(call.World(), RankingOf(period));
  AddSpent(ranking, call.Player, amount);
}

void AddLeaderboardRules(Rules& rules) {
  using namespace session::calls;
  Ranking::MakeTables(rules.World);
  CarryOver(rules.Players);
  // The rules share one set of boards, with what it remembers for the hour and the minute, and
  // keep it alive.
  const auto boards = std::make_shared<Leaderboards>();
  rules.Add(ShareScore, [](Call& call, auto& params, auto&) { SoftLeaderboard::Share(call, params.score); });
  rules.Add(GetSoftLeaderboardStats,
            [boards](Call& call, auto&, auto& reply) { boards->Soft.GetStats(call, reply); });
  rules.Add(GetTournamentLeaderboardStats,
            [boards](Call& call, auto&, auto& reply) { boards->Hard.GetStats(call, reply); });
  rules.Add(GetPreviousTournamentStats,
            [boards](Call& call, auto&, auto& reply) { boards->Hard.GetPrevious(call, reply); });
  rules.AddWatch([boards](Call& call) {
    // Paying out first lets a winner get his prize in the same call.
    boards->Hard.PayOut(call);
    boards->Hard.HandOver(call);
  });
}

}  // namespace server
