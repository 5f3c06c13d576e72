#include "features/memberships/MembershipDatabases.h"
#include "server/Account.h"
#include "server/Holdings.h"
#include "server/Membership.h"
#include "server/Rules.h"
#include "server/Streak.h"
#include "server/StreakTables.h"
#include "settings/Assets.h"
#include "settings/Rows.h"

namespace server {

namespace {

using net::ErrorCode;
using streak::EStreakDayStatus;
using streak::EStreakRewardType;

constexpr std::int64_t Week = 7;

// Days are counted from 1970, which began with a Thursday.
std::int64_t Weekday(std::int64_t day) { return (day + 4) % Week; }

struct StreakDay {
  std::int64_t Day = 0;
  EStreakDayStatus Status = EStreakDayStatus::Completed;

  JSON_FIELDS(Day, Status)
};

struct StreakRecord {
  static constexpr const char* Kind = "streak";
  int Length = 0;
  int FreezeDays = 0;
  std::vector<StreakDay> LastDays;  // of the streak, a week of them at most
  std::int64_t LastCompleted = 0;   // when, in milliseconds; a later visit at the day's end counts, too

  JSON_FIELDS(Length, FreezeDays, LastDays, LastCompleted)
};

const StreakRewardsDatabase& Table() {
  static const auto table = settings::Load<StreakRewardsDatabase>();
  return table;
}

int EveryDays(EStreakRewardType type) {
  return settings::FindRow(Table().Rewards, &StreakRewardVo::Type, type,
                           "[StreakRewardsDatabase] No row for ")
      .EveryDays;
}

// A player's streak as it stands today. What has become of it by itself comes out the same each time, so it
// is only saved with another change: each start asks, even while the disk is full.
class Streak {
 public:
  explicit Streak(Call& call)
      : _call(call), _record(call.Load<StreakRecord>()), _today(call.Now / Call::DayMs) {
    if (!IsRegistered(call)) throw Refusal(ErrorCode::NotAllowed, "guests have no streak");
    MoveBackToPast();
    // At the end of summer time, a player who comes at the same hour each day is back after 25 hours. A whole
    // day of ours may lie between.
    if (Missed() == 1 && call.Now - _record.LastCompleted <= LongestDayMs) FreezeMissed();
    if (Missed() > 0 && Missed() <= _record.FreezeDays) {
      _record.FreezeDays -= static_cast<int>(Missed());
      FreezeMissed();
    }
    // Nobody pays to get back a day or two. He would only be asked each time he comes.
    constexpr int Short = 2;
    if (IsLost() && _record.Length <= Short) GiveUp();
  }

  int Today() const { return static_cast<int>(_today); }
  // The next visit may be the day after tomorrow and still be in time.
  bool IsEndOfDay() const { return _call.NextDay() + Call::DayMs - _call.Now <= LongestDayMs; }
  bool IsLost() const { return Missed() > 0; }
  bool IsDayCompleted() const { return !_record.LastDays.empty() && _record.LastDays.back().Day == _today; }
  bool HasMaxBonus() const { return BonusAfter(_record.Length) == Table().MaxIncomeBonus; }

  void Tell(streak::StreakInfoValue& reply) const {
    reply.updateDate = _call.NextDay();
    reply.streak = _record.Length;
    reply.isStreakLost = IsLost();
    reply.statusLeftDays = DaysUntil(EStreakRewardType::Status);
    reply.incomeLeftDays = HasMaxBonus() ? -1 : DaysUntil(EStreakRewardType::Income);
    reply.incomeBonus = std::to_string(IsLost() ? 0 : BonusAfter(_record.Length));
    reply.incomeReward = std::to_string(Table().IncomeBonus) + "%";
    reply.freezeDays = _record.FreezeDays;
    reply.saveStreakPrice = Table().SaveStreakPrice;

    const std::int64_t sunday = _today - Weekday(_today);
    for (std::int64_t day = sunday; day < sunday + Week; ++day) {
      const streak::StreakDayInfoValue info{static_cast<streak::DayOfWeek>(Weekday(day)), StatusOf(day)};
      if (day == _today) {
        reply.currentDay = info;
      } else {
        (day < _today ? reply.prevDays : reply.nextDays).push_back(info);
      }
    }
  }

  void Complete() {
    ++_record.Length;
    NoteVisit();
    Add(_today, EStreakDayStatus::Completed);
  }
  void NoteVisit() { _record.LastCompleted = _call.Now; }
  std::vector<EStreakRewardType> Rewards() const {
    std::vector<EStreakRewardType> rewards;
    for (const StreakRewardVo& reward : Table().Rewards) {
      const bool isMore = reward.Type != EStreakRewardType::Income ||
                          BonusAfter(_record.Length) > BonusAfter(_record.Length - 1);
      if (_record.Length % reward.EveryDays == 0 && isMore) rewards.push_back(reward.Type);
    }
    return rewards;
  }
  void AddFreezeDay() { ++_record.FreezeDays; }

