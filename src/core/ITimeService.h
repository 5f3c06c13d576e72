#pragma once

#include "engine/BigInteger.h"

namespace core {

// Remembers until when the player's progress is known, by the server's clock. After that he was away. What he
// had been offered for an earlier absence, and hadn't taken, is remembered too.
class ITimeService {
 public:
  virtual ~ITimeService() = default;
  // Takes effect with the next write of the data, so that it belongs to the progress that is saved with it.
  virtual void SaveTime() = 0;
  virtual void SaveTime(std::int64_t milliseconds, const engine::BigInteger& offered = 0) = 0;
  // In milliseconds since 1970; -1 when there is none.
  virtual std::int64_t LoadTime() const = 0;
  // Coins; 0 when there was no offer.
  virtual engine::BigInteger LoadOffer() const = 0;
};

}  // namespace core
