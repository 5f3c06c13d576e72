#pragma once

#include <string>

namespace lootboxes {

// The purchases and openings that the server hasn't answered yet.
class ILootboxRequests {
 public:
  virtual ~ILootboxRequests() = default;
  virtual void OnSent(const std::string& request) = 0;
  // Also while one is still to be sent.
  virtual bool IsWaiting() const = 0;
};

}  // namespace lootboxes
