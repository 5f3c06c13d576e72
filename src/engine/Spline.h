#pragma once

#include "engine/Vector2.h"

namespace engine {

// A smooth path through points, measured by its length: equal distances are equally long wherever they lie.
// Two points make a straight line. Finding a place takes a binary search.
class Spline {
 public:
  explicit Spline(std::vector<Vector2> points, bool isClosed = false);

  double Length() const { return _distances.back(); }

  // A closed path goes round and round, an open one ends at its ends.
  Vector2 PositionAt(double distance) const;
  // Where the path leads there: a direction of length 1, or of length 0 when the path is a single point.
  Vector2 DirectionAt(double distance) const;

 private:
  // The part between two neighbouring points, as Start + B t + C t² + D t³.
  struct Part {
    Vector2 Start, B, C, D;
    Vector2 PositionAt(double t) const { return Start + (B + (C + D * t) * t) * t; }
    Vector2 SpeedAt(double t) const { return B + (C * 2 + D * (3 * t)) * t; }
  };
  struct Place {
    const Part& Of;
    double T;
  };
  Place Find(double distance) const;

  static constexpr int StepsPerPart = 32;
  std::vector<Part> _parts;
  std::vector<double> _distances;  // from the start to every step's end
  bool _isClosed;
};

}  // namespace engine
