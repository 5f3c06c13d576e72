/*
 * Moves the player from one location to the next and applies what each location changes. Whether a
 * move is possible depends on the best cat's level; the confirmed move updates the profile,
 * records the claim for the server, resets progress, applies the new location and saves, in that
 * order. Apply also runs at the start and when a server reply finds the profile at another
 * location.
 */
#include "features/profile/inside/LevelLocationsService.h"

#include "features/boss_fight/BossFightWindow.h"
#include "features/profile/view/LocationPopups.h"
#include "ui/WindowSignals.h"

namespace profile {

void LevelLocationsService::Initialize() {
  Apply();
  _subscriptions +=
      _bus.Subscribe<net::SignalConnectionOpened>([this](const net::SignalConnectionOpened& now) {
        if (now.IsOpen) _claimedMove.AskServer();
      });
  // The player may have been elsewhere in the meantime, on another device.
  _subscriptions += _bus.Subscribe<SignalAdventureMapStats>([this] {
    // Looks at the profile and not at the reply, so the profile has to be up to date by now. The
    // comparison spares everyone a restyling on each reply.
    if (Level() != _appliedLevel) Apply();
  });
}

bool LevelLocationsService::IsCanTransition() {
  // Tested first, because the last location has no row after it to look up.
  return Level() < _locations.GetLastLocation().Id &&
         _profile.MaxUnitLevel().Value >= _locations.GetLocationById(Level() + 1).Condition;
}

void LevelLocationsService::CheckConditionTransition() {
  if (!_popUps || !IsCanTransition() || _game.GameState().Value != board::EGameState::Game) return;
  _popUps->AddPopUp<LevelLocationConfirmWindow>();
}

void LevelLocationsService::ConfirmLevelUpLocation() {
  // What tells of a lost connection may lie on top.
  ui::CloseWindow<boss_fight::BossFightWindow>(_bus);
  ui::OpenWindow(_bus, ui::WindowNames::LEVEL_LOCATIONS);
  _game.ReplaceGameState(board::EGameState::Game);
  _bus.Fire(SignalBossWin{1});
  // From here on Level() means the new location, which the claim, the reset and Apply below rely
  // on.
  _profile.ReplaceLocationLevel(Level() + 1);
  _claimedMove.Claim(Level());
  if (_progressReset) _progressReset->ResetProgress(GetLowerUnitLevel());
  Apply();
  // Saved after the reset and Apply, so that the save holds the state of the new location.
  if (_progressSave) _progressSave->MakeSaves();
  // The player's best cat may be good enough for the next move already.
  CheckConditionTransition();
}

int LevelLocationsService::GetLowerUnitLevel() {
  const int condition = _locations.GetLocationById(Level()).Condition;
  // With a condition of 30 and a setting of 5 the cats begin at 25; with a condition of 3 the
  // result of -2 is raised to 1.
  return std::max(condition - _gameSettings.GameSetting.LowerCatLevelIfHide, 1);
}

void LevelLocationsService::OpenLocationInfo(int locationLevel) {
  if (locationLevel <= Level()) return;
  const bool isOpen = locationLevel == Level() + 1 && IsCanTransition();
  _bus.Fire(SignalLocationInfoRequest{_locations.GetLocationById(locationLevel), isOpen});
  ui::OpenWindow(_bus, ui::WindowNames::LOCATION_INFO);
}

void LevelLocationsService::Apply() {
  _appliedLevel = Level();
  ApplyMultiplier();
  ApplyStyle();
}

void LevelLocationsService::ApplyMultiplier() {
  const int multiplier = _locations.GetLocationById(Level()).Multiply;
  _profile.ReplaceLocationMultiplier(multiplier);
  _parameters.GetEntityWithType(economy::EParameterType::MapLocationIncomeEarning)
      ->ReplaceMultiplier(multiplier);
}

void LevelLocationsService::ApplyStyle() {
  const LocationSettingVo& setting = _locationSettings.GetLocationSettingById(Level());
  // A location is left by beating its boss: counters that began later catch up with that.
  if (_gameEvents && _gameEvents->GetKeyValue(quests::EventLifeType::PlayerLife, "game.bosswin.1") == 0) {
    // One win for each location left behind: 3 on location 4, and 0 on the first.
    _bus.Fire(SignalBossWin{Level() - 1});
  }
  _bus.Fire(SignalLocationSettings{setting, _places.GetStyle(setting.Style)});
}

}  // namespace profile
