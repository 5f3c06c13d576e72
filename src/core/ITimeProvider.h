#pragma once

#include "engine/Streams.h"

namespace core {

class ITimeProvider {
 public:
  virtual ~ITimeProvider() = default;

  // Seconds of game time since the start, and of the current frame.
  virtual float Time() const = 0;
  virtual float DeltaTime() const = 0;

  // The server's time since 1970, in milliseconds and in whole seconds. Both go on by a second every second;
  // until the server first answers, they count from 0.
  virtual engine::Property<std::int64_t>& NetworkTimeMM() = 0;
  virtual engine::Property<std::int64_t>& NetworkTimeS() = 0;
};

}  // namespace core
