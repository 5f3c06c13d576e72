/*
 * Turns each successful streak reply into entities: one for the streak as a whole and one per
 * weekday, reused from reply to reply. It calls no view; the systems react to the components that
 * change here. Rewards sent by the server are only collected, in order of arrival, until
 * DayStreakRewardService takes them.
 */
#include "features/streak/inside/DayStreakService.h"

#include "features/account/AccountSignals.h"

namespace streak {

void DayStreakService::Initialize() {
  _subscriptions += _bus.Subscribe<SignalGetStreakInfo>(this, &DayStreakService::OnGetStreakInfo);
  _subscriptions += _bus.Subscribe<SignalOnRefuseToSaveStreak>(this, &DayStreakService::RemovePrevDays);
  _subscriptions += _bus.Subscribe<SignalOnStreakReward>(
      [this](const SignalOnStreakReward& signal) { Rewards.push_back(signal.Value); });
  // They are this player's.
  _subscriptions += _bus.Subscribe<account::SignalOnLogOut>([this] { Rewards.clear(); });
}

void DayStreakService::OnGetStreakInfo(const SignalGetStreakInfo& signal) {
  const StreakInfoValue& info = signal.Value;
  if (!info.status.IsSuccess()) return;
  _commands.CreateEntity().AddApplyIncomeBonus(info.incomeBonus);
  UpdateData(info);
  // Has to come before the days below are updated, since UpdateDay takes the mark back from a day
  // that is in the reply.
  if (info.prevDays.empty()) RemovePrevDays();
  for (const StreakDayInfoValue& day : info.prevDays) UpdateDay(day).IsPrevDay(true);
  SetCurrentDay(UpdateDay(info.currentDay));
  for (const StreakDayInfoValue& day : info.nextDays) UpdateDay(day).IsNextDay(true);
}

void DayStreakService::UpdateData(const StreakInfoValue& info) {
  DayStreakEntity* data = _streak.DataEntity();
  if (!data) {
    data = &_streak.CreateEntity()
                .AddSaveStreakPrice(info.saveStreakPrice)
                .AddIncomeReward(info.incomeReward)
                .IsData(true);
    // ApplyIncomeBonusSystem compares the told bonus with this one, so a value must be there
    // before its first run.
    _streak.SetIncomeBonus(0);
  }
  data->ReplaceActiveStreakDuration(info.streak)
      .ReplaceStatusDaysLeft(info.statusLeftDays)
      .ReplaceIncomeDaysLeft(info.incomeLeftDays)
      .IsStreakLost(info.isStreakLost);
  // Both terms are milliseconds and the timer takes seconds: 90000 + 5000 gives 95. A timer that
  // is still there is left as it is.
  if (!data->HasTimer()) data->AddTimer((info.updateDate + _settings.StreakInfoUpdateOffsetMM) / 1000);
}

DayStreakEntity& DayStreakService::UpdateDay(const StreakDayInfoValue& info) {
  DayStreakEntity* day = _streak.GetEntityWithDayOfWeek(info.day);
  if (!day) day = &_streak.CreateEntity().AddDayOfWeek(info.day);
  day->IsDestroyed(false);  // it may have been removed a moment ago
  // Both flags are cleared, so a day that was next and is now current or past carries only what
  // the caller sets afterwards.
  return day->ReplaceDayStatus(info.status).IsPrevDay(false).IsNextDay(false);
}

void DayStreakService::SetCurrentDay(DayStreakEntity& day) {
  DayStreakEntity* former = _streak.CurrentDayEntity();
  if (former && former != &day) former->IsCurrentDay(false);
  day.IsCurrentDay(true);
}

void DayStreakService::RemovePrevDays() {
  // Marks the days and leaves PrevDay on them, so the group keeps its members while it is walked.
  for (DayStreakEntity& day : _streak.GetGroup(DayStreakMatcher::PrevDay)) day.IsDestroyed(true);
}

}  // namespace streak
