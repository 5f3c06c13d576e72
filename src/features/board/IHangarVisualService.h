#pragma once

#include <functional>

#include "core/Uid.h"

namespace board {

class IHangarVisualService {
 public:
  virtual ~IHangarVisualService() = default;
  // Shows how the hangar's box opens, then calls back.
  virtual void UseBox(core::Uid hangarUid, std::function<void()> callback) = 0;
};

}  // namespace board
