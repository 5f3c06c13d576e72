/*
 * Declares a start-up service that keeps one subscription of its own. The signal bus, the currency
 * service and the price helper are held by reference, so all three must outlive it.
 */
#pragma once

#include "engine/Hooks.h"
#include "engine/SignalBus.h"
#include "features/economy/ICurrencyService.h"
#include "features/economy/NuvelUtils.h"

namespace account {

class ReferralRewardService : public engine::IInitializable {
 public:
  ReferralRewardService(engine::SignalBus& bus, economy::ICurrencyService& currencies,
                        const economy::NuvelUtils& prices)
      : _bus(bus), _currencies(currencies), _prices(prices) {}

  void Initialize() override;

 private:
  engine::SignalBus& _bus;
  economy::ICurrencyService& _currencies;
  const economy::NuvelUtils& _prices;
  engine::Subscription _reward;
};

}  // namespace account
