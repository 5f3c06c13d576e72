#pragma once

#include "engine/Subscription.h"

namespace engine {

// Runs a scope's tweens; they end with it.
class Tweens {
 public:
  void Run(double deltaTime) { (void)deltaTime; }
};

}  // namespace engine
