/*
 * Pays for completed days and queues their celebration. A reward goes from the list in
 * DayStreakService through CreditAll, which pays it and appends it to _credited, to a pop-up that
 * takes one entry and announces it. Paying needn't wait for the pop-up: a pause, a restart or
 * waiting rewards of different days bring it about at once. The player's StreakRewardDay marks the
 * last paid day, so that its reward isn't paid again.
 */
#include "features/streak/inside/DayStreakRewardService.h"

#include "core/SIUtils.h"
#include "ui/NotificationSignals.h"

namespace streak {

void DayStreakRewardService::Initialize() {
  // DayStreakService appends the reward on this same signal, so its handler has to run first for
  // Queue to see it.
  _subscriptions += _bus.Subscribe<SignalOnStreakReward>([this] {
    Queue();
    // After a kill the server tells only of the last day again.
    const auto& waiting = _streak.Rewards;
    if (!waiting.empty() && waiting.front().day != waiting.back().day) CreditAll();
  });
  // Before the progress is saved for the last time.
  _subscriptions += _bus.Subscribe<core::SignalApplicationRestart>([this] { CreditAll(); });
  _subscriptions +=
      _bus.Subscribe<core::SignalApplicationPause>([this](const core::SignalApplicationPause& signal) {
        if (signal.IsPause) CreditAll();
      });
  Queue();
}

bool DayStreakRewardService::IsPaid(const StreakRewardValue& reward) const {
  return reward.day != 0 && reward.day == _player.StreakRewardDay().Value;
}

void DayStreakRewardService::Queue() {
  std::erase_if(_streak.Rewards, [this](const StreakRewardValue& reward) { return IsPaid(reward); });
  const bool isWaiting = !_streak.Rewards.empty() || !_credited.empty();
  // The exchange runs only if something waits, so an idle call leaves the flag down, and no second
  // pop-up is added while one is queued.
  if (!isWaiting || std::exchange(_isQueued, true)) return;
  _popUps.AddPopUp({.FireData = [this](engine::SignalBus& bus) {
    // Lowered first, or the Queue call below would add no pop-up for the next day.
    _isQueued = false;
    CreditAll();
    if (_credited.empty()) return;
    SignalOnStreakRewardSuccess next = std::move(_credited.front());
    _credited.pop_front();
    // With a streak of 5 and one more entry waiting, this day was the 4th; the next one gets 5.
    next.Days = CompletedDays() - static_cast<int>(_credited.size());
    Queue();
    if (next.Days > 1 || next.IsFirst) return bus.Fire(next);
    // A player who comes now and then begins anew each time. A line is enough for that.
    bus.Fire(ui::SignalGameplayNotification{"UI.DayStreak.Again",
                                            {core::SIUtils::GetValueWithSuffix(next.Soft, true)}});
    _saves.AskForStreak();
  }});
}

int DayStreakRewardService::CompletedDays() const {
  const DayStreakEntity* today = _days.CurrentDayEntity();
  if (!today) return 0;
  // The streak may have been asked for since.
  const bool isCounted = today->DayStatus().Value == EStreakDayStatus::Completed;
  // A duration of 4 with today not yet Completed gives 5.
  return _days.ActiveStreakDuration().Value + !isCounted;
}

void DayStreakRewardService::CreditAll() {
  // The list is emptied before anything is paid, so a handler that leads back here finds nothing
  // to pay twice.
  for (const StreakRewardValue& reward : std::exchange(_streak.Rewards, {})) {
    if (IsPaid(reward)) continue;
    // Has to be read before the day is replaced.
    const bool isFirst = _player.StreakRewardDay().Value == 0;
    _player.ReplaceStreakRewardDay(reward.day);
    _bus.Fire<SignalCompleteStreak>();
    _bus.Fire(SignalGainStreak{1});
    economy::CurrencyVo coins{economy::ECurrencyType::Soft, 0};
    for (const EStreakRewardType type : reward.rewards) {
      if (type != EStreakRewardType::Soft) continue;
      coins = Coins();
      _currencies.Addition(coins);
    }
    _commands.CreateEntity().IsSaveGame(true);
    _credited.push_back({reward.rewards, reward.isHaveMaxBonus, coins.Value, isFirst});
  }
}

economy::CurrencyVo DayStreakRewardService::Coins() {
  if (_track.WorkingUnitsAmount().Value > 0) {
    return _earnings.CalculateOfflineReward(_settings.OfflineEarningRewardDuration);
  }
  // A best level of 12 with an offset of 4 gives 8; a best of 3 would give -1 and is raised to 1.
  const int level = std::max(1, _player.MaxUnitLevel().Value - _settings.UnitRewardOffset);
  return {economy::ECurrencyType::Soft, _shop.GetUnitShopByLevel(level).CurrentCurrency().Value};
}

}  // namespace streak
