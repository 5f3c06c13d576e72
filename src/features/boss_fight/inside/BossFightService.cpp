/*
 * Runs a boss fight from its first unit to its last second. Start makes the fight's data, places
 * the units and starts a one-second ticker, and each tick lowers health and time in the shared
 * fight context. The systems that watch those values call OnSummary to freeze the fight, and
 * Finish or Restart then clears it. CreateFight must come before the units, since their levels are
 * read from the fight.
 */
#include "features/boss_fight/inside/BossFightService.h"

#include "features/board/BoardEntities.h"

namespace boss_fight {

namespace {

template <class TRow, class TKey>
bool HasRow(const std::vector<TRow>& rows, TKey TRow::*key, TKey wanted) {
  return std::any_of(rows.begin(), rows.end(), [&](const TRow& row) { return row.*key == wanted; });
}

void CreateBossFight(BossFightContext& fight, const BossInfoVo& boss) {
  fight.CreateEntity()
      .AddBossId(boss.id)
      .AddBossName(boss.bossName)
      .AddBossCurrentHealth(boss.hpBoss)
      .AddBossMaxHealth(boss.hpBoss)
      .AddDamagePerSecond(0);
}

}  // namespace

// Start needs all three rows: the boss, its sprite, and the next location, from which the unit
// levels come. On location 4 that means boss 4, sprite 4 and location 5, so the last location has
// no fight.
bool BossFightService::CanStart() {
  const int location = _player.LocationLevel().Value;
  return HasRow(_bosses.Bosses, &BossInfoVo::id, location) &&
         HasRow(_looks.BossSprites, &BossVo::Id, location) &&
         HasRow(_locations.Locations, &profile::LocationVo::Id, location + 1);
}

void BossFightService::Start() {
  _sounds.StopMusic("MainSoundtrack");
  _sounds.PlayMusic("BossSound");
  _background.IncomeParticle(false);
  CreateFight();

  board::ItemEntity& fighter = _itemService.CreateUnitByLevel(_fight.MaxUnitLevel().Value);
  const std::vector<board::HangarEntity*> platforms =
      board::InOrder(board::GetFreeBossBattleHangarGroup(_hangars));
  if (!platforms.empty()) _hangarsService.Occupy(*platforms[0], fighter, board::EItemAdditionType::Add);
  SpawnUnitsInHangars();
  _ticker = _timers.Every(1, [this] { OnSecond(); });
  _screen.Init();
}

void BossFightService::CreateFight() {
  const int location = _player.LocationLevel().Value;
  const BossFightSettingVo& setting = _settings.BossFightSetting;
  const int condition = _locations.GetLocationById(location + 1).Condition;
  CreateBossFight(_fight, _bosses.GetById(location));
  _fight.ReplaceFightTimeSeconds(setting.BossFightDurationTimeS);
  // Levels are counted down from the next location's condition: with a condition of 12 and
  // differences of 6 and 3, the free places get level 6 and the first fighter level 9.
  _fight.ReplaceMinUnitLevel(condition - setting.MinLevelDifference);
  _fight.ReplaceMaxUnitLevel(condition - setting.MaxLevelDifference);
}

void BossFightService::SpawnUnitsInHangars() {
  // Units may leave their hangars before the fight has begun.
  if (!_fight.HasBossId()) return;
  for (board::HangarEntity* hangar : board::InOrder(board::GetFreeBossFightHangarGroup(_hangars))) {
    _hangarsService.Occupy(*hangar, _itemService.CreateUnitByLevel(_fight.MinUnitLevel().Value),
                           board::EItemAdditionType::Add);
  }
  // Summed in 64 bits and capped at the int maximum, so a huge sum cannot wrap round to a negative
  // damage that would heal the boss.
  std::int64_t damage = 0;
  for (const board::HangarEntity& hangar : board::GetOccupiedBossFightHangarGroup(_hangars)) {
    damage += _damages.GetDamage(_items.GetEntityWithItemUid(hangar.ItemUid().Value)->ItemLevel().Value);
  }
  _fight.ReplaceDamagePerSecond(
      static_cast<int>(std::min<std::int64_t>(damage, std::numeric_limits<int>::max())));
}

void BossFightService::OnSecond() {
  if (!_screen.IsGoingOn()) return;
  // Health stops at 0: with 100 left and 30 damage it goes 70, 40, 10, 0.
  _fight.ReplaceBossCurrentHealth(
      std::max(0, _fight.BossCurrentHealth().Value - _fight.DamagePerSecond().Value));
  _fight.ReplaceFightTimeSeconds(std::max(0, _fight.FightTimeSeconds().Value - 1));
  _screen.ShowTime(_fight.FightTimeSeconds().Value);
}

void BossFightService::OnSummary() {
  // The filters of both systems look at this flag, so a fight is summed up once.
  _fight.IsFinished(true);
  _ticker.End();
  if (_autoMerge) _autoMerge->StopAutoMerge();
  _sounds.StopMusic("BossSound");
  _screen.Cleanup();
}

void BossFightService::ClearBossFight() {
  if (_autoMerge) _autoMerge->ActiveAutoMerge();
  _screen.ResetCamera();
  _fight.Reset();
  for (const board::HangarEntity& hangar : board::GetOccupiedBossFightHangarGroup(_hangars)) {
    _interactions.RemoveUnit(hangar.ItemUid().Value);
  }
}

void BossFightService::Finish() {
  ClearBossFight();
  _sounds.PlayMusic("MainSoundtrack");
}

void BossFightService::Restart() {
  ClearBossFight();
  Start();
}

}  // namespace boss_fight
