/*
 * Keeps the stored player level in step with the stored experience. A gain heard on the bus is
 * added to the total first, and the level is then looked up from that total, so it is derived and
 * not counted up. Gains are heard only after Initialize.
 */
#pragma once

#include "engine/Hooks.h"
#include "engine/SignalBus.h"
#include "features/profile/IPlayerLevelService.h"
#include "features/profile/PlayerProfileContext.h"
#include "features/profile/ProfileSignals.h"
#include "ui/IWindow.h"

namespace profile {

class PlayerLevelService : public IPlayerLevelService, public engine::IInitializable {
 public:
  PlayerLevelService(engine::SignalBus& bus, PlayerProfileContext& profile, const LevelsDatabase& levels,
                     const ui::IWindowState& windows)
      : _bus(bus), _profile(profile), _levels(levels), _windows(windows) {}

  void Initialize() override {
    _subscriptions += _bus.Subscribe<SignalAddExperience>(this, &PlayerLevelService::OnExperience);
  }
  // Uses nothing but the stored experience, so it can be called at any time, and a jump over
  // several levels needs no loop.
  void UpdateLevel() override {
    _profile.ReplacePlayerLevel(_levels.GetLevel(_profile.PlayerExperience().Value).Level);
  }
  float GetLevelProgress() override;

 private:
  void OnExperience(const SignalAddExperience& signal);

  engine::SignalBus& _bus;
  PlayerProfileContext& _profile;
  const LevelsDatabase& _levels;
  const ui::IWindowState& _windows;
  engine::Subscriptions _subscriptions;
};

}  // namespace profile
