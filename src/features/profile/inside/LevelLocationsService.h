/*
 * Declares the service that decides when the player may change location, carries out the move and
 * spreads its effects. The current location lives in the profile, not here; this class remembers
 * just which one it applied last. Callers first ask or offer through IsCanTransition and
 * CheckConditionTransition, and call ConfirmLevelUpLocation after the boss fight. Initialize has
 * to run before a change made by the server can be noticed.
 */
#pragma once

#include "core/IProgressResetService.h"
#include "core/IProgressSaveService.h"
#include "engine/Hooks.h"
#include "engine/SignalBus.h"
#include "features/board/GameContext.h"
#include "features/economy/ParameterContext.h"
#include "features/profile/ILevelLocationsService.h"
#include "features/profile/PlayerProfileContext.h"
#include "features/profile/ProfileSignals.h"
#include "features/profile/inside/ClaimedMove.h"
#include "features/quests/IGameEventManager.h"
#include "settings/GameSettingsDatabase.h"
#include "ui/IPopUpQueueService.h"

namespace profile {

class LevelLocationsService : public ILevelLocationsService, public engine::IInitializable {
 public:
  LevelLocationsService(engine::SignalBus& bus, PlayerProfileContext& profile, board::GameContext& game,
                        economy::ParameterContext& parameters, const LevelLocationsDatabase& locations,
                        const LevelLocationSettingsDatabase& locationSettings, const PlacesDatabase& places,
                        const settings::GameSettingsDatabase& gameSettings, ClaimedMove& claimedMove,
                        core::IProgressResetService* progressReset, core::IProgressSaveService* progressSave,
                        quests::IGameEventManager* gameEvents, ui::IPopUpQueueService* popUps)
      : _bus(bus),
        _profile(profile),
        _game(game),
        _parameters(parameters),
        _locations(locations),
        _locationSettings(locationSettings),
        _places(places),
        _gameSettings(gameSettings),
        _claimedMove(claimedMove),
        _progressReset(progressReset),
        _progressSave(progressSave),
        _gameEvents(gameEvents),
        _popUps(popUps) {}

  void Initialize() override;

  bool IsCanTransition() override;
  void CheckConditionTransition() override;
  // Doesn't test IsCanTransition itself: the caller must have made sure that there is a next
  // location and that the player may enter it.
  void ConfirmLevelUpLocation() override;
  int GetLowerUnitLevel() override;
  void OpenLocationInfo(int locationLevel) override;

 private:
  int Level() { return _profile.LocationLevel().Value; }
  // What the player's location changes.
  void Apply();
  // Writes the multiplier to the profile and to the income parameter, which have to agree.
  void ApplyMultiplier();
  void ApplyStyle();

  engine::SignalBus& _bus;
  PlayerProfileContext& _profile;
  board::GameContext& _game;
  economy::ParameterContext& _parameters;
  const LevelLocationsDatabase& _locations;
  const LevelLocationSettingsDatabase& _locationSettings;
  const PlacesDatabase& _places;
  const settings::GameSettingsDatabase& _gameSettings;
  ClaimedMove& _claimedMove;
  // This pointer and the three after it may be null; the step that needs one is then skipped, and
  // the move still goes through.
  core::IProgressResetService* const _progressReset;
  core::IProgressSaveService* const _progressSave;
  quests::IGameEventManager* const _gameEvents;
  ui::IPopUpQueueService* const _popUps;
  // The location whose multiplier and looks are in force. It is 0 until Initialize, a level that
  // no location has, as they count from 1.
  int _appliedLevel = 0;
  // The handlers hold a pointer to this object, so they mustn't outlive it.
  engine::Subscriptions _subscriptions;
};

}  // namespace profile
