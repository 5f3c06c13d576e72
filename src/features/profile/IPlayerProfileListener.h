#pragma once

#include "features/profile/PlayerProfileContext.h"

namespace profile {

// Everyone bound under this is given the profile when play starts.
class IPlayerProfileListener {
 public:
  virtual ~IPlayerProfileListener() = default;
  virtual void Init(PlayerProfileContext& profile) = 0;
};

}  // namespace profile
