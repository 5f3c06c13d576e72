#include "features/gamble/view/WheelRing.h"

namespace gamble {

namespace {

constexpr double FullSpeed = 720;
constexpr double SecondsToFullSpeed = 0.45;
constexpr double ShortestWay = 500;  // of a wheel that runs out
constexpr double PegReach = 7;       // in degrees, from where a peg touches the pointer
constexpr double PointerSwing = 32;
constexpr double PointerReturn = 14;  // how fast it swings back

}  // namespace

WheelRingView::WheelRingView(ui::Node* parent) : UiView(parent) {
  for (int i = 0; i < Segments; ++i) Rewards.Create().SetRotation(i * 360.0 / Segments);
}

void WheelRing::Rotate() {
  _state = EState::Turning;
  _speed = 0;
  _selected.reset();
}

void WheelRing::Select(int segment, double seconds) {
  if (_state != EState::Turning) return;
  _selected = segment;
  _secondsLeft = seconds;
}

void WheelRing::Reset() { _state = EState::Resting; }

void WheelRing::Tick(double seconds) {
  if (_state == EState::Turning) {
    _speed = std::min(FullSpeed, _speed + FullSpeed * seconds / SecondsToFullSpeed);
    _secondsLeft -= seconds;
    TurnTo(_angle + _speed * seconds);
    if (_selected && _speed >= FullSpeed) BeginToStop();
  } else if (_state == EState::Stopping) {
    _secondsLeft = std::max(0.0, _secondsLeft - seconds);
    // Begins at full speed, whatever the way.
    const double softness = FullSpeed * _duration / _way;
    TurnTo(_from + _way * (1 - std::pow(_secondsLeft / _duration, softness)));
    if (_secondsLeft == 0) _state = EState::Resting;
  }
  _pointerAngle *= std::exp(-PointerReturn * seconds);
  if (_pointerAngle < 0.01) _pointerAngle = 0;  // as long as it moves, each frame is drawn
  const double peg = std::fmod(_angle + SegmentAngle / 2 + PegReach, SegmentAngle);
  if (peg < 2 * PegReach) _pointerAngle = std::max(_pointerAngle, PointerSwing * peg / (2 * PegReach));
  _view.Pointer.SetRotation(-_pointerAngle);
}

void WheelRing::BeginToStop() {
  _state = EState::Stopping;
  _duration = std::max(_secondsLeft, 0.1);
  _from = _angle;
  // Not always the middle of the segment, and never a peg.
  const double place = (_random.Value() - 0.5) * (SegmentAngle - 3 * PegReach);
  const double rest = -SegmentAngle * *_selected + place;
  _way = ShortestWay + std::fmod(std::fmod(rest - _from - ShortestWay, 360) + 360, 360);
}

void WheelRing::TurnTo(double angle) {
  // Those that have let go of the pointer.
  const auto pegs = [](double turned) {
    return std::floor((turned + SegmentAngle / 2 - PegReach) / SegmentAngle);
  };
  if (pegs(angle) != pegs(_angle)) {
    _pointerAngle = PointerSwing;
    _sounds.PlaySound("ReelTick");
  }
  _angle = angle;
  _view.Disc.SetRotation(std::fmod(angle, 360));
}

}  // namespace gamble
