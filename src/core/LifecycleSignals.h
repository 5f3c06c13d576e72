#pragma once

namespace core {

// The game has gone to the background, or is back and knows the server's time again. Also fired with false at
// the end of each start.
struct SignalApplicationPause {
  bool IsPause = false;
};
struct SignalAppFocus {
  bool IsFocus = false;
};
struct SignalApplicationQuit {};

// Play ends here, and the game starts over.
struct SignalApplicationRestart {};

}  // namespace core
