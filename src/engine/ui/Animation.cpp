/*
 * Passes an animator's changes on to QML: progress is signalled at each one, the state first when
 * it differs from the last shown.
 */
#include "engine/ui/Animation.h"

namespace ui {

Animation::Animation(Node* parent, const char* name, engine::Tweens& tweens,
                     std::vector<Animator::Clip> clips)
    : Element(parent, name), _animator(tweens, std::move(clips)) {
  _drawing = _animator.OnChanged([this] {
    if (_shown != _animator.State()) {
      _shown = _animator.State();
      Q_EMIT stateChanged();
    }
    Q_EMIT progressChanged();
  });
}

}  // namespace ui
