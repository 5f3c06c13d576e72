#pragma once

#include "engine/Subscription.h"

namespace engine {

// What the platform does to the program: sends it to the background, takes the focus, ends it. A program that
// ends while it plays is always paused first, so what hangs on the pause is written.
class Lifecycle {
 public:
  template <class TCallback>
  Subscription OnPause(TCallback callback) {
    return _pause.Add(std::move(callback));
  }
  // When everyone has heard of a pause, also those who subscribed later: what they wrote can go to the disk.
  template <class TCallback>
  Subscription AfterPause(TCallback callback) {
    return _afterPause.Add(std::move(callback));
  }
  template <class TCallback>
  Subscription OnFocus(TCallback callback) {
    return _focus.Add(std::move(callback));
  }
  template <class TCallback>
  Subscription OnQuit(TCallback callback) {
    return _quit.Add(std::move(callback));
  }

  void SetPaused(bool isPaused) {
    if (std::exchange(_isPaused, isPaused) == isPaused) return;
    _pause.Call(isPaused);
    if (isPaused) _afterPause.Call();
  }
  void SetFocused(bool hasFocus) {
    if (std::exchange(_hasFocus, hasFocus) != hasFocus) _focus.Call(hasFocus);
  }
  void Quit() {
    if (std::exchange(_hasQuit, true)) return;
    SetPaused(true);
    _quit.Call();
  }
  bool IsPaused() const { return _isPaused; }
  // Already during the pause that comes before the end.
  bool IsQuitting() const { return _hasQuit; }

 private:
  CallList<bool> _pause;
  CallList<> _afterPause;
  CallList<bool> _focus;
  CallList<> _quit;
  bool _isPaused = false;
  bool _hasFocus = true;
  bool _hasQuit = false;
};

}  // namespace engine
