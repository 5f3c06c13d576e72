/*
 * Places prints along an island's path, either all at once or over time. Both ways share Begin,
 * which sets the island and the spacing, and Step, which adds a print when the last one is far
 * enough behind.
 */
#include "features/profile/view/DrawingPathAnimation.h"

#include <numbers>

namespace profile {

void DrawingPathAnimation::DrawPath(LevelLocationItemView& island, double pathSpace) {
  Begin(island, pathSpace);
  constexpr int Steps = 100;
  // On a straight path 1000 long with a spacing of 25, the steps are 10 apart, so prints fall at
  // 30, 60 and 90.
  for (int i = 1; i <= Steps; ++i) Step(static_cast<double>(i) / Steps);
}

void DrawingPathAnimation::PlayDrawPathAnimation(LevelLocationItemView& island, double animationTime,
                                                 double pathSpace, std::function<void()> endCallback) {
  Begin(island, pathSpace);
  _drawing =
      _tweens.Play(engine::Tween(
                       0.0, 1.0, animationTime, [this](double way) { Step(way); }, engine::EEase::Linear)
                       .Then(std::move(endCallback)));
}

void DrawingPathAnimation::Begin(LevelLocationItemView& island, double pathSpace) {
  // Ended before the fields change, because a running tween steps through the same island and
  // spacing.
  _drawing.End();
  _island = &island;
  _distance = pathSpace;
  _previousPoint = island.Path->PositionAt(0);
}

void DrawingPathAnimation::Step(double way) {
  const double distance = way * _island->Path->Length();
  const engine::Vector2 place = _island->Path->PositionAt(distance);
  if ((place - _previousPoint).Length() <= _distance) return;
  const engine::Vector2 direction = _island->Path->DirectionAt(distance);
  HatchView& hatch = _island->Hatches.Create();
  hatch.SetPosition(place);
  // A direction of (0, -1) gives 0 degrees and (1, 0) gives 90.
  hatch.SetRotation(std::atan2(direction.X, -direction.Y) * 180 / std::numbers::pi);
  constexpr double Aside = 20;
  hatch.Image.SetPosition({_stepShift * Aside, 0});
  _previousPoint = place;
  _stepShift = -_stepShift;
}

}  // namespace profile
