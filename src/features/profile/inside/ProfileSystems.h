// Carry the profile's values, and every change of them, to the features that depend on them.
#pragma once

#include "ecs/ReactiveSystemPooled.h"
#include "engine/SignalBus.h"
#include "features/cards/ICardService.h"
#include "features/economy/ITrackController.h"
#include "features/economy/IncomeSettings.h"
#include "features/economy/WorkingUnitContext.h"
#include "features/memberships/IMembershipService.h"
#include "features/profile/ILevelLocationsController.h"
#include "features/profile/ILevelLocationsService.h"
#include "features/profile/IPlayerLevelListener.h"
#include "features/profile/IPlayerLevelService.h"
#include "features/profile/IPlayerProfileListener.h"
#include "features/unit_shop/IUnitShopService.h"
#include "features/unit_shop/UnitShopContext.h"

namespace profile {

class PlayerProfileProjectInitializeSystem : public ecs::System {
 public:
  explicit PlayerProfileProjectInitializeSystem(PlayerProfileContext& profile) : _profile(profile) {}
  void Initialize() override;

 private:
  PlayerProfileContext& _profile;
};

class PlayerProfileGameInitializeSystem : public ecs::System {
 public:
  PlayerProfileGameInitializeSystem(PlayerProfileContext& profile, IPlayerLevelService& levels,
                                    std::vector<IPlayerProfileListener*> listeners)
      : _profile(profile), _levels(levels), _listeners(std::move(listeners)) {}
  void Initialize() override;

 private:
  PlayerProfileContext& _profile;
  IPlayerLevelService& _levels;
  const std::vector<IPlayerProfileListener*> _listeners;
};

// Runs once for all changes of one value in a frame.
class ProfileSystem : public ecs::ReactiveSystemPooled<PlayerProfileEntity> {
 protected:
  ProfileSystem(PlayerProfileContext& profile, const ecs::Trigger<PlayerProfileEntity>& trigger)
      : ReactiveSystemPooled(profile, {trigger}), _profile(profile) {}
  virtual void OnChange() = 0;

  PlayerProfileContext& _profile;

 private:
  bool Filter(const PlayerProfileEntity& profile) override { return !profile.IsDestroyed(); }
  void Execute(const ecs::Batch<PlayerProfileEntity>&) override { OnChange(); }
};

class PlayerProfileAuthorizedSystem : public ProfileSystem {
 public:
  PlayerProfileAuthorizedSystem(PlayerProfileContext& profile, engine::SignalBus& bus)
      : ProfileSystem(profile, PlayerProfileMatcher::Authorized.AddedOrRemoved()), _bus(bus) {}
  void Initialize() override { OnChange(); }

 private:
  void OnChange() override;

  engine::SignalBus& _bus;
};

class PlayerProfileMembershipSystem : public ProfileSystem {
 public:
  PlayerProfileMembershipSystem(PlayerProfileContext& profile, memberships::IMembershipService* memberships,
                                memberships::IMembershipGameplayBonusesService* bonuses)
      : ProfileSystem(profile, PlayerProfileMatcher::MembershipId.Added()),
        _memberships(memberships),
        _bonuses(bonuses) {}
  void Initialize() override {
    if (_profile.HasMembershipId()) OnChange();
  }

 private:
  void OnChange() override;

  memberships::IMembershipService* const _memberships;
  memberships::IMembershipGameplayBonusesService* const _bonuses;
};

class PlayerProfileLocationLevelSystem : public ProfileSystem {
 public:
  PlayerProfileLocationLevelSystem(PlayerProfileContext& profile, ILevelLocationsController* map,
                                   cards::ICardService* cards)
      : ProfileSystem(profile, PlayerProfileMatcher::LocationLevel.Added()), _map(map), _cards(cards) {}

 private:
  void OnChange() override;

  ILevelLocationsController* const _map;
  cards::ICardService* const _cards;
};

class PlayerProfileLocationMultiplierSystem : public ProfileSystem {
 public:
  PlayerProfileLocationMultiplierSystem(PlayerProfileContext& profile, unit_shop::IUnitShopService* shop)
      : ProfileSystem(profile, PlayerProfileMatcher::LocationMultiplier.Added()), _shop(shop) {}

 private:
  void OnChange() override;

  unit_shop::IUnitShopService* const _shop;
};

class PlayerLevelUpSystem : public ProfileSystem {
 public:
  PlayerLevelUpSystem(PlayerProfileContext& profile, economy::WorkingUnitContext& workingUnits,
                      const economy::IncomeSettings& income, economy::ITrackController* track,
                      std::vector<IPlayerLevelListener*> listeners)
      : ProfileSystem(profile, PlayerProfileMatcher::PlayerLevel.Added()),
        _workingUnits(workingUnits),
        _income(income),
        _track(track),
        _listeners(std::move(listeners)) {}

 private:
  void OnChange() override;

  economy::WorkingUnitContext& _workingUnits;
  const economy::IncomeSettings& _income;
  economy::ITrackController* const _track;
  const std::vector<IPlayerLevelListener*> _listeners;
};

class PlayerProfileMaxUnitLevelAddedSystem : public ProfileSystem {
 public:
  PlayerProfileMaxUnitLevelAddedSystem(PlayerProfileContext& profile, ILevelLocationsService& locations,
                                       unit_shop::UnitShopContext& shop)
      : ProfileSystem(profile, PlayerProfileMatcher::MaxUnitLevel.Added()),
        _locations(locations),
        _shop(shop) {}

 private:
  void OnChange() override;

  ILevelLocationsService& _locations;
  unit_shop::UnitShopContext& _shop;
};

}  // namespace profile
