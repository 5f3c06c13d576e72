#pragma once

#include <functional>

#include "core/Uid.h"
#include "engine/Color.h"
#include "engine/Tweens.h"
#include "engine/Vector2.h"

namespace board {

class IHangarVisualService {
 public:
  virtual ~IHangarVisualService() = default;
  // Shows how the hangar's box opens, then calls back.
  virtual void UseBox(core::Uid hangarUid, std::function<void()> callback) = 0;
  // Colours all platforms of the boss fight with what stands on them, when it is played.
  virtual engine::Tween FadeBossFightHangars(engine::Color color, double seconds) = 0;
  // Moves them as if one looked from nearby at a place that lies so far from the middle of the screen. They
  // stand where they belong with {} and 1.
  virtual void LookAtBossFightHangars(engine::Vector2 shift, double zoom) = 0;
  // Some of the units that wait there are glad, different ones each time.
  virtual void CheerInBossFight() = 0;
};

}  // namespace board
