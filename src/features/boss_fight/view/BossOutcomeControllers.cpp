/*
 * Fills the two windows that end a fight and carries out their buttons. SetReward works out the
 * texts of the victory window, and a claim finishes the fight before the player's location rises.
 * The defeat window closes itself before it restarts the fight.
 */
#include "features/boss_fight/view/BossOutcomeControllers.h"

#include "core/SIUtils.h"
#include "ui/WindowSignals.h"

namespace boss_fight {

void BossVictoryController::Initialize() {
  _click = View.ClaimButton.OnClick([this] { Claim(); });
}

void BossVictoryController::SetReward() {
  const profile::LocationVo& next = _locations.GetLocationById(_player.LocationLevel().Value + 1);
  // A condition of 10 lowered by 3 prices a unit of level 7. A condition of 2 would give -1, so
  // the level is held at 1.
  const int level = std::max(next.Condition - _gameSettings.GameSetting.LowerCatLevelIfHide, 1);
  const core::BigInteger price = _shop.GetUnitShopByLevel(level).SoftCurrency().Value;
  View.SoftReward.Set(
      core::SIUtils::GetValueWithSuffix(price * _settings.BossFightSetting.SoftRewardCoefficient, true));
  View.SoftMultiplier.Set("x" + core::SIUtils::GetValueWithSuffix(next.Multiply, true));
}

void BossVictoryController::Claim() {
  _fight.Finish();
  // What tells of a lost connection may lie on top.
  ui::CloseWindow<BossVictoryWindow>(_bus);
  _locationService.ConfirmLevelUpLocation();
}

void BossDefeatController::Initialize() {
  _click = View.RepeatButton.OnClick([this] {
    ui::CloseWindow<BossDefeatWindow>(_bus);
    _fight.Restart();
  });
}

void BossDefeatController::OnShow() {
  const ui::SpineAnimationVo& defeat = _animations.BossDefeat;
  View.DefeatAnimation.Load(defeat.AnimationAsset);
  View.DefeatAnimation.Play(defeat.AnimationName, true);
}

}  // namespace boss_fight
