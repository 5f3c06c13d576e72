#include "features/streak/inside/DayStreakRewardService.h"

namespace streak {

void DayStreakRewardService::Initialize() {
  _reward = _bus.Subscribe<SignalOnStreakReward>([this] { Queue(); });
  Queue();
}

void DayStreakRewardService::Queue() {
  if (_streak.Rewards.empty() || std::exchange(_isQueued, true)) return;
  _popUps.AddPopUp({.FireData = [this](engine::SignalBus&) {
    _isQueued = false;
    if (_streak.Rewards.empty()) return;
    const StreakRewardValue reward = std::move(_streak.Rewards.front());
    _streak.Rewards.pop_front();
    Queue();  // the next one
    Give(reward);
  }});
}

void DayStreakRewardService::Give(const StreakRewardValue& reward) {
  _bus.Fire<SignalCompleteStreak>();
  _bus.Fire(SignalGainStreak{1});
  economy::CurrencyVo coins{economy::ECurrencyType::Soft, 0};
  for (const EStreakRewardType type : reward.rewards) {
    if (type != EStreakRewardType::Soft) continue;
    coins = Coins();
    _currencies.Addition(coins);
  }
  _commands.CreateEntity().IsSaveGame(true);
  _bus.Fire(SignalOnStreakRewardSuccess{reward.rewards, reward.isHaveMaxBonus, coins.Value});
}

economy::CurrencyVo DayStreakRewardService::Coins() {
  if (_track.WorkingUnitsAmount().Value > 0) {
    return _earnings.CalculateOfflineReward(_settings.OfflineEarningRewardDuration);
  }
  const int level = std::max(1, _player.MaxUnitLevel().Value - _settings.UnitRewardOffset);
  return {economy::ECurrencyType::Soft, _shop.GetUnitShopByLevel(level).CurrentCurrency().Value};
}

}  // namespace streak
