/*
 * Turns points into cubic parts and a table of distances, which Find uses to change a distance
 * into a part and a place T within it. PositionAt and DirectionAt then evaluate that part. The
 * table adds up straight chords, 32 for each part, so lengths are close approximations.
 */
#include "engine/Spline.h"

namespace engine {

Spline::Spline(std::vector<Vector2> points, bool isClosed) : _isClosed(isClosed) {
  if (points.empty()) throw std::invalid_argument("[Spline] A path needs at least one point");
  // Points that lie on each other would make a part without length.
  points.erase(std::unique(points.begin(), points.end()), points.end());
  // A closed path may repeat its first point at the end; the step back to it is added anyway.
  if (isClosed && points.size() > 1 && points.front() == points.back()) points.pop_back();
  const auto count = static_cast<int>(points.size());

  // An open path goes on beyond its ends the way it came.
  const auto at = [&](int i) {
    if (isClosed) return points[(i + count) % count];
    // Mirrors the neighbour: for points 0 and 10 the one before is -10. A single point mirrors
    // itself.
    if (i < 0) return points[0] * 2 - points[std::min(1, count - 1)];
    if (i >= count) return points[count - 1] * 2 - points[std::max(count - 2, 0)];
    return points[i];
  };
  // A single point still gets one part, of length 0, so Find has something to return.
  const int parts = isClosed ? count : std::max(count - 1, 1);
  _distances.push_back(0);
  for (int i = 0; i < parts; ++i) {
    const Vector2 a = at(i - 1), b = at(i), c = at(i + 1), d = at(i + 2);
    const Part& part = _parts.emplace_back(
        Part{b, (c - a) * 0.5, a - b * 2.5 + c * 2 - d * 0.5, (b - c) * 1.5 + (d - a) * 0.5});
    Vector2 last = b;
    for (int step = 1; step <= StepsPerPart; ++step) {
      const Vector2 next = part.PositionAt(static_cast<double>(step) / StepsPerPart);
      _distances.push_back(_distances.back() + (next - last).Length());
      last = next;
    }
  }
}

Spline::Place Spline::Find(double distance) const {
  // On a closed path of length 100, -30 becomes 70 and 250 becomes 50.
  if (_isClosed && Length() > 0) distance -= std::floor(distance / Length()) * Length();
  distance = std::clamp(distance, 0.0, Length());
  // Leaving out both ends of the table keeps next[-1] and next[0] valid, even at distance 0 or the
  // full length.
  const auto next = std::upper_bound(_distances.begin() + 1, _distances.end() - 1, distance);
  const auto step = static_cast<int>(next - _distances.begin() - 1);
  const double length = next[0] - next[-1];
  const double share = length > 0 ? (distance - next[-1]) / length : 0;
  // Step 40 with a share of 0.5 is part 1 at T = 8.5 / 32, about 0.27.
  return {_parts[step / StepsPerPart], (step % StepsPerPart + share) / StepsPerPart};
}

Vector2 Spline::PositionAt(double distance) const {
  const Place place = Find(distance);
  return place.Of.PositionAt(place.T);
}

Vector2 Spline::DirectionAt(double distance) const {
  const Place place = Find(distance);
  const Vector2 speed = place.Of.SpeedAt(place.T);
  const double length = speed.Length();
  return length > 0 ? speed * (1 / length) : Vector2();
}

}  // namespace engine
