/*
 * Draws the coins view from its animator alone: whenever that reports a change, Draw derives
 * place, size and opacity from the progress.
 */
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
  const double size = _animation.State() == "CritCoinsGain" ? 1.2 : 1;
  // Low enough to leave the board's lowest row free.
  _rise.SetPosition({0, 13 - 50 * progress});
  // Starts at half size and is full from a progress of 0.125 on.
  _rise.SetScale(size * std::min(1.0, 0.5 + progress * 4));
  // Fades from about 0.47 and is gone at 0.8; at 0.6 the opacity is 0.6.
  _rise.SetOpacity(std::clamp((0.8 - progress) * 3, 0.0, 1.0));
}

}  // namespace ui
