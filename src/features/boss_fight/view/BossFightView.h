/*
 * Names the parts of the fight's window and ties health and damage to them. Once linked to a boss
 * entity it listens for those two values itself; the other parts are set from outside, by the
 * window's controller and the animation controller.
 */
#pragma once

#include "ecs/LinkableView.h"
#include "features/boss_fight/BossFightContext.h"
#include "ui/UiView.h"

namespace boss_fight {

class BossFightView : public ui::UiView,
                      public ecs::LinkableView<BossFightEntity>,
                      private IBossCurrentHealthAddedListener,
                      private IDamagePerSecondAddedListener {
 public:
  using UiView::UiView;

  ui::Text DamageAmountText{this, "damageAmountText"};
  ui::Text TimerText{this, "timerText"};
  ui::Object BossText{this, "bossText"};
  ui::Text BossNameText{this, "bossNameText"};
  ui::Object MergeToWinText{this, "mergeToWinText"};
  ui::Object DefaultBossPosition{this, "defaultBossPosition"};  // a point, in which the boss hangs
  ui::Image BossImage{this, "bossImage"};
  ui::Image BossPlatformImage{this, "bossPlatformImage"};
  ui::Object DarkBackground{this, "darkBackground"};
  ui::Image BossHealthBar{this, "bossHealthBar"};  // only its fill
  ui::Text CurrentBossHealthText{this, "currentBossHealthText"};
  ui::Object Camera{this, "camera"};  // only its place and scale: how one looks at the boss
  ui::Particles Hit{this, "hit"};

 private:
  void Listen(BossFightEntity& boss) override;
  void Clear() override {}
  // Reads the maximum health from the boss too, so that must be set before the first call.
  void OnBossCurrentHealthAdded(BossFightEntity& boss, int health) override;
  void OnDamagePerSecondAdded(BossFightEntity& boss, int damage) override;
};

}  // namespace boss_fight
