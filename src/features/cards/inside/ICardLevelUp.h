#pragma once

#include <string>

namespace cards {

// The one level-up that can be under way, for those who carry it out.
class ICardLevelUp {
 public:
  virtual ~ICardLevelUp() = default;
  virtual void OnSent(const std::string& request) = 0;
  // It was given up before it was sent.
  virtual void Cancel() = 0;
};

}  // namespace cards
