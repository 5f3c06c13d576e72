/*
 * Declares the service that fits the size of the board to the player's level. It runs when the
 * level changes or when someone calls UpdateHangarsAmount, and works the amount out anew each time
 * from the profile, the parameters and the settings, so it stores no count.
 */
#pragma once

#include "features/board/HangarsSettings.h"
#include "features/board/IBoxService.h"
#include "features/board/IHangarAmountService.h"
#include "features/board/IHangarsService.h"
#include "features/economy/ParameterContext.h"
#include "features/profile/IPlayerLevelListener.h"
#include "features/profile/PlayerProfileContext.h"
#include "features/progress/CommandContext.h"

namespace board {

class HangarAmountService : public IHangarAmountService, public profile::IPlayerLevelListener {
 public:
  HangarAmountService(HangarContext& hangars, progress::CommandContext& commands,
                      profile::PlayerProfileContext& player, economy::ParameterContext& parameters,
                      IHangarsService& hangarsService, IBoxService& boxes, const HangarsSettings& settings)
      : _hangars(hangars),
        _commands(commands),
        _player(player),
        _parameters(parameters),
        _hangarsService(hangarsService),
        _boxes(boxes),
        _settings(settings) {}

  // The level passed in isn't used, because the update reads it from the profile.
  void OnPlayerLevelUpdate(int) override { UpdateHangarsAmount(); }
  void UpdateHangarsAmount() override;

 private:
  int AdditionalHangars() const;
  // Occupied hangars are left alone, so fewer than count may go.
  void RemoveFreeHangars(int count);

  HangarContext& _hangars;
  progress::CommandContext& _commands;
  profile::PlayerProfileContext& _player;
  economy::ParameterContext& _parameters;
  IHangarsService& _hangarsService;
  IBoxService& _boxes;
  const HangarsSettings& _settings;
};

}  // namespace board
