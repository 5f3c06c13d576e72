// Decide the fight. Victory runs first: a boss that falls in the last second is beaten.
#pragma once

#include "ecs/ReactiveSystemPooled.h"
#include "engine/SignalBus.h"
#include "features/boss_fight/inside/BossFightService.h"

namespace boss_fight {

// Waits on the boss's health, which OnSecond rewrites once a second. It needs the screen as well,
// because the victory window must wait for the death animation.
class BossFightVictorySystem : public ecs::ReactiveSystemPooled<BossFightEntity> {
 public:
  BossFightVictorySystem(BossFightContext& fight, BossFightService& service, IBossFightController& screen,
                         IBossVictoryController& victory, ui::ISoundsPoolManager& sounds,
                         engine::SignalBus& bus)
      : ReactiveSystemPooled(fight, {BossFightMatcher::BossCurrentHealth.Added()}),
        _fight(fight),
        _service(service),
        _screen(screen),
        _victory(victory),
        _sounds(sounds),
        _bus(bus) {}

 private:
  // Health is a whole number held at 0 or above, so below 1 means exactly 0, and a boss with 1
  // left fights on. The finished flag keeps a later health change from playing the death twice.
  bool Filter(const BossFightEntity& boss) override {
    return !boss.IsDestroyed() && boss.HasBossCurrentHealth() && boss.BossCurrentHealth().Value < 1 &&
           !_fight.IsFinished();
  }
  void Execute(BossFightEntity& boss) override;

  BossFightContext& _fight;
  BossFightService& _service;
  IBossFightController& _screen;
  IBossVictoryController& _victory;
  ui::ISoundsPoolManager& _sounds;
  engine::SignalBus& _bus;
};

// Waits on the remaining time alone, whatever health the boss has left.
class BossFightDefeatSystem : public ecs::ReactiveSystemPooled<BossFightEntity> {
 public:
  BossFightDefeatSystem(BossFightContext& fight, BossFightService& service, ui::ISoundsPoolManager& sounds,
                        engine::SignalBus& bus)
      : ReactiveSystemPooled(fight, {BossFightMatcher::FightTimeSeconds.Added()}),
        _fight(fight),
        _service(service),
        _sounds(sounds),
        _bus(bus) {}

 private:
  // When health and time reach 0 in the same tick, the victory system has already set the finished
  // flag through OnSummary, so the clock is passed over here.
  bool Filter(const BossFightEntity& clock) override {
    return !clock.IsDestroyed() && clock.HasFightTimeSeconds() && clock.FightTimeSeconds().Value < 1 &&
           !_fight.IsFinished();
  }
  void Execute(BossFightEntity& clock) override;

  BossFightContext& _fight;
  BossFightService& _service;
  ui::ISoundsPoolManager& _sounds;
  engine::SignalBus& _bus;
};

}  // namespace boss_fight
