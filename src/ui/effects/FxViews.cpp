#include "ui/effects/FxViews.h"

namespace ui {

CoinsGainFxView::CoinsGainFxView(Node* parent, engine::Tweens& tweens)
    : FxView(parent),
      _animation(
          tweens,
          {{.Name = "Idle"}, {.Name = "CoinsGain", .Seconds = 1}, {.Name = "CritCoinsGain", .Seconds = 1}}) {
  _drawing = _animation.OnChanged([this] { Draw(); });
}

void CoinsGainFxView::Draw() {
  const double progress = _animation.Progress();
  const double size = _animation.State() == "CritCoinsGain" ? 1.5 : 1;
  _rise.SetPosition({0, -56 * progress});
  _rise.SetScale(size * std::min(1.0, 0.5 + progress * 4));
  _rise.SetOpacity(std::min(1.0, (1 - progress) * 3));
}

}  // namespace ui
