#pragma once

#include "core/IDataService.h"
#include "core/ITimeProvider.h"
#include "core/LifecycleSignals.h"
#include "core/TimeSignals.h"
#include "engine/Hooks.h"
#include "engine/Lifecycle.h"
#include "net/IWebSockets.h"
#include "net/NetSignals.h"
#include "session/startup/ISceneLoadingService.h"

namespace session {

// Tells the game what the platform does to it. Play goes on after a pause once the server's time is known
// again, and that the player hasn't been on another device meanwhile. Otherwise the game starts over; so it
// does when a clock that was ahead has been set right, or its countdowns would last until that time.
class ApplicationEventService : public engine::IInitializable {
 public:
  ApplicationEventService(engine::Lifecycle& lifecycle, engine::SignalBus& bus, core::ITimeProvider& time,
                          core::IDataService& data, net::IWebSockets& webSockets,
                          ISceneLoadingService& loading)
      : _lifecycle(lifecycle),
        _bus(bus),
        _time(time),
        _data(data),
        _webSockets(webSockets),
        _loading(loading) {}

  void Initialize() override;

 private:
  void OnPause(bool isPause);
  void Ask();
  bool WasAhead() const;
  void OnAnswer(const std::string& request, bool mayGoOn);

  engine::Lifecycle& _lifecycle;
  engine::SignalBus& _bus;
  core::ITimeProvider& _time;
  core::IDataService& _data;
  net::IWebSockets& _webSockets;
  ISceneLoadingService& _loading;
  std::int64_t _left = 0;            // server milliseconds
  std::set<std::string> _questions;  // of the latest return, without an answer so far
  engine::Subscriptions _subscriptions;
};

}  // namespace session
