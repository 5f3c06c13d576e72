#include "session/lifecycle/ApplicationEventService.h"

namespace session {

void ApplicationEventService::Initialize() {
  _subscriptions += _lifecycle.OnPause([this](bool isPause) { OnPause(isPause); });
  _subscriptions += _lifecycle.OnFocus([this](bool isFocus) { _bus.Fire(core::SignalAppFocus{isFocus}); });
  _subscriptions += _lifecycle.OnQuit([this] { _bus.Fire<core::SignalApplicationQuit>(); });
  _subscriptions +=
      _bus.Subscribe<core::SignalServerTimeSuccess>(this, &ApplicationEventService::OnTimeUpdated);
}

void ApplicationEventService::OnPause(bool isPause) {
  if (isPause) {
    _bus.Fire(core::SignalApplicationPause{true});
  } else {
    _isWaitingActualTime = true;
    _webSockets.GetServerTime();
  }
}

void ApplicationEventService::OnTimeUpdated(const core::SignalServerTimeSuccess& signal) {
  if (!std::exchange(_isWaitingActualTime, false)) return;
  if (signal.IsSuccess) {
    _bus.Fire(core::SignalApplicationPause{false});
  } else {
    _loading.Restart();
  }
}

}  // namespace session
