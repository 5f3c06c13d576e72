/*
 * Holds the rules of the boss fight: who fights, how much damage they do each second and when the
 * clock runs. Calls follow one cycle: CanStart, Start, OnSummary once the fight is decided, then
 * Finish or Restart. The state of the fight lives in the shared BossFightContext, where the
 * victory and defeat systems read it; only the ticker is kept here.
 */
#pragma once

#include "engine/Timers.h"
#include "features/board/IHangarsService.h"
#include "features/board/IItemInteractService.h"
#include "features/board/IItemService.h"
#include "features/boss_fight/BossFightContext.h"
#include "features/boss_fight/BossFightSettingsDatabase.h"
#include "features/boss_fight/IBossFightService.h"
#include "features/boss_fight/inside/BossFightDatabases.h"
#include "features/boss_fight/inside/BossFightScreens.h"
#include "features/profile/LevelLocationsDatabase.h"
#include "features/profile/PlayerProfileContext.h"
#include "features/skills/IAutoMerge.h"
#include "ui/IBackgroundView.h"
#include "ui/sound/ISoundsPoolManager.h"

namespace boss_fight {

// The fight itself: the units on its platforms hurt the boss every second, until it falls or the time is up.
// Nothing of it is saved.
class BossFightService : public IBossFightService {
 public:
  BossFightService(BossFightContext& fight, board::HangarContext& hangars, board::ItemContext& items,
                   profile::PlayerProfileContext& player, const profile::LevelLocationsDatabase& locations,
                   const BossFightSettingsDatabase& settings, const BossInfoDatabase& bosses,
                   const BossSpriteDatabase& looks, const UnitsDamageDatabase& damages,
                   board::IItemService& itemService, board::IHangarsService& hangarsService,
                   board::IItemInteractService& interactions, skills::IAutoMerge* autoMerge,
                   ui::ISoundsPoolManager& sounds, ui::IBackgroundView& background, engine::Timers& timers,
                   IBossFightController& screen)
      : _fight(fight),
        _hangars(hangars),
        _items(items),
        _player(player),
        _locations(locations),
        _settings(settings),
        _bosses(bosses),
        _looks(looks),
        _damages(damages),
        _itemService(itemService),
        _hangarsService(hangarsService),
        _interactions(interactions),
        _autoMerge(autoMerge),
        _sounds(sounds),
        _background(background),
        _timers(timers),
        _screen(screen) {}

  // Must be true before Start, which relies on the same rows without asking again.
  bool CanStart() override;
  void Start() override;
  // Fills the free places with units of the lowest level, then counts the damage anew over all
  // occupied ones. Does nothing without a fight.
  void SpawnUnitsInHangars() override;

  // The fight is decided and stands still.
  void OnSummary();
  // After a victory.
  void Finish();
  // After a defeat: the same boss, with new units.
  void Restart();

 private:
  void CreateFight();
  // Skips the whole second while the screen is not going on, so neither health nor time is lost
  // during the intro or behind another window.
  void OnSecond();
  void ClearBossFight();

  BossFightContext& _fight;
  board::HangarContext& _hangars;
  board::ItemContext& _items;
  profile::PlayerProfileContext& _player;
  const profile::LevelLocationsDatabase& _locations;
  const BossFightSettingsDatabase& _settings;
  const BossInfoDatabase& _bosses;
  const BossSpriteDatabase& _looks;
  const UnitsDamageDatabase& _damages;
  board::IItemService& _itemService;
  board::IHangarsService& _hangarsService;
  board::IItemInteractService& _interactions;
  // May be null, so each use is guarded.
  skills::IAutoMerge* const _autoMerge;
  ui::ISoundsPoolManager& _sounds;
  ui::IBackgroundView& _background;
  engine::Timers& _timers;
  IBossFightController& _screen;
  // Set by Start and ended by OnSummary, before the fight is reset, since OnSecond reads the
  // fight's data.
  engine::Subscription _ticker;
};

}  // namespace boss_fight
