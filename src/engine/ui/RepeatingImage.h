#pragma once

#include "engine/ui/Elements.h"

namespace ui {

// A picture that goes on without end in every direction, for what drifts by.
class RepeatingImage : public ui::Image {
  Q_OBJECT
  QML_NAMED_ELEMENT(RepeatingImageElement)
  QML_UNCREATABLE("made by the game")
  // Two numbers, since templates leave a point behind as garbage in every frame.
  Q_PROPERTY(double shiftX READ ShiftX NOTIFY offsetChanged FINAL)
  Q_PROPERTY(double shiftY READ ShiftY NOTIFY offsetChanged FINAL)

 public:
  using Image::Image;
  // Where in the picture the upper left corner is. One picture further it looks the same.
  void SetOffset(engine::Vector2 offset);
  engine::Vector2 Offset() const { return _offset; }

  // What is left of the offset without whole pictures: 0 to 1.
  double ShiftX() const { return _offset.X - std::floor(_offset.X); }
  double ShiftY() const { return _offset.Y - std::floor(_offset.Y); }
  Q_SIGNAL void offsetChanged();

 private:
  engine::Vector2 _offset;
};

}  // namespace ui
