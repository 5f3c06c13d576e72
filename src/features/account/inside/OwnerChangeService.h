#pragma once

#include "core/IGameRestart.h"
#include "engine/Hooks.h"
#include "engine/SignalBus.h"
#include "net/IWebSockets.h"
#include "net/NetSignals.h"

namespace account {

// A log-in and a log-out change whose cats this device shows. When the reply to one gets lost, nobody here
// knows whether it was carried out: the game starts over as soon as there is a connection, and asks.
class OwnerChangeService : public engine::IInitializable, public engine::IDisposable {
 public:
  OwnerChangeService(engine::SignalBus& bus, net::IWebSockets& webSockets, core::IGameRestart& game)
      : _bus(bus), _webSockets(webSockets), _game(game) {}

  void Initialize() override;
  void Dispose() override { _subscriptions.Clear(); }

  void Follow(std::string requestId) { _requests.insert(std::move(requestId)); }

 private:
  void OnRequestEnded(const net::SignalRequestEnded& signal);

  engine::SignalBus& _bus;
  net::IWebSockets& _webSockets;
  core::IGameRestart& _game;
  std::set<std::string> _requests;
  bool _isInDoubt = false;
  engine::Subscriptions _subscriptions;
};

}  // namespace account
