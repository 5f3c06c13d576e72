#pragma once

#include "core/Random.h"
#include "engine/Tweens.h"
#include "ui/effects/FxPool.h"

namespace ui {

// Lets views of a pool fly from one point of the screen to another, below a parent that decides what they
// cover. `landed` is called when the last one has arrived.
class FxAnimation {
 public:
  FxAnimation(engine::Tweens& tweens, core::Random& random) : _tweens(tweens), _random(random) {}

  void DOMove(IFxPool& pool, engine::Vector2 startPoint, engine::Vector2 endPoint, Node& parent, int count,
              std::function<void()> landed = nullptr);
  // A swarm: each on a way of its own, which swings by up to `waveStrength` times the distance to the side.
  void DOMoveWithWave(IFxPool& pool, engine::Vector2 startPoint, engine::Vector2 endPoint, Node& parent,
                      int count, double waveStrength, double startDispersion,
                      std::function<void()> landed = nullptr);

 private:
  void Play(engine::Tween flights, std::function<void()> landed);

  engine::Tweens& _tweens;
  core::Random& _random;
  engine::Subscriptions _flights;
};

}  // namespace ui
