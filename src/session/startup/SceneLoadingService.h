/*
 * Builds a fresh queue of steps for each start and owns the processor that runs it. A restart puts
 * the reset between loading the load scene and the common start steps, and does nothing while a
 * start is running. Initialize comes first, as it subscribes to the errors and pauses that stop a
 * start.
 */
#pragma once

#include "core/LifecycleSignals.h"
#include "core/StartupSignals.h"
#include "engine/Hooks.h"
#include "engine/Lifecycle.h"
#include "engine/Scope.h"
#include "session/startup/ISceneLoadingService.h"

namespace session {

class SceneLoadingService : public ISceneLoadingService, public engine::IInitializable {
 public:
  SceneLoadingService(engine::Scope& project, engine::SignalBus& bus, engine::Lifecycle& lifecycle)
      : _project(project), _bus(bus), _lifecycle(lifecycle) {}

  void Initialize() override;

  const LoadingProcessor* CurrentProcessor() const override { return _processor.get(); }
  const std::string& LoadingTextKey() const override { return _loadingTextKey; }
  void SetLoadingTextKey(std::string key) { _loadingTextKey = std::move(key); }

  void LoadGameFromSplash() override;
  void Restart() override;

 private:
  // The scope gives each step what its constructor asks for behind these arguments.
  template <class TProcess, class... TArgs>
  void Add(TArgs... args);
  void AddLoadScene();
  void AddReset();
  void AddStart();

  engine::Scope& _project;
  engine::SignalBus& _bus;
  engine::Lifecycle& _lifecycle;
  bool _hasPlayed = false;  // since the last start
  std::string _loadingTextKey;
  // Replacing it ends the old steps, and their late callbacks are ignored.
  std::unique_ptr<LoadingProcessor> _processor;
  engine::Subscriptions _subscriptions;
};

}  // namespace session
