/*
 * Animates the boss, the view of it and the attacks on it with tweens built from small steps. The
 * intro and the death share one slot, _scene, so starting either ends the other, while kicks run
 * side by side in _kicks. The camera is moved only by LookFrom and the boss only by PutBoss, which
 * also remembers the shift for the next kick to check.
 */
#include "features/boss_fight/view/BossFightAnimationController.h"

#include <numbers>
#include <sstream>

namespace boss_fight {

using engine::EEase;
using engine::Tween;
using engine::Vector2;

namespace {

constexpr engine::Color White{255, 255, 255};
constexpr engine::Color Red{255, 102, 102};  // a full red would leave nothing of its face

}  // namespace

BossFightCamera Interpolate(const BossFightCamera& from, const BossFightCamera& to, double progress) {
  return {engine::Interpolate(from.Place, to.Place, progress),
          engine::Interpolate(from.Distance, to.Distance, progress)};
}

void BossFightAnimationController::PlayIntroAnimation() {
  // Back to false for each fight, so the clock and the kicks wait until the last step below.
  _isIntroFinished = false;
  ResetCamera();
  // A beaten boss is left tilted by PlayBossDeath, and ResetCamera does not straighten it.
  _view.BossImage.SetRotation(0);
  const double move = _settings.MoveCameraDuration;
  const double side = _settings.DeltaBossTextShift;
  const BossFightCamera boss{_view.DefaultBossPosition.ScreenPosition() - _view.ScreenPosition() +
                                 Vector2{0, static_cast<double>(_settings.DeltaCameraScaleY)},
                             static_cast<double>(_settings.ScaleCameraPosZ)};
  const auto fadeHint = [this](double from, double to) {
    return Tween(from, to, _settings.MergeToWinTextFadingDuration,
                 [this](double alpha) { _view.MergeToWinText.SetOpacity(alpha); });
  };
  _view.MergeToWinText.SetOpacity(0);
  ShowTitles(true);

  // Append starts after the steps before it, Join runs beside the last appended one. The titles
  // cross from opposite sides: with a shift of 800, one goes -800, 0, 800 and the other 800, 0,
  // -800.
  _scene = _tweens.Play(Tween()
                            .Append(Fly({}, boss))
                            .Join(Darken(0, _settings.BackgroundBlackout))
                            .Join(_hangars.FadeBossFightHangars(_settings.HangarFadeColor, move))
                            .Join(Slide(_view.BossText, -side, 0))
                            .Join(Slide(_view.BossNameText, side, 0))
                            .Append(Shake(_settings.ShakeDuration, _settings.ShakeStrength,
                                          [this, boss](Vector2 shift) {
                                            LookFrom({boss.Place + shift, boss.Distance});
                                          }))
                            .Wait(_settings.DelayBetweenCameraApproachAndDistance)
                            .Append(Fly(boss, {}))
                            .Join(Darken(_settings.BackgroundBlackout, _settings.DarkBackgroundFadeDepth))
                            .Join(_hangars.FadeBossFightHangars(_settings.HangarDefaultColor, move))
                            .Join(Slide(_view.BossText, 0, side))
                            .Join(Slide(_view.BossNameText, 0, -side))
                            .Then([this] { ShowTitles(false); })
                            .Append(fadeHint(0, 1))
                            .Then([this] { LookFrom({}); })
                            .Wait(_settings.MergeToWinTextInterval)
                            .Append(fadeHint(1, 0))
                            .Then([this] { _isIntroFinished = true; }));
}

Tween BossFightAnimationController::Fly(BossFightCamera from, BossFightCamera to) {
  return {from, to, _settings.MoveCameraDuration, [this](const BossFightCamera& now) { LookFrom(now); },
          EEase::InOutQuart};
}

Tween BossFightAnimationController::Darken(double from, double to) {
  return {from, to, _settings.MoveCameraDuration,
          [this](double alpha) { _view.DarkBackground.SetOpacity(alpha); }};
}

Tween BossFightAnimationController::Slide(ui::Node& title, double from, double to) {
  return {from, to, _settings.MoveCameraDuration, [&title](double x) { title.SetPosition({x, 0}); }};
}

// The places are drawn once, when the tween is built: the middle, nine ever nearer ones and the
// middle again, so a shake ends where it began.
Tween BossFightAnimationController::Shake(double seconds, double strength, std::function<void(Vector2)> set) {
  constexpr int Vibrato = 10;
  std::vector<Vector2> places{{}};
  for (int i = 1; i < Vibrato; ++i) {
    // To and fro, never twice in the same direction.
    const double angle = std::numbers::pi * (i + _random.Value() / 2);
    // Fades evenly: a strength of 20 gives 18 at the first place, 10 at the fifth and 2 at the
    // ninth.
    const double reach = strength * (Vibrato - i) / Vibrato;
    places.push_back({reach * std::cos(angle), reach * std::sin(angle)});
  }
  places.push_back({});
  return {0.0, static_cast<double>(Vibrato), seconds,
          [places = std::move(places), set = std::move(set)](double way) {
            // At the very end way is 10, which would read past the last place; held at 9, it gives
            // that last place with a progress of 1.
            const auto i = std::min<size_t>(static_cast<size_t>(way), Vibrato - 1);
            set(engine::Interpolate(places[i], places[i + 1], way - static_cast<double>(i)));
          },
          EEase::Linear};
}

// Only builds the kick; PlayKick runs it. The factor stretches all durations alike, so a jump of
// 0.5 seconds takes 0.4 with a factor of 0.8.
Tween BossFightAnimationController::KickBossAnimation(int unitIndex, float delayBetweenTicks,
                                                      float kickFrequency) {
  // Must come first: the _units tweens below are not told which unit to move.
  _field.SetCurrentBossFightUnit(unitIndex);
  const double k = kickFrequency;
  const double jump = _settings.UnitJumpingDuration * k;
  const double redding = _settings.BossReddingDuration * k;
  // One that is shaken already goes back to its place: the kicks of several platforms overlap.
  Tween flinch = _bossShift == Vector2()
                     ? Shake(_settings.BossShakingDuration * k, _settings.BossShakingStrength,
                             [this](Vector2 shift) { PutBoss(shift); })
                     : Tween().Then([this] { PutBoss({}); });
  // Each stage lasts as long as its longest part, so the boss reddens, flinches and is hit only
  // once both the fireball's flight and the jump back are over.
  Tween kick =
      Tween()
          .Append(_units.JumpUnit(_settings.UnitJumpHeight, jump))
          .Join(_units.FireballAppear(_settings.FireballSize, _settings.FireballAppearingDuration * k))
          .Append(_units.ThrowFireball(_view.DefaultBossPosition.ScreenPosition(),
                                       _settings.FireballFlyingDuration * k))
          .Join(_units.ResetUnitPos(_settings.UnitJumpHeight, jump))
          .Append(Redden(White, Red, redding))
          .Join(std::move(flinch))
          .Join(Tween().Then([this] { OnHit(); }))
          .Append(Redden(Red, White, redding))
          .Join(_units.FireballDisappear(_settings.FireballDisappearingDuration * k));
  // With 2 seconds between ticks and a factor of 0.5 the kick may last 1 second. The margin lets a
  // kick that fills its time exactly pass in spite of rounding.
  constexpr double Rounding = 1e-6;
  if (kick.Seconds() > delayBetweenTicks * k + Rounding) {
    std::ostringstream text;
    text << "[BossFightAnimationController] Unit hit duration cannot exceed " << delayBetweenTicks
         << " seconds";
    throw std::runtime_error(text.str());
  }
  return kick;
}

void BossFightAnimationController::OnHit() {
  _view.Hit.Burst();
  _sounds.PlayRandomSound({"BossTakingDamageSound1", "BossTakingDamageSound2"});
  _vibration.StartVibration(ui::EVibrationType::Short);
  _hangars.CheerInBossFight();
}

Tween BossFightAnimationController::Redden(engine::Color from, engine::Color to, double seconds) {
  return {from, to, seconds, [this](engine::Color now) {
            // In a few steps: each colour is a picture of its own.
            constexpr int Step = 51;
            // Steps of 51 leave four shades, 255, 204, 153 and 102, so 180 becomes 153. White and
            // Red both fall on a step and have equal green and blue, so one value serves for both.
            now.G = static_cast<std::uint8_t>(now.G / Step * Step);
            now.B = now.G;
            _view.BossImage.SetColor(now);
          }};
}

// Kicks cut short never reach their closing steps, so particles, colour and place are put back by
// hand.
void BossFightAnimationController::StopKicks() {
  _kicks.Clear();
  _units.DisableAllAttackParticles();
  _view.BossImage.SetColor(White);
  PutBoss({});
}

// Shakes, rises, then falls while tilting to 40 degrees. Up is negative, hence the minus: a height
// of 100 lifts the boss to -100. It stays down until ResetCamera, and complete runs after the
// fall.
void BossFightAnimationController::PlayBossDeath(std::function<void()> complete) {
  const auto put = [this](double y) { PutBoss({0, y}); };
  const double height = -_settings.BossDeathFallHeight;
  ResetCamera();
  OnHit();
  _scene =
      _tweens.Play(Tween()
                       .Append(Shake(_settings.BossDeathInterval, _settings.BossShakingStrength,
                                     [this](Vector2 shift) { PutBoss(shift); }))
                       .Join(Redden(White, Red, _settings.BossDeathInterval))
                       .Append(Tween(0.0, height, _settings.BossDeathRiseDuration, put, EEase::OutCubic))
                       .Join(Redden(Red, White, _settings.BossDeathRiseDuration))
                       .Append(Tween(height, _settings.BossDeathFallDepth, _settings.BossDeathFallDuration,
                                     put, EEase::InQuart))
                       .Join({0.0, 40.0, _settings.BossDeathFallDuration,
                              [this](double angle) { _view.BossImage.SetRotation(angle); }, EEase::InQuart})
                       .Then(std::move(complete)));
}

void BossFightAnimationController::ResetCamera() {
  // Ended first, or a running scene would move camera and boss again on its next step.
  _scene.End();
  LookFrom({});
  PutBoss({});
}

void BossFightAnimationController::ShowTitles(bool isShown) {
  _view.BossText.SetActive(isShown);
  _view.BossNameText.SetActive(isShown);
}

void BossFightAnimationController::LookFrom(BossFightCamera camera) {
  // Half the distance doubles the size: 433 gives 2, and Far itself gives 1. The distance must
  // therefore not be 0.
  const double zoom = BossFightCamera::Far / camera.Distance;
  _view.Camera.SetPosition(camera.Place);
  _view.Camera.SetScale(zoom);
  _hangars.LookAtBossFightHangars(camera.Place, zoom);
}

void BossFightAnimationController::PutBoss(Vector2 shift) {
  _bossShift = shift;
  _view.BossImage.SetPosition(shift);
}

}  // namespace boss_fight
