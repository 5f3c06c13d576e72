#pragma once

#include <cstdint>

namespace core {

// Remembers until when the player's progress is known, by the server's clock. After that he was away.
class ITimeService {
 public:
  virtual ~ITimeService() = default;
  // Takes effect with the next write of the data, so that it belongs to the progress that is saved with it.
  virtual void SaveTime() = 0;
  // In milliseconds since 1970; -1 when there is none.
  virtual std::int64_t LoadTime() const = 0;
};

}  // namespace core
