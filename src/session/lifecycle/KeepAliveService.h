#pragma once

#include "core/LifecycleSignals.h"
#include "engine/Hooks.h"
#include "engine/Timers.h"
#include "net/IWebSockets.h"
#include "net/NetSignals.h"
#include "session/startup/ISceneLoadingService.h"
#include "settings/GameSettingsDatabase.h"
#include "ui/WindowSignals.h"

namespace session {

// Brings a lost connection back while the game is played, or starts the game over when it can't.
class KeepAliveService : public engine::IInitializable {
 public:
  KeepAliveService(engine::SignalBus& bus, engine::Timers& timers, ISceneLoadingService& loading,
                   const settings::GameSettingsDatabase& settings, net::IWebSockets& webSockets)
      : _bus(bus), _timers(timers), _loading(loading), _settings(settings), _webSockets(webSockets) {}

  void Initialize() override;

 private:
  void OnConnection(const net::SignalConnectionOpened& signal);
  void OnLost();
  void OnBack();
  void Attempt();

  engine::SignalBus& _bus;
  engine::Timers& _timers;
  ISceneLoadingService& _loading;
  const settings::GameSettingsDatabase& _settings;
  net::IWebSockets& _webSockets;
  int _attemptCount = 0;
  engine::Subscription _disconnectedTimer;  // runs as long as the reconnect window is open
  engine::Subscription _question;
  engine::Subscription _start;
  engine::Subscription _connection;
};

}  // namespace session
