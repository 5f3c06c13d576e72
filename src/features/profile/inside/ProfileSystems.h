// Carry the profile's values, and every change of them, to the features that depend on them.
#pragma once

#include "engine/SignalBus.h"
#include "features/profile/ILevelLocationsService.h"
#include "features/profile/IPlayerLevelService.h"
#include "features/profile/IPlayerProfileListener.h"
#include "features/profile/ProfileSystem.h"

namespace profile {

// Has to run before PlayerProfileGameInitializeSystem, which reads the experience from the profile
// created here.
class PlayerProfileProjectInitializeSystem : public ecs::System {
 public:
  explicit PlayerProfileProjectInitializeSystem(PlayerProfileContext& profile) : _profile(profile) {}
  void Initialize() override;

 private:
  PlayerProfileContext& _profile;
};

// Starts the features that depend on the profile: the level is worked out from the experience,
// then each listener gets the context through Init, in the order of the list.
class PlayerProfileGameInitializeSystem : public ecs::System {
 public:
  PlayerProfileGameInitializeSystem(PlayerProfileContext& profile, IPlayerLevelService& levels,
                                    std::vector<IPlayerProfileListener*> listeners)
      : _profile(profile), _levels(levels), _listeners(std::move(listeners)) {}
  void Initialize() override;

 private:
  PlayerProfileContext& _profile;
  IPlayerLevelService& _levels;
  // The pointers are not owned, and Initialize calls them without a check, so none may be null.
  const std::vector<IPlayerProfileListener*> _listeners;
};

// Turns both the gain and the loss of authorization into one signal that carries the present
// state.
class PlayerProfileAuthorizedSystem : public ProfileSystem {
 public:
  PlayerProfileAuthorizedSystem(PlayerProfileContext& profile, engine::SignalBus& bus)
      : ProfileSystem(profile, PlayerProfileMatcher::Authorized.AddedOrRemoved()), _bus(bus) {}
  // Announces the state once at the start, so subscribers learn it even if it never changes
  // afterwards.
  void Initialize() override { OnChange(); }

 private:
  void OnChange() override;

  engine::SignalBus& _bus;
};

// A new best cat level can meet the condition for moving to another location, so the check is run
// again whenever that level is set.
class PlayerProfileMaxUnitLevelAddedSystem : public ProfileSystem {
 public:
  PlayerProfileMaxUnitLevelAddedSystem(PlayerProfileContext& profile, ILevelLocationsService& locations)
      : ProfileSystem(profile, PlayerProfileMatcher::MaxUnitLevel.Added()), _locations(locations) {}

 private:
  void OnChange() override { _locations.CheckConditionTransition(); }

  ILevelLocationsService& _locations;
};

}  // namespace profile
