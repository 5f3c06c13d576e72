#pragma once

#include <string>

namespace account {

// The link that the game was installed through.
class IDynamicLinkWrapper {
 public:
  virtual ~IDynamicLinkWrapper() = default;
  // Of the player whose link it was; "" when it was nobody's.
  virtual std::string GetUserId() const = 0;
};

}  // namespace account
