#include "engine/ui/RepeatingImage.h"

namespace ui {

void RepeatingImage::SetOffset(engine::Vector2 offset) {
  if (_offset == offset) return;
  _offset = offset;
  Q_EMIT offsetChanged();
}

QPointF RepeatingImage::Shift() const {
  return {_offset.X - std::floor(_offset.X), _offset.Y - std::floor(_offset.Y)};
}

}  // namespace ui
