/*
 * Samples curves by time and splines by distance and compares the results with values that can be
 * worked out by hand. Both hold their end values outside their range, except for a closed spline,
 * which goes round again.
 */
#include "engine/Curve.h"

#include <gtest/gtest.h>

#include "engine/Spline.h"

namespace {

using engine::Curve;
using engine::Spline;
using engine::Vector2;

void ExpectNear(Vector2 actual, Vector2 expected, double tolerance) {
  EXPECT_NEAR(actual.X, expected.X, tolerance);
  EXPECT_NEAR(actual.Y, expected.Y, tolerance);
}

TEST(CurveTest, RunsThroughItsKeysAndNeverBeyondThem) {
  Curve curve;
  engine::json::Read(R"({"Keys":[{"Time":0,"Value":0},{"Time":1,"Value":1},{"Time":1.5,"Value":4},
                                 {"Time":3,"Value":2,"IsLinear":true},{"Time":4,"Value":0}]})",
                     curve);
  for (const auto& key : curve.Keys) EXPECT_DOUBLE_EQ(curve.At(key.Time), key.Value);
  EXPECT_DOUBLE_EQ(curve.At(-5), 0);
  EXPECT_DOUBLE_EQ(curve.At(5), 0);
  // The key at 3 is linear, which applies to the stretch after it: a quarter of the way from 2 to
  // 0 is 1.5.
  EXPECT_DOUBLE_EQ(curve.At(3.25), 1.5);
  // Between rising keys the curve must not swing back or overshoot, although the pace changes
  // sharply at time 1.
  for (double time = 0; time < 1.5; time += 0.01) EXPECT_LE(curve.At(time), curve.At(time + 0.01));
  // No corner at a soft key.
  EXPECT_NEAR((curve.At(1) - curve.At(1 - 1e-6)) / 1e-6, (curve.At(1 + 1e-6) - curve.At(1)) / 1e-6, 1e-3);
  // Without keys the value is 0.
  EXPECT_DOUBLE_EQ(Curve().At(1), 0);
}

TEST(CurveTest, JumpsBetweenTwoKeysOfOneTime) {
  const Curve curve{{{0, 0}, {1, 1}, {1, 5}, {2, 6}}};
  EXPECT_NEAR(curve.At(1 - 1e-9), 1, 1e-6);
  // At the shared time the later key counts; just before it the curve still arrives at 1.
  EXPECT_DOUBLE_EQ(curve.At(1), 5);
  EXPECT_GT(curve.At(1.5), 5);
}

TEST(SplineTest, TwoPointsMakeAStraightLine) {
  const Spline line({{0, 0}, {30, 40}});
  EXPECT_NEAR(line.Length(), 50, 1e-9);
  // 10 of 50 is a fifth of the way, so (6, 8).
  ExpectNear(line.PositionAt(10), {6, 8}, 1e-9);
  ExpectNear(line.DirectionAt(10), {0.6, 0.8}, 1e-9);
  ExpectNear(line.PositionAt(-1), {0, 0}, 1e-9);
  ExpectNear(line.PositionAt(51), {30, 40}, 1e-9);
}

TEST(SplineTest, AClosedPathGoesRoundAtAnEvenPace) {
  std::vector<Vector2> circle;
  // Twelve points, 30 degrees apart, on a circle of radius 100. The curve between them only comes
  // close to the circle, hence the wide tolerances below.
  for (int i = 0; i < 12; ++i) circle.push_back({100 * std::cos(i * M_PI / 6), 100 * std::sin(i * M_PI / 6)});
  const Spline path(circle, true);
  EXPECT_NEAR(path.Length(), 200 * M_PI, 1);
  for (int i = 0; i < 100; ++i) {
    const double angle = i * 2 * M_PI / 100;
    // Three whole rounds are added, which must lead to the same place.
    ExpectNear(path.PositionAt(path.Length() * (i / 100.0 + 3)),
               {100 * std::cos(angle), 100 * std::sin(angle)}, 0.5);
    ExpectNear(path.DirectionAt(path.Length() * i / 100.0), {-std::sin(angle), std::cos(angle)}, 0.02);
  }
}

TEST(SplineTest, StandsStillWhereThereIsNoWay) {
  const Spline point({{3, 4}, {3, 4}});
  EXPECT_EQ(point.Length(), 0);
  ExpectNear(point.PositionAt(1), {3, 4}, 0);
  // Equal points give no direction, and dividing by their distance of zero must not spoil the
  // result.
  ExpectNear(point.DirectionAt(1), {0, 0}, 0);
  EXPECT_THROW(Spline({}), std::invalid_argument);
}

}  // namespace
