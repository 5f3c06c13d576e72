#pragma once

#include <functional>

#include "core/Uid.h"
#include "engine/Color.h"
#include "engine/Tweens.h"

namespace board {

class IHangarVisualService {
 public:
  virtual ~IHangarVisualService() = default;
  // Shows how the hangar's box opens, then calls back.
  virtual void UseBox(core::Uid hangarUid, std::function<void()> callback) = 0;
  // Colours all platforms of the boss fight with what stands on them, when it is played.
  virtual engine::Tween FadeBossFightHangars(engine::Color color, double seconds) = 0;
};

}  // namespace board
