#pragma once

namespace engine {

// A point or a direction; on the screen x runs right and y runs down.
struct Vector2 {
  double X = 0;
  double Y = 0;

  bool operator==(const Vector2&) const = default;
  friend Vector2 operator+(Vector2 a, Vector2 b) { return {a.X + b.X, a.Y + b.Y}; }
  friend Vector2 operator-(Vector2 a, Vector2 b) { return {a.X - b.X, a.Y - b.Y}; }
  friend Vector2 operator*(Vector2 a, double factor) { return {a.X * factor, a.Y * factor}; }
  double Length() const { return std::hypot(X, Y); }
};

}  // namespace engine
