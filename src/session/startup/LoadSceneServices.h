// The small services of the load scene.
#pragma once

#include "core/StartupSignals.h"
#include "engine/Hooks.h"
#include "engine/Lifecycle.h"
#include "engine/Scenes.h"
#include "net/IAnalyticsWrapper.h"
#include "net/IWebSockets.h"
#include "session/startup/ISceneLoadingService.h"
#include "ui/IWindow.h"

namespace session {

// Opens the windows that the start asks for, above the load screen.
class LoadingPopUpService : public engine::IInitializable {
 public:
  LoadingPopUpService(engine::SignalBus& bus, ui::IWindowState& windows) : _bus(bus), _windows(windows) {}
  void Initialize() override;

 private:
  engine::SignalBus& _bus;
  ui::IWindowState& _windows;
  engine::Subscriptions _subscriptions;
};

// A start can't go on without the server: its questions would wait for ever.
class LoadingConnectionService : public engine::IInitializable {
 public:
  LoadingConnectionService(engine::SignalBus& bus, engine::Scenes& scenes, ISceneLoadingService& loading)
      : _bus(bus), _scenes(scenes), _loading(loading) {}
  void Initialize() override;

 private:
  void OnConnection(bool isOpen);
  void Fail();

  engine::SignalBus& _bus;
  engine::Scenes& _scenes;
  ISceneLoadingService& _loading;
  bool _wasOpen = false;  // before that, the connection step tells what fails
  engine::Subscriptions _subscriptions;
};

// Reports at which step players lose patience.
class LoadingAnalyticService : public engine::IInitializable {
 public:
  LoadingAnalyticService(engine::Lifecycle& lifecycle, net::IWebSockets& webSockets,
                         net::IAnalyticsWrapper& analytics, ISceneLoadingService& loading)
      : _lifecycle(lifecycle), _webSockets(webSockets), _analytics(analytics), _loading(loading) {}
  void Initialize() override;

 private:
  void Report(const char* event);

  engine::Lifecycle& _lifecycle;
  net::IWebSockets& _webSockets;
  net::IAnalyticsWrapper& _analytics;
  ISceneLoadingService& _loading;
  engine::Subscriptions _subscriptions;
};

}  // namespace session
