#pragma once

#include "engine/Json.h"

namespace engine {

struct CurveKey {
  double Time = 0;
  double Value = 0;
  // How the curve goes on from here: in a straight line, or softly.
  bool IsLinear = false;

  JSON_FIELDS(Time, Value, IsLinear)
};

// A number that changes over time, drawn through keys in the order of their times. Soft parts never swing
// beyond the keys around them. Before the first key and after the last it stands still.
struct Curve {
  std::vector<CurveKey> Keys;

  JSON_FIELDS(Keys)

  double At(double time) const {
    const auto next = std::upper_bound(Keys.begin(), Keys.end(), time,
                                       [](double moment, const CurveKey& key) { return moment < key.Time; });
    if (next == Keys.begin()) return Keys.empty() ? 0 : Keys.front().Value;
    if (next == Keys.end()) return Keys.back().Value;
    const size_t i = next - Keys.begin() - 1;
    const CurveKey& a = Keys[i];
    const CurveKey& b = Keys[i + 1];
    const double length = b.Time - a.Time;
    const double t = (time - a.Time) / length;
    if (a.IsLinear) return a.Value + (b.Value - a.Value) * t;
    const double left = 1 - t;
    return a.Value * left * left * (1 + 2 * t) + b.Value * t * t * (3 - 2 * t) +
           length * t * left * (Slope(i) * left - Slope(i + 1) * t);
  }

 private:
  // Level at the ends and where the curve turns, in between the harmonic mean of both sides.
  double Slope(size_t i) const {
    if (i == 0 || i + 1 == Keys.size()) return 0;
    const double before = (Keys[i].Value - Keys[i - 1].Value) / (Keys[i].Time - Keys[i - 1].Time);
    const double after = (Keys[i + 1].Value - Keys[i].Value) / (Keys[i + 1].Time - Keys[i].Time);
    return before * after > 0 ? 2 / (1 / before + 1 / after) : 0;
  }
};

}  // namespace engine
