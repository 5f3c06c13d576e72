#pragma once

namespace core {

// After every reply about the server's time, when the clock has taken it.
struct SignalServerTimeSuccess {
  bool IsSuccess = false;
  std::string RequestId;
};
// Only after a good one.
struct SignalTimeUpdated {};

}  // namespace core
