#pragma once

#include <QPointF>

#include "engine/ui/Elements.h"

namespace ui {

// A picture that goes on without end in every direction, for what drifts by.
class RepeatingImage : public ui::Image {
  Q_OBJECT
  QML_NAMED_ELEMENT(RepeatingImageElement)
  QML_UNCREATABLE("made by the game")
  Q_PROPERTY(QPointF shift READ Shift NOTIFY offsetChanged FINAL)

 public:
  using Image::Image;
  // Where in the picture the upper left corner is. One picture further it looks the same.
  void SetOffset(engine::Vector2 offset);
  engine::Vector2 Offset() const { return _offset; }

  // What is left of the offset without whole pictures: 0 to 1.
  QPointF Shift() const;
  Q_SIGNAL void offsetChanged();

 private:
  engine::Vector2 _offset;
};

}  // namespace ui
