#include "features/memberships/MembershipDatabases.h"
#include "features/tournaments/LeaderboardPrizes.h"
#include "server/HardLeaderboard.h"
#include "server/Holdings.h"
#include "server/LeaderboardTables.h"
#include "server/Membership.h"
#include "server/Nickname.h"
#include "server/Rivals.h"
#include "server/Rules.h"
#include "settings/Assets.h"

namespace server {

namespace {

using engine::Decimal;

// An amount of coins has any number of digits, so it stays a text.
bool IsLess(const std::string& a, const std::string& b) {
  return std::pair(a.size(), a) < std::pair(b.size(), b);
}

// What the players say that they have earned since their first day.
struct Scores {
  static constexpr const char* Kind = "scores";
  std::map<std::string, std::string> ByPlayer;

  void Describe(engine::json::Fields& f) { f("ByPlayer", ByPlayer); }
};

// Most rivals have given up in their first days. The others are still earning.
std::string EarnedBy(std::uint64_t rival, std::int64_t now) {
  constexpr double LongestDays = 120;
  const double days = .01 + LongestDays * std::pow(Rivals::Chance(rival, 0), 6);
  // As the game goes: quick at first, then ever slower.
  double digits = 2 + 22 * std::pow(days / 60, .15);
  if (days > 20) {
    constexpr double NewYear2026 = 20454;  // in days since 1970
    const double played = std::max(0., static_cast<double>(now) / Call::DayMs - NewYear2026);
    digits += std::log10(1 + played * .05 * Rivals::Chance(rival, 1));
  }
  constexpr int Exact = 12;
  const int zeros = std::max(0, static_cast<int>(digits) - Exact);
  return std::to_string(std::llround(std::pow(10, digits - zeros))) +
         std::string(static_cast<size_t>(zeros), '0');
}

class SoftLeaderboard {
 public:
  SoftLeaderboard(const LeaderboardPrizesDatabase& settings, const Rivals& rivals)
      : _settings(settings), _rivals(rivals) {}

  static void Share(Call& call, const std::string& text) {
    const std::string score = text.substr(std::min(text.find_first_not_of('0'), text.size()));
    if (score.empty() || score.find_first_not_of("0123456789") != score.npos) {
      throw Refusal(net::ErrorCode::JsonInvalid, "no amount of coins");
    }
    auto scores = call.LoadShared<Scores>();
    // Another device of the player may be behind.
    std::string& kept = scores.ByPlayer[call.Player];
    if (!IsLess(kept, score)) return;
    kept = score;
    call.SaveShared(scores);
  }

  void GetStats(const Call& call, tournaments::SoftLeaderboardStatsValue& reply) const {
    constexpr std::uint64_t Rivals = 1500;
    struct Entry {
      std::string Score, Player;
      std::uint64_t Rival = 0;
    };
    std::vector<Entry> entries;
    for (const auto& [player, score] : call.LoadShared<Scores>().ByPlayer) entries.push_back({score, player});
    for (std::uint64_t rival = 0; rival < Rivals; ++rival) {
      entries.push_back({EarnedBy(rival, call.Now), "", rival});
    }
    std::stable_sort(entries.begin(), entries.end(),
                     [](const Entry& a, const Entry& b) { return IsLess(b.Score, a.Score); });

    reply.MyPlace = {-1, "0"};
    for (int place = 1; const Entry& entry : entries) {
      if (entry.Player == call.Player) reply.MyPlace = {place, entry.Score};
      if (place <= _settings.ShownPlaces) {
        const std::string name =
            entry.Player.empty() ? _rivals.NameOf(entry.Rival) : NicknameInList(call, entry.Player);
        reply.Top.push_back({name, place, entry.Score});
      }
      ++place;
    }
  }

 private:
  const LeaderboardPrizesDatabase& _settings;
  const Rivals& _rivals;
};

// Periods are weeks that begin on a Monday. They are numbered since 1970, so that the clock alone says which
// one is running.
constexpr std::int64_t PeriodMs = 7 * Call::DayMs;
constexpr std::int64_t FirstMonday = 4 * Call::DayMs;
int PeriodAt(std::int64_t now) { return static_cast<int>((now - FirstMonday) / PeriodMs); }
std::int64_t StartOf(int period) { return FirstMonday + period * PeriodMs; }

struct Spending {
  int Period = 0;
  bool IsPaidOut = false;
  std::map<std::string, Decimal> ByPlayer;

  void Describe(engine::json::Fields& f) {
    f("Period", Period);
    f("IsPaidOut", IsPaidOut);
    f("ByPlayer", ByPlayer);
  }
};

// Of the running period and the one before.
struct Spendings {
  static constexpr const char* Kind = "spendings";
  std::vector<Spending> Periods;

