#pragma once

#include "core/Random.h"
#include "ui/UiCollections.h"
#include "ui/sound/ISoundsPoolManager.h"

namespace gamble {

class SpinSegmentView : public ui::UiView {
 public:
  using UiView::UiView;
  ui::Image Sprite{this, "sprite"};
  ui::Text Text{this, "text"};
};

class WheelRingView : public ui::UiView {
 public:
  explicit WheelRingView(ui::Node* parent);
  static constexpr int Segments = 8;

  ui::Object Disc{this, "disc"};
  ui::UiListCollection<SpinSegmentView> Rewards{this, "rewards"};  // clockwise, the first one is at the top
  ui::Object Pointer{this, "pointer"};
};

// Turns a ring as a heavy wheel turns: it takes a moment to get going, its pegs push the pointer aside, and
// in the end it only just makes it past the last ones.
class WheelRing {
 public:
  WheelRing(WheelRingView& view, core::Random& random, ui::ISoundsPoolManager& sounds)
      : _view(view), _random(random), _sounds(sounds) {}

  // Until Select or Reset.
  void Rotate();
  // Comes to rest on this segment, counted from 0, after so many seconds.
  void Select(int segment, double seconds);
  void Reset();
  bool IsTurning() const { return _state != EState::Resting; }
  void Tick(double seconds);

 private:
  enum class EState { Resting, Turning, Stopping };
  static constexpr double SegmentAngle = 360.0 / WheelRingView::Segments;

  void BeginToStop();
  void TurnTo(double angle);

  WheelRingView& _view;
  core::Random& _random;
  ui::ISoundsPoolManager& _sounds;
  EState _state = EState::Resting;
  double _angle = 0;  // in degrees, clockwise
  double _speed = 0;  // degrees a second
  double _pointerAngle = 0;
  std::optional<int> _selected;
  double _secondsLeft = 0;
  // The way to its place of rest.
  double _from = 0;
  double _way = 0;
  double _duration = 0;
};

}  // namespace gamble
