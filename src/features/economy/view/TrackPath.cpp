/*
 * Turns an SVG path string into a spline. Each command adds points to one list and continues from
 * the last point in it, so a path has to begin with M. Lines are treated as curves, which lets
 * both share the same sampling.
 */
#include "features/economy/view/TrackPath.h"

#include <sstream>

namespace economy {

using engine::Vector2;

engine::Spline ReadTrackPath(const std::string& svgPath) {
  // Equal steps, or the smooth path through the points would swing at the joints.
  constexpr double Step = 20;
  std::vector<Vector2> points;
  std::istringstream path(svgPath);
  const auto read = [&path] {
    Vector2 point;
    if (!(path >> point.X >> point.Y)) throw std::invalid_argument("[TrackPath] A point is missing");
    return point;
  };
  const auto curve = [&points](Vector2 b, Vector2 c, Vector2 d) {
    const Vector2 a = points.back();
    // The mean of the control polygon and the chord estimates the curve's length. For a straight
    // 100 both are 100, which gives 5 steps of 20.
    const double length = ((b - a).Length() + (c - b).Length() + (d - c).Length() + (d - a).Length()) / 2;
    const int steps = std::max(1, static_cast<int>(std::lround(length / Step)));
    // Starts at 1 because the starting point is already in the list; the last step has t = 1 and
    // lands on the end point.
    for (int i = 1; i <= steps; ++i) {
      const double t = static_cast<double>(i) / steps, u = 1 - t;
      points.push_back(a * (u * u * u) + b * (3 * u * u * t) + c * (3 * u * t * t) + d * (t * t * t));
    }
  };
  const auto line = [&](Vector2 end) {
    // Control points at the thirds make t run evenly along the line.
    const Vector2 third = (end - points.back()) * (1.0 / 3);
    curve(points.back() + third, end - third, end);
  };
  for (char command; path >> command;) {
    if (command == 'M' && points.empty()) {
      points.push_back(read());
    } else if (command == 'L') {
      line(read());
    } else if (command == 'C') {
      // Read before the call, as C++ does not fix the order in which arguments are evaluated.
      const Vector2 b = read(), c = read();
      curve(b, c, read());
    } else if (command == 'Z') {
      line(points.front());
    } else {
      throw std::invalid_argument(std::string("[TrackPath] Unknown command ") + command);
    }
  }
  return engine::Spline(std::move(points), true);
}

}  // namespace economy
