/*
 * Fills the fight's window and keeps its visible attacks running. Init links the view to the boss
 * entity, whose health and damage it then follows, while the service hands over the time through
 * ShowTime. Each platform gets a ticker of its own, whose ticks are dropped while the fight is not
 * going on, and Cleanup ends them all.
 */
#include "features/boss_fight/view/BossFightController.h"

#include "core/DateTimeHelper.h"
#include "features/boss_fight/BossFightWindow.h"

namespace boss_fight {

void BossFightWindow::AddControllers() {
  AddController(ui::EScreenPart::DraggedUnit);
  AddController(ui::EScreenPart::Hangars);
  AddController<BossFightController>();
}

// The present values are shown by hand, so the window is filled before the first change arrives.
// The boss must already have its damage and both healths.
void BossFightView::Listen(BossFightEntity& boss) {
  boss.AddBossCurrentHealthAddedListener(*this);
  boss.AddDamagePerSecondAddedListener(*this);
  OnDamagePerSecondAdded(boss, boss.DamagePerSecond().Value);
  OnBossCurrentHealthAdded(boss, boss.BossCurrentHealth().Value);
}

void BossFightView::OnDamagePerSecondAdded(BossFightEntity&, int damage) {
  DamageAmountText.Set(std::to_string(damage));
}

void BossFightView::OnBossCurrentHealthAdded(BossFightEntity& boss, int health) {
  const int full = boss.BossMaxHealth().Value;
  CurrentBossHealthText.Set(std::to_string(health) + " / " + std::to_string(full));
  // Cast before dividing, or whole numbers would give 0 for any bar that is not full: 50 of 200 is
  // 0.25.
  BossHealthBar.SetFill(full > 0 ? static_cast<double>(health) / full : 0);
}

void BossFightController::Init() {
  View.Relink(*_fight.BossIdEntity());
  const std::string& name = _fight.BossName().Value;
  View.BossNameText.Set(_texts.TryFind("Boss." + name).value_or(name));
  View.BossImage.Set(_looks.GetSprite(_fight.BossId().Value));
  View.BossPlatformImage.Set(_platforms.BattlePlatformSprite);
  _animations.PlayIntroAnimation();
  ShowTime(_fight.FightTimeSeconds().Value);
  for (int i = 0; i < _settings.BossFightSetting.BattlePlatformsCount; ++i) StartKicks(i);
}

void BossFightController::ShowTime(int seconds) {
  View.TimerText.Set(
      core::DateTimeHelper::ToString(std::chrono::seconds(seconds), core::DateTimeHelper::TimeColon_MM_SS));
}

void BossFightController::StartKicks(int platform) {
  // With bounds of 0.5 and 1.5 and a draw of 0.25 the rhythm is 0.75, so a delay of 2 seconds
  // gives a tick every 1.5.
  const float rhythm = Random(_kicks.KickRandom, _kicks.MaxKickFrequency);
  _tickers += _timers.Every(rhythm * _kicks.DelayBetweenTicks, [this, platform, rhythm] {
    if (!IsGoingOn()) return;
    _animations.PlayKick(_animations.KickBossAnimation(platform, _kicks.DelayBetweenTicks,
                                                       Random(_kicks.MinKickFrequency, rhythm)));
  });
}

void BossFightController::Cleanup() {
  _tickers.Clear();
  _animations.StopKicks();
}

}  // namespace boss_fight
