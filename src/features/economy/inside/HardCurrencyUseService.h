/*
 * Gate in front of spending hard currency, which lets an action through only for an authorized
 * player.
 */
#pragma once

#include "engine/SignalBus.h"
#include "features/economy/IHardCurrencyUseService.h"
#include "features/profile/PlayerProfileContext.h"

namespace economy {

class HardCurrencyUseService : public IHardCurrencyUseService {
 public:
  HardCurrencyUseService(profile::PlayerProfileContext& profile, engine::SignalBus& bus)
      : _profile(profile), _bus(bus) {}
  // onSuccess runs before this returns or not at all, so the caller has to ask again after an
  // authorization.
  void UseHardCurrency(const std::function<void()>& onSuccess) override;

 private:
  profile::PlayerProfileContext& _profile;
  engine::SignalBus& _bus;
};

}  // namespace economy
