#pragma once

#include <functional>

#include "engine/Subscription.h"

namespace board {

// Stands behind the last hangar of the board while there is an offer of one more.
class IHangarOfferButton {
 public:
  virtual ~IHangarOfferButton() = default;
  virtual engine::Subscription ListenOfferButton(std::function<void()> action) = 0;
  virtual void SetActiveButton(bool isActive) = 0;
};

}  // namespace board
