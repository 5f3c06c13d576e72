/*
 * Stands between the fight's rules and its window: the service drives it through
 * IBossFightController, and it passes movement on to BossFightAnimationController. Its own share
 * is the texts, the pictures and a kick ticker for each platform. One fight runs from Init to
 * Cleanup.
 */
#pragma once

#include "engine/Timers.h"
#include "features/boss_fight/BossFightPlatformsDatabase.h"
#include "features/boss_fight/BossFightSettingsDatabase.h"
#include "features/boss_fight/inside/BossFightScreens.h"
#include "features/boss_fight/view/BossFightAnimationController.h"
#include "ui/UiController.h"
#include "ui/localization/ILocalization.h"

namespace boss_fight {

class BossFightController : public ui::UiController<BossFightView>, public IBossFightController {
 public:
  BossFightController(BossFightView& view, BossFightContext& fight, const BossSpriteDatabase& looks,
                      const BossFightPlatformsDatabase& platforms, const BossFightSettingsDatabase& settings,
                      const BossFightAnimationDatabase& kicks, BossFightAnimationController& animations,
                      core::Random& random, engine::Timers& timers, const ui::ILocalizationProvider& texts)
      : UiController(view),
        _fight(fight),
        _looks(looks),
        _platforms(platforms),
        _settings(settings),
        _kicks(kicks),
        _animations(animations),
        _random(random),
        _timers(timers),
        _texts(texts) {}

  void Init() override;
  // Asked by the service before each second and by the kick tickers on each tick, so clock, damage
  // and new kicks pause together.
  bool IsGoingOn() const override { return _animations.IntroAnimationIsFinished() && InFocus(); }
  void ShowTime(int seconds) override;
  void Cleanup() override;
  void PlayDeath(std::function<void()> complete) override { _animations.PlayBossDeath(std::move(complete)); }
  void ResetCamera() override { _animations.ResetCamera(); }

 private:
  // Only to be seen: the damage is counted elsewhere.
  void StartKicks(int platform);
  // The bounds may come in either order; the result still lies between them.
  float Random(float least, float most) { return least + (most - least) * _random.Value(); }

  BossFightContext& _fight;
  const BossSpriteDatabase& _looks;
  const BossFightPlatformsDatabase& _platforms;
  const BossFightSettingsDatabase& _settings;
  const BossFightAnimationDatabase& _kicks;
  BossFightAnimationController& _animations;
  core::Random& _random;
  engine::Timers& _timers;
  const ui::ILocalizationProvider& _texts;
  // Init adds to these, so Cleanup must run before the next Init, or the old tickers would go on
  // beside the new ones.
  engine::Subscriptions _tickers;
};

}  // namespace boss_fight
