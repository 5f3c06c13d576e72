#pragma once

#include "ecs/System.h"
#include "features/economy/HolderContext.h"
#include "features/offers/IOfferRewardService.h"
#include "features/progress/IPlayerProfileInitializer.h"

namespace economy {

// Gives the game scene what the start has loaded: the save first, then the bonuses that were bought for good.
class GameHolderInitializeSystem : public ecs::System {
 public:
  GameHolderInitializeSystem(HolderContext& holder, progress::IPlayerProfileInitializer* profile,
                             offers::IOfferRewardService* offers)
      : _holder(holder), _profile(profile), _offers(offers) {}

  void Initialize() override {
    if (_profile && _holder.HasPlayerMigratable()) {
      _profile->SetPlayerProfile(_holder.PlayerMigratable().Value);
    }
    if (_offers && _holder.HasActiveBonuses()) _offers->RestoreBonuses(_holder.ActiveBonuses().Value);
  }

 private:
  HolderContext& _holder;
  progress::IPlayerProfileInitializer* const _profile;
  offers::IOfferRewardService* const _offers;
};

}  // namespace economy
