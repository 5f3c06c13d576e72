#pragma once

#include "features/profile/view/LevelLocationsView.h"

namespace profile {

// Leaves paw prints on the path to an island.
class DrawingPathAnimation {
 public:
  explicit DrawingPathAnimation(engine::Tweens& tweens) : _tweens(tweens) {}

  void DrawPath(LevelLocationItemView& island, double pathSpace);
  void PlayDrawPathAnimation(LevelLocationItemView& island, double animationTime, double pathSpace,
                             std::function<void()> endCallback);

 private:
  void Begin(LevelLocationItemView& island, double pathSpace);
  // `way` runs from 0 to 1.
  void Step(double way);

  engine::Tweens& _tweens;
  LevelLocationItemView* _island = nullptr;
  double _distance = 0;
  engine::Vector2 _previousPoint;
  int _stepShift = 1;  // left and right in turn, from one path to the next too
  engine::PlayingTween _drawing;
};

}  // namespace profile
