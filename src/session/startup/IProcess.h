#pragma once

#include <functional>

namespace session {

// A step of the start. It calls back once when it has succeeded, perhaps before Do returns. When it fails it
// fires SignalError instead, and the start goes no further. Ending the object ends the step.
class IProcess {
 public:
  using Callback = std::function<void()>;

  virtual ~IProcess() = default;
  virtual void Do(Callback complete) = 0;
};

}  // namespace session
