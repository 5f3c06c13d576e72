#pragma once

#include <cstdint>

namespace core {

// Remembers when the player last left, by the server's clock.
class ITimeService {
 public:
  virtual ~ITimeService() = default;
  virtual void SaveTime() = 0;
  // In milliseconds since 1970; -1 when there is none.
  virtual std::int64_t LoadTime() const = 0;
};

}  // namespace core
