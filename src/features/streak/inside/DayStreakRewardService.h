#pragma once

#include <deque>

#include "core/LifecycleSignals.h"
#include "features/economy/ICurrencyService.h"
#include "features/economy/IOfflineEarningService.h"
#include "features/economy/WorkingUnitContext.h"
#include "features/profile/PlayerProfileContext.h"
#include "features/streak/inside/DayStreakService.h"
#include "features/streak/inside/StreakSaveService.h"
#include "features/unit_shop/IUnitShopService.h"
#include "ui/IPopUpQueueService.h"

namespace streak {

// Hands out what completed days bring, as soon as the player is on the home screen, or when he leaves before
// that. He has all but the coins from the server already.
class DayStreakRewardService : public engine::IInitializable {
 public:
  DayStreakRewardService(engine::SignalBus& bus, DayStreakService& streak, DayStreakContext& days,
                         StreakSaveService& saves, ui::IPopUpQueueService& popUps,
                         const StreakSettingsDatabase& settings, economy::ICurrencyService& currencies,
                         economy::IOfflineEarningService& earnings, unit_shop::IUnitShopService& shop,
                         profile::PlayerProfileContext& player, economy::WorkingUnitContext& track,
                         progress::CommandContext& commands)
      : _bus(bus),
        _streak(streak),
        _days(days),
        _saves(saves),
        _popUps(popUps),
        _settings(settings),
        _currencies(currencies),
        _earnings(earnings),
        _shop(shop),
        _player(player),
        _track(track),
        _commands(commands) {}

  void Initialize() override;

 private:
  bool IsPaid(const StreakRewardValue& reward) const;
  void Queue();
  // In a row, today included.
  int CompletedDays() const;
  void CreditAll();
  economy::CurrencyVo Coins();

  engine::SignalBus& _bus;
  DayStreakService& _streak;
  DayStreakContext& _days;
  StreakSaveService& _saves;
  ui::IPopUpQueueService& _popUps;
  const StreakSettingsDatabase& _settings;
  economy::ICurrencyService& _currencies;
  economy::IOfflineEarningService& _earnings;
  unit_shop::IUnitShopService& _shop;
  profile::PlayerProfileContext& _player;
  economy::WorkingUnitContext& _track;
  progress::CommandContext& _commands;
  std::deque<SignalOnStreakRewardSuccess> _credited;  // and still to be celebrated
  bool _isQueued = false;
  engine::Subscriptions _subscriptions;
};

}  // namespace streak
