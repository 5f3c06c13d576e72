#include "session/startup/LoadSceneServices.h"

#include "net/NetSignals.h"
#include "session/view/LoadScreenController.h"
#include "session/view/NotificationController.h"
#include "session/view/PrivacyPolicyController.h"
#include "session/view/TechnicalWorksController.h"
#include "ui/WindowSignals.h"

namespace session {

void LoadingPopUpService::Initialize() {
  ui::OpenWindow<LoadScreenWindow>(_bus);
  _subscriptions += _bus.Subscribe<core::SignalError>([this] {
    // One that is open already shows the new message.
    if (!_windows.IsOpen(ui::WindowNames::NOTIFICATION)) ui::OpenWindow<NotificationWindow>(_bus);
  });
  _subscriptions +=
      _bus.Subscribe<core::SignalShowPrivacyPolicy>([this] { ui::OpenWindow<PrivacyPolicyWindow>(_bus); });
  _subscriptions +=
      _bus.Subscribe<net::SignalShowTechnicalWorks>([this] { ui::OpenWindow<TechnicalWorksWindow>(_bus); });
}

void LoadingConnectionService::Initialize() {
  _subscriptions += _bus.Subscribe<net::SignalConnectionOpened>(
      [this](const net::SignalConnectionOpened& signal) { OnConnection(signal.IsOpen); });
  _subscriptions += _bus.Subscribe<net::SignalWebsocketsError>([this] { Fail(); });
}

void LoadingConnectionService::OnConnection(bool isOpen) {
  if (isOpen) {
    _wasOpen = true;
  } else if (_wasOpen &&
             _loading.CurrentProcessor()->CurrentProcessClassName() != "CheckClientVersionProcess") {
    // That one may be changing over to the staging server, and tells itself when it can't go on.
    Fail();
  }
}

void LoadingConnectionService::Fail() {
  // By now no step needs the server, and the load scene goes: KeepAliveService takes over.
  if (_scenes.HasContext("GameContext")) return;
  _bus.Fire(core::SignalError{core::ErrorType::Error, "Error.UnknownError"});
}

void LoadingAnalyticService::Initialize() {
  _subscriptions += _lifecycle.OnFocus([this](bool isFocus) {
    if (!isFocus && !_webSockets.UserId().empty()) Report(net::EventKey::LoadingProcessFocus);
  });
  _subscriptions += _lifecycle.OnQuit([this] { Report(net::EventKey::LoadingProcessQuit); });
}

void LoadingAnalyticService::Report(const char* event) {
  _analytics.Event(event, {{"process", _loading.CurrentProcessor()->CurrentProcessClassName()}});
}

}  // namespace session
