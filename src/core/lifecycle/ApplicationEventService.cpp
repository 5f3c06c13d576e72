/*
 * Turns the platform's pause, focus and quit events into signals on the bus. A pause is told at
 * once, but the return from it only after the server has sent its time.
 */
#include "core/lifecycle/ApplicationEventService.h"

namespace core {

void ApplicationEventService::Initialize() {
  _subscriptions += _lifecycle.OnPause([this](bool isPause) { OnPause(isPause); });
  _subscriptions += _lifecycle.OnFocus([this](bool isFocus) { _bus.Fire(SignalAppFocus{isFocus}); });
  _subscriptions += _lifecycle.OnQuit([this] { _bus.Fire<SignalApplicationQuit>(); });
  _subscriptions += _bus.Subscribe<SignalServerTimeSuccess>(this, &ApplicationEventService::OnTimeUpdated);
}

void ApplicationEventService::OnPause(bool isPause) {
  if (isPause) {
    _bus.Fire(SignalApplicationPause{true});
  } else {
    _isWaitingActualTime = true;
    _webSockets.GetServerTime();
  }
}

void ApplicationEventService::OnTimeUpdated(const SignalServerTimeSuccess& signal) {
  // Replies about the time that no return from a pause asked for end here.
  if (!std::exchange(_isWaitingActualTime, false)) return;
  if (signal.IsSuccess) {
    _bus.Fire(SignalApplicationPause{false});
  } else {
    // Without the server's time the game isn't resumed but loaded anew.
    _loading.Restart();
  }
}

}  // namespace core
