/*
 * Restarts the game when a followed request is lost, at once if connected, otherwise when a
 * connection next opens.
 */
#include "features/account/inside/OwnerChangeService.h"

namespace account {

void OwnerChangeService::Initialize() {
  _subscriptions += _bus.Subscribe<net::SignalRequestEnded>(this, &OwnerChangeService::OnRequestEnded);
  _subscriptions +=
      _bus.Subscribe<net::SignalConnectionOpened>([this](const net::SignalConnectionOpened& signal) {
        // The exchange clears the doubt, so later reconnections don't restart the game again.
        if (signal.IsOpen && std::exchange(_isInDoubt, false)) _game.Restart();
      });
}

void OwnerChangeService::OnRequestEnded(const net::SignalRequestEnded& signal) {
  if (_requests.erase(signal.Id) == 0 || !signal.IsLost) return;
  if (_webSockets.CheckConnection()) {
    _game.Restart();
  } else {
    _isInDoubt = true;
  }
}

}  // namespace account
