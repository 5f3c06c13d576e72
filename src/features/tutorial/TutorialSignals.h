#pragma once

#include <string>

namespace tutorial {

// A tutorial has ended, completed or skipped.
struct SignalTutorialComplete {
  std::string Name;
};

}  // namespace tutorial
