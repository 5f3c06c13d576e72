#include "session/lifecycle/KeepAliveService.h"

#include "session/view/ReconnectController.h"

namespace session {

void KeepAliveService::Initialize() {
  _connection = _bus.Subscribe<net::SignalConnectionOpened>(this, &KeepAliveService::OnConnection);
  // It may have been lost between the load scene and this one.
  _start = _bus.Subscribe<core::SignalApplicationPause>([this] {
    _start.End();
    if (!_webSockets.CheckConnection()) OnLost();
  });
}

void KeepAliveService::OnConnection(const net::SignalConnectionOpened& signal) {
  if (signal.IsOpen) {
    OnBack();
  } else {
    OnLost();
  }
}

void KeepAliveService::OnLost() {
  if (_disconnectedTimer.IsActive()) return;
  ui::OpenWindow<ReconnectWindow>(_bus);
  _disconnectedTimer = _timers.Every(_settings.GameSetting.KeepAliveFrequency, [this] { Attempt(); });
}

void KeepAliveService::OnBack() {
  _attemptCount = 0;
  if (!_disconnectedTimer.IsActive()) return;
  _disconnectedTimer.End();
  ui::CloseWindow<ReconnectWindow>(_bus);
  // Behind what a return asks: no countdown may end before the absence is counted.
  _question = _timers.NextFrame([this] { _webSockets.GetServerTime(); });
}

void KeepAliveService::Attempt() {
  if (++_attemptCount <= _settings.GameSetting.KeepAliveAttemptsAmount || _webSockets.IsConnecting()) {
    _webSockets.Connect();
  } else {
    _disconnectedTimer.End();
    _loading.Restart();
  }
}

}  // namespace session
