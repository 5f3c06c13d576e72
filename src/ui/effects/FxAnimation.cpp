/*
 * Sends a number of pooled views along splines, all at the same time. Flight takes one view from
 * the pool and makes the tween that moves it and finally gives it back; DOMove and DOMoveWithWave
 * differ in the points and seconds they hand to it. Play adds the callback behind the joined
 * flights and keeps what the running tween returns in _flights.
 */
#include "ui/effects/FxAnimation.h"

#include <numbers>

#include "engine/Spline.h"

namespace ui {

using engine::Tween;
using engine::Vector2;

namespace {

constexpr double Seconds = 0.7;

// Spawns the view when it is called, not when the tween starts, so a call for 10 views takes all
// 10 from the pool at once.
Tween Flight(IFxPool& pool, Node& parent, std::vector<Vector2> points, double seconds) {
  FxView& view = pool.Spawn(parent);
  view.SetScale(1);
  return Tween(
             0.0, 1.0, seconds,
             [&view, path = engine::Spline(std::move(points))](double progress) {
               const double distance = progress * path.Length();
               const Vector2 direction = path.DirectionAt(distance);
               view.SetScreenPosition(path.PositionAt(distance));
               // Turns the view to face its way, from radians to degrees: direction (1, 0) gives
               // 0, (0, 1) gives 90.
               view.SetRotation(std::atan2(direction.Y, direction.X) * 180 / std::numbers::pi);
             },
             engine::EEase::OutQuad)
      .Then([&view] { view.Despawn(); });
}

}  // namespace

void FxAnimation::DOMove(IFxPool& pool, Vector2 startPoint, Vector2 endPoint, Node& parent, int count,
                         std::function<void()> landed) {
  Tween flights;
  for (int i = 0; i < count; ++i) flights.Join(Flight(pool, parent, {startPoint, endPoint}, Seconds));
  Play(std::move(flights), std::move(landed));
}

void FxAnimation::DOMoveWithWave(IFxPool& pool, Vector2 startPoint, Vector2 endPoint, Node& parent, int count,
                                 double waveStrength, double startDispersion, std::function<void()> landed) {
  const Vector2 way = endPoint - startPoint;
  // A random value of 0.75 with a strength of 0.5 gives (1.5 - 1) * 0.5 = 0.25; values below 0.5
  // swing to the other side.
  const auto swing = [&] { return (_random.Value() * 2 - 1) * waveStrength; };
  Tween flights;
  for (int i = 0; i < count; ++i) {
    // The sideways shifts count from the start's X and grow with way.X, except the first, which is
    // in plain units. For a way of (100, 200) and a swing of 0.25, the middle point lies 40 to the
    // side and 100 along Y.
    std::vector<Vector2> points = {startPoint + Vector2{swing() * startDispersion, 0},
                                   startPoint + Vector2{way.X * 0.6 * swing(), way.Y * 0.2},
                                   startPoint + Vector2{way.X * 1.6 * swing(), way.Y * 0.5},
                                   startPoint + Vector2{way.X * 0.8 * swing(), way.Y * 0.85}, endPoint};
    // The random extra spreads the arrivals: 0.3 makes this flight last 1 second instead of 0.7.
    flights.Join(Flight(pool, parent, std::move(points), Seconds + _random.Value()));
  }
  Play(std::move(flights), std::move(landed));
}

void FxAnimation::Play(Tween flights, std::function<void()> landed) {
  if (landed) flights.Then(std::move(landed));
  _flights += _tweens.Play(std::move(flights));
}

}  // namespace ui
