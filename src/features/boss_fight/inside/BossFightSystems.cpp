/*
 * Turns a decided fight into its ending: both systems first freeze it through OnSummary, then
 * victory waits for the boss's fall before opening its window, while defeat opens its own at once.
 */
#include "features/boss_fight/inside/BossFightSystems.h"

#include "ui/WindowNames.h"
#include "ui/WindowSignals.h"

namespace boss_fight {

void BossFightVictorySystem::Execute(BossFightEntity&) {
  _service.OnSummary();
  _screen.PlayDeath([this] {
    _sounds.PlaySound("BossVictorySound");
    ui::OpenWindow(_bus, ui::WindowNames::BOSS_VICTORY);
    _victory.SetReward();
  });
}

void BossFightDefeatSystem::Execute(BossFightEntity&) {
  _service.OnSummary();
  _sounds.PlaySound("BossDefeatSound");
  ui::OpenWindow(_bus, ui::WindowNames::BOSS_DEFEAT);
}

}  // namespace boss_fight
