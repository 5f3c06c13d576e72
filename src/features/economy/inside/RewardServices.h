// Turn what the player has achieved into balances.
#pragma once

#include "engine/Hooks.h"
#include "engine/SignalBus.h"
#include "features/economy/EconomySignals.h"
#include "features/economy/ICurrencyService.h"
#include "features/profile/ProfileSignals.h"

namespace economy {

// Pays amounts that are already settled when their signals arrive, both in soft currency, and
// calculates nothing itself.
class TrivialRewardService : public engine::IInitializable {
 public:
  TrivialRewardService(engine::SignalBus& bus, ICurrencyService& currencies)
      : _bus(bus), _currencies(currencies) {}

  void Initialize() override {
    // The reward from RecalculateWorkingUnitIncomeSystem is already whole and includes the
    // critical factor, so it must not be multiplied again here.
    _subscriptions += _bus.Subscribe<SignalItemProfit>([this](const SignalItemProfit& signal) {
      _currencies.Addition(CurrencyVo{ECurrencyType::Soft, signal.Reward});
    });
    _subscriptions +=
        _bus.Subscribe<SignalOfflineEarningClaimed>([this](const SignalOfflineEarningClaimed& signal) {
          _currencies.Addition(CurrencyVo{ECurrencyType::Soft, signal.Amount});
        });
  }

 private:
  engine::SignalBus& _bus;
  ICurrencyService& _currencies;
  // The handlers capture this, so the subscriptions must not outlive the service.
  engine::Subscriptions _subscriptions;
};

// The window of the new level shows the same reward.
class LevelUpRewardService : public engine::IInitializable {
 public:
  LevelUpRewardService(engine::SignalBus& bus, ICurrencyService& currencies)
      : _bus(bus), _currencies(currencies) {}

  void Initialize() override {
    _subscription = _bus.Subscribe<profile::SignalLevelUp>([this](const profile::SignalLevelUp& signal) {
      // A level without a reward ends here, so the currency service sees no addition of zero.
      if (signal.LevelModel.Reward == 0) return;
      // Takes the amount from the signal's level model and not from a lookup, so it belongs to the
      // level that was announced.
      _currencies.Addition(CurrencyVo{ECurrencyType::Soft, signal.LevelModel.Reward});
    });
  }

 private:
  engine::SignalBus& _bus;
  ICurrencyService& _currencies;
  engine::Subscription _subscription;
};

}  // namespace economy
