#pragma once

#include "ecs/ReactiveSystemPooled.h"
#include "features/profile/PlayerProfileContext.h"

namespace profile {

// For systems that follow a value of the player's profile. Runs once for all its changes in a frame.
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

}  // namespace profile