  Spending& Of(int period) {
    for (Spending& spending : Periods) {
      if (spending.Period == period) return spending;
    }
    return Periods.emplace_back(Spending{period});
  }
  void Describe(engine::json::Fields& f) { f("Periods", Periods); }
};

// What a player has won and not yet got.
struct HardPrizes {
  static constexpr const char* Kind = "hardprizes";
  Decimal Hard;
  float GoldDays = 0;
  float SilverDays = 0;

  void Describe(engine::json::Fields& f) {
    f("Hard", Hard);
    f("GoldDays", GoldDays);
    f("SilverDays", SilverDays);
  }
};

constexpr std::uint64_t Spenders = 200;

// Most buy something small, a few spend a fortune, others each time. Everybody has his own moments.
Decimal SpentBy(std::uint64_t rival, int period, double timePassed) {
  const auto chance = [&](int what) {
    return Rivals::Chance(rival, static_cast<std::uint64_t>(period) * 16 + static_cast<std::uint64_t>(what));
  };
  const std::uint64_t rank = (rival * 7919 + static_cast<std::uint64_t>(period) * 37) % Spenders;
  const double all = 3 / std::pow((static_cast<double>(rank) + chance(1)) / Spenders + .0015, .6);
  const int purchases = 1 + static_cast<int>(5 * chance(2));
  int made = 0;
  for (int i = 0; i < purchases; ++i) made += chance(3 + i) < timePassed;
  const auto halves = std::max(1LL, std::llround(2 * all / purchases));
  return Decimal(made * halves * 5, 1);
}

class HardLeaderboard {
 public:
  HardLeaderboard(const LeaderboardPrizesDatabase& settings, const Rivals& rivals)
      : _settings(settings), _rivals(rivals) {}

  void GetStats(Call& call, tournaments::TournamentLeaderboardStatsValue& reply) const {
    PayOut(call);
    const int period = PeriodAt(call.Now);
    const std::vector<Entry> entries = Standings(call, period, call.Now);
    reply.UpdateAt = StartOf(period + 1);
    reply.OverallSpentSum = SumOf(entries).ToString();
    reply.HardCurrencyRewardsPercentage = _settings.HardCurrencyRewardsPercentage;
    reply.GoldMembershipDaysRewardAmount = _settings.GoldMembershipDaysRewardAmount;
    reply.SilverMembershipDaysRewardAmount = _settings.SilverMembershipDaysRewardAmount;
    reply.MyPlace = {-1, "0"};
    for (int place = 1; const Entry& entry : entries) {
      if (entry.Player == call.Player) reply.MyPlace = {place, entry.Score.ToString()};
      if (place <= _settings.ShownPlaces) {
        reply.Top.push_back({NameOf(call, entry), place, entry.MembershipId, entry.Score.ToString()});
      }
      ++place;
    }
  }

  void GetPrevious(Call& call, tournaments::PreviousTournamentStatsValue& reply) const {
    PayOut(call);
    const int period = PeriodAt(call.Now) - 1;
    const std::vector<Entry> entries = Standings(call, period, StartOf(period + 1));
    const Decimal sum = SumOf(entries);
    reply.Total = sum.ToString();
    for (size_t i = 0; i < std::min(entries.size(), _settings.HardCurrencyRewardsPercentage.size()); ++i) {
      reply.Top.push_back({static_cast<int>(i) + 1, NameOf(call, entries[i]), entries[i].Score.ToString(),
                           PrizeOf(sum, i).ToString()});
    }
  }

  // The prizes of what has ended since somebody was here last.
  void PayOut(Call& call) const {
    auto spendings = call.LoadShared<Spendings>();
    const int running = PeriodAt(call.Now);
    bool isChanged = false;
    for (Spending& spending : spendings.Periods) {
      if (spending.Period >= running || spending.IsPaidOut) continue;
      Award(call, spending.Period);
      spending.IsPaidOut = isChanged = true;
    }
    if (!isChanged) return;
    std::erase_if(spendings.Periods, [&](const Spending& spending) { return spending.Period < running - 1; });
    call.SaveShared(spendings);
  }