  void FreezeMissed() {
    for (std::int64_t day = std::max(_record.LastDays.back().Day + 1, _today - Week); day < _today; ++day) {
      Add(day, EStreakDayStatus::Frozen);
    }
  }
  // The days that freeze a streak stay for the next one.
  void GiveUp() {
    _record.Length = 0;
    _record.LastDays.clear();
  }
  void Save() { _call.Save(_record); }

 private:
  static constexpr std::int64_t LongestDayMs = 26 * Call::HourMs;

  static int BonusAfter(int days) {
    const int rewards = days / EveryDays(EStreakRewardType::Income);
    return std::min(rewards * Table().IncomeBonus, Table().MaxIncomeBonus);
  }
  // Clocks are set back now and then. What was counted ahead of today ends yesterday.
  void MoveBackToPast() {
    if (_record.LastDays.empty() || _record.LastDays.back().Day <= _today) return;
    const std::int64_t ahead = _record.LastDays.back().Day - (_today - 1);
    for (StreakDay& day : _record.LastDays) day.Day -= ahead;
  }
  std::int64_t Missed() const {
    return _record.LastDays.empty() ? 0 : _today - 1 - _record.LastDays.back().Day;
  }
  // 0 when it comes with today.
  int DaysUntil(EStreakRewardType type) const {
    const int every = EveryDays(type);
    return (every - (_record.Length + 1) % every) % every + IsDayCompleted();
  }
  EStreakDayStatus StatusOf(std::int64_t day) const {
    for (const StreakDay& counted : _record.LastDays) {
      if (counted.Day == day) return counted.Status;
    }
    return EStreakDayStatus::NotCompleted;
  }
  void Add(std::int64_t day, EStreakDayStatus status) {
    _record.LastDays.push_back({day, status});
    if (std::ssize(_record.LastDays) > Week) _record.LastDays.erase(_record.LastDays.begin());
  }

  Call& _call;
  StreakRecord _record;
  const std::int64_t _today;
};

Streak LostStreak(Call& call) {
  Streak streak(call);
  if (!streak.IsLost()) throw Refusal(ErrorCode::NotAllowed, "the streak isn't lost");
  return streak;
}

void GiveStatus(Call& call) {
  static const auto gift =
      settings::Load<memberships::StatusesMembershipDatabase>().GetStatus(Table().StatusId);
  auto membership = call.Load<Membership>();
  if (membership.At(call.Now) == Membership::Standard) membership = membership.Next(gift.Id, call.Now);
  membership.Until += gift.Duration * Call::DayMs;
  call.Save(membership);
}

void Give(Call& call, Streak& streak, EStreakRewardType reward) {
  using namespace session::calls;
  switch (reward) {
    case EStreakRewardType::FreezeDay:
      return streak.AddFreezeDay();
    case EStreakRewardType::Hard:
      Holdings(call).AddHard(ToHard(Table().HardReward));
      return call.Tell(GetMyBalancesWithRounding);
    case EStreakRewardType::Status:
      GiveStatus(call);
      return call.Tell(GetUserInfo);
    case EStreakRewardType::Soft:    // the client's
    case EStreakRewardType::Income:  // comes with the length of the streak
      return;
  }
}

}  // namespace

void CompleteStreakDay(Call& call) {
  if (!IsRegistered(call)) return;
  Streak streak(call);
  if (streak.IsLost()) return;
  const bool isFirstVisit = !streak.IsDayCompleted();
  if (isFirstVisit) streak.Complete();
  streak::StreakRewardValue value;
  value.day = streak.Today();
  value.rewards = streak.Rewards();
  value.isHaveMaxBonus = streak.HasMaxBonus();
  if (isFirstVisit) {
    for (const EStreakRewardType reward : value.rewards) Give(call, streak, reward);
    streak.Save();
  } else if (streak.IsEndOfDay()) {
    streak.NoteVisit();
    streak.Save();
  }
  call.Push(session::calls::StreakReward, value);
}

void AddStreakRules(Rules& rules) {
  using namespace session::calls;
  rules.Add(GetStreakInfo, [](Call& call, auto&, auto& reply) { Streak(call).Tell(reply); });
  rules.AddJournaled(SaveStreak, [](Call& call, auto&, auto&) {
    Streak streak = LostStreak(call);
    Holdings(call).PayHard(Table().SaveStreakPrice);
    streak.FreezeMissed();
    streak.Save();
    // Today counts at once: he may leave before he asks for anything else. The day's coins come with the
    // bonus of the streak.
    CompleteStreakDay(call);
    call.Tell(GetStreakInfo);
  });
  rules.Add(RefusalToSaveStreak, [](Call& call, auto&, auto&) {
    Streak streak = LostStreak(call);
    streak.GiveUp();
    streak.Save();
  });
}

}  // namespace server
