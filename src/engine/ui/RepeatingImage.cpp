/*
 * Tells templates of a new offset only when it differs.
 */
#include "engine/ui/RepeatingImage.h"

namespace ui {

void RepeatingImage::SetOffset(engine::Vector2 offset) {
  if (_offset == offset) return;
  _offset = offset;
  Q_EMIT offsetChanged();
}

}  // namespace ui
