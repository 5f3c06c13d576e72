#pragma once

#include "features/board/IHangarVisualService.h"
#include "features/board/IHangarsFieldController.h"
#include "features/boss_fight/inside/BossFightDatabases.h"
#include "features/boss_fight/view/BossFightView.h"
#include "features/boss_fight/view/BossHangarsAnimationController.h"
#include "ui/VibrationService.h"
#include "ui/sound/ISoundsPoolManager.h"

namespace boss_fight {

// Where one looks, from the middle of the screen, and from how near. There is no camera: the boss and the
// platforms move and grow instead.
struct BossFightCamera {
  // From here one sees the whole screen, whose height counts as 1000.
  static constexpr double Far = 866;

  engine::Vector2 Place;
  double Distance = Far;
};
// For tweens.
BossFightCamera Interpolate(const BossFightCamera& from, const BossFightCamera& to, double progress);

// How the boss, the way to it and the attacks on it move.
class BossFightAnimationController {
 public:
  BossFightAnimationController(BossFightView& view, engine::Tweens& tweens, core::Random& random,
                               const BossFightAnimationDatabase& settings,
                               board::IHangarsFieldController& field, board::IHangarVisualService& hangars,
                               BossHangarsAnimationController& units, ui::ISoundsPoolManager& sounds,
                               ui::IVibrationService& vibration)
      : _view(view),
        _tweens(tweens),
        _random(random),
        _settings(settings),
        _field(field),
        _hangars(hangars),
        _units(units),
        _sounds(sounds),
        _vibration(vibration) {}

  void PlayIntroAnimation();
  bool IntroAnimationIsFinished() const { return _isIntroFinished; }
  // Of the unit on this battle platform. Throws when the kick would still run when the next one is due.
  engine::Tween KickBossAnimation(int unitIndex, float delayBetweenTicks, float kickFrequency);
  void PlayKick(engine::Tween kick) { _kicks += _tweens.Play(std::move(kick)); }
  void StopKicks();
  void PlayBossDeath(std::function<void()> complete);
  void ResetCamera();

 private:
  engine::Tween Fly(BossFightCamera from, BossFightCamera to);
  engine::Tween Darken(double from, double to);
  engine::Tween Slide(ui::Node& title, double from, double to);
  // Around the place where it is, less and less.
  engine::Tween Shake(double seconds, double strength, std::function<void(engine::Vector2)> set);
  engine::Tween Redden(engine::Color from, engine::Color to, double seconds);
  void ShowTitles(bool isShown);
  void LookFrom(BossFightCamera camera);
  void PutBoss(engine::Vector2 shift);
  void OnHit();

  BossFightView& _view;
  engine::Tweens& _tweens;
  core::Random& _random;
  const BossFightAnimationDatabase& _settings;
  board::IHangarsFieldController& _field;
  board::IHangarVisualService& _hangars;
  BossHangarsAnimationController& _units;
  ui::ISoundsPoolManager& _sounds;
  ui::IVibrationService& _vibration;
  bool _isIntroFinished = false;
  engine::Vector2 _bossShift;   // from where it rests
  engine::PlayingTween _scene;  // the way to the boss, or its end
  engine::Subscriptions _kicks;
};

}  // namespace boss_fight