  // Gems at once. Days of a membership wait until the player has none of another tier.
  void HandOver(Call& call) const {
    auto prizes = call.Load<HardPrizes>();
    bool isChanged = false;
    if (prizes.Hard > 0) {
      Holdings(call).AddHard(std::exchange(prizes.Hard, 0));
      call.Tell(session::calls::GetMyBalancesWithRounding);
      isChanged = true;
    }
    using memberships::StatusType;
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
  struct Entry {
    Decimal Score;
    int MembershipId = 0;
    std::string Player;
    std::uint64_t Rival = 0;
  };

  // The first comes first.
  static std::vector<Entry> Standings(const Call& call, int period, std::int64_t now) {
    std::vector<Entry> entries;
    auto spendings = call.LoadShared<Spendings>();
    for (const auto& [player, spent] : spendings.Of(period).ByPlayer) {
      const int membership = call.LoadOf<Membership>(player).At(call.Now);
      entries.push_back({spent, membership == Membership::Standard ? 0 : membership, player});
    }
    const double timePassed = static_cast<double>(now - StartOf(period)) / PeriodMs;
    for (std::uint64_t rival = 0; rival < Spenders; ++rival) {
      const Decimal spent = SpentBy(rival, period, timePassed);
      if (spent > 0)
        entries.push_back({spent, spent > 30 ? 5 : spent > 15 ? 4 : spent > 8 ? 3 : 0, "", rival});
    }
    std::stable_sort(entries.begin(), entries.end(),
                     [](const Entry& a, const Entry& b) { return a.Score > b.Score; });
    return entries;
  }
  static Decimal SumOf(const std::vector<Entry>& entries) {
    Decimal sum;
    for (const Entry& entry : entries) sum += entry.Score;
    return sum;
  }
  std::string NameOf(const Call& call, const Entry& entry) const {
    return entry.Player.empty() ? _rivals.NameOf(entry.Rival) : NicknameInList(call, entry.Player);
  }
  Decimal PrizeOf(const Decimal& sum, size_t index) const {
    return CutHard(tournaments::HardPrize(sum, _settings.HardCurrencyRewardsPercentage[index]));
  }

  void Award(Call& call, int period) const {
    constexpr size_t GoldPlaces = 10;
    const std::vector<Entry> entries = Standings(call, period, StartOf(period + 1));
    const Decimal sum = SumOf(entries);
    for (size_t i = 0; i < std::min(entries.size(), _settings.HardCurrencyRewardsPercentage.size()); ++i) {
      if (entries[i].Player.empty()) continue;
      auto prizes = call.LoadOf<HardPrizes>(entries[i].Player);
      prizes.Hard += PrizeOf(sum, i);
      if (i < GoldPlaces) {
        prizes.GoldDays += _settings.GoldMembershipDaysRewardAmount;
      } else {
        prizes.SilverDays += _settings.SilverMembershipDaysRewardAmount;
      }
      call.SaveOf(entries[i].Player, prizes);
    }
  }

  // False while the player has a membership of another tier.
  bool AddDays(Call& call, memberships::StatusType type, float days) const {
    auto membership = call.Load<Membership>();
    const int current = membership.At(call.Now);
    const memberships::StatusMembershipVo& won = _memberships.GetStatusByType(type);
    if (current == Membership::Standard) {
      membership = {won.Id, call.Now};
    } else if (_memberships.GetStatus(current).StatusLevel != won.StatusLevel) {
      return false;
    }
    membership.Until += static_cast<std::int64_t>(days * static_cast<float>(Call::DayMs));
    call.Save(membership);
    return true;
  }

  const LeaderboardPrizesDatabase& _settings;
  const Rivals& _rivals;
  const memberships::StatusesMembershipDatabase _memberships =
      settings::Load<memberships::StatusesMembershipDatabase>();
};

struct Leaderboards {
  const LeaderboardPrizesDatabase Settings = settings::Load<LeaderboardPrizesDatabase>();
  const server::Rivals Rivals{settings::Load<RivalNamesDatabase>()};
  const SoftLeaderboard Soft{Settings, Rivals};
  const HardLeaderboard Hard{Settings, Rivals};
};

}  // namespace

void CountSpending(Call& call, const Decimal& amount) {
  if (amount <= 0) return;
  auto spendings = call.LoadShared<Spendings>();
  spendings.Of(PeriodAt(call.Now)).ByPlayer[call.Player] += amount;
  call.SaveShared(spendings);
}

void AddLeaderboardRules(Rules& rules) {
  using namespace session::calls;
  const auto boards = std::make_shared<Leaderboards>();
  rules.Add(ShareScore, [](Call& call, auto& params, auto&) { SoftLeaderboard::Share(call, params.score); });
  rules.Add(GetSoftLeaderboardStats,
            [boards](Call& call, auto&, auto& reply) { boards->Soft.GetStats(call, reply); });
  rules.Add(GetTournamentLeaderboardStats,
            [boards](Call& call, auto&, auto& reply) { boards->Hard.GetStats(call, reply); });
  rules.Add(GetPreviousTournamentStats,
            [boards](Call& call, auto&, auto& reply) { boards->Hard.GetPrevious(call, reply); });
  rules.AddWatch([boards](Call& call) {
    boards->Hard.PayOut(call);
    boards->Hard.HandOver(call);
  });
}

}  // namespace server
