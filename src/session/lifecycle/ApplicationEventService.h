#pragma once

#include "core/LifecycleSignals.h"
#include "core/TimeSignals.h"
#include "engine/Hooks.h"
#include "engine/Lifecycle.h"
#include "net/IWebSockets.h"
#include "session/startup/ISceneLoadingService.h"

namespace session {

// Tells the game what the platform does to it. Play goes on after a pause once the server's time is known
// again; if that can't be had, the game starts over.
class ApplicationEventService : public engine::IInitializable {
 public:
  ApplicationEventService(engine::Lifecycle& lifecycle, engine::SignalBus& bus, net::IWebSockets& webSockets,
                          ISceneLoadingService& loading)
      : _lifecycle(lifecycle), _bus(bus), _webSockets(webSockets), _loading(loading) {}

  void Initialize() override;

 private:
  void OnPause(bool isPause);
  void OnTimeUpdated(const core::SignalServerTimeSuccess& signal);

  engine::Lifecycle& _lifecycle;
  engine::SignalBus& _bus;
  net::IWebSockets& _webSockets;
  ISceneLoadingService& _loading;
  bool _isWaitingActualTime = false;
  engine::Subscriptions _subscriptions;
};

}  // namespace session
