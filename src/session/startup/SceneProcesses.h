// The steps that load scenes and tell their services.
#pragma once

#include "core/IBootstrap.h"
#include "core/IInitializeAfterGameLoad.h"
#include "core/LifecycleSignals.h"
#include "engine/Hooks.h"
#include "engine/Scenes.h"
#include "engine/SignalBus.h"
#include "engine/Timers.h"
#include "session/startup/IProcess.h"
#include "session/startup/SceneLoadingService.h"

namespace session {

// The load screen shows it when the step is done.
class UpdateLoadingTextProcess : public IProcess {
 public:
  UpdateLoadingTextProcess(const char* key, SceneLoadingService& service) : _key(key), _service(service) {}
  void Do(Callback complete) override {
    _service.SetLoadingTextKey(_key);
    complete();
  }

 private:
  // Only the pointer is kept, so the text must outlive the step; string literals do.
  const char* const _key;
  SceneLoadingService& _service;
};

// The step is over when the scene service calls back. No subscription is held, so ending the step
// doesn't call off the loading; a callback that comes after the processor is gone is stopped by
// the processor's token.
class SceneLoadingProcess : public IProcess {
 public:
  SceneLoadingProcess(const char* scene, engine::ESceneMode mode, engine::Scenes& scenes)
      : _scene(scene), _mode(mode), _scenes(scenes) {}
  void Do(Callback complete) override { _scenes.Load(_scene, _mode, std::move(complete)); }

 private:
  const char* const _scene;
  const engine::ESceneMode _mode;
  engine::Scenes& _scenes;
};

// In the start this comes after GameScene is loaded beside the load scene and before GameContext
// runs, so a scene is there throughout.
class SceneUnloadProcess : public IProcess {
 public:
  SceneUnloadProcess(const char* scene, engine::Scenes& scenes) : _scene(scene), _scenes(scenes) {}
  void Do(Callback complete) override { _scenes.Unload(_scene, std::move(complete)); }

 private:
  const char* const _scene;
  engine::Scenes& _scenes;
};

// Completes within Do, so the next step begins before this call returns.
class SetActiveSceneProcess : public IProcess {
 public:
  SetActiveSceneProcess(const char* scene, engine::Scenes& scenes) : _scene(scene), _scenes(scenes) {}
  void Do(Callback complete) override {
    _scenes.SetActive(_scene);
    complete();
  }

 private:
  const char* const _scene;
  engine::Scenes& _scenes;
};

// Starts the scope of a loaded scene, and leaves it its first frame.
class RunContextProcess : public IProcess {
 public:
  RunContextProcess(const char* context, engine::Scenes& scenes, engine::Timers& timers)
      : _context(context), _scenes(scenes), _timers(timers) {}
  void Do(Callback complete) override {
    _scenes.RunContext(_context);
    // The subscription is kept in the step, so the wait lasts no longer than the step itself.
    _frame = _timers.NextFrame(std::move(complete));
  }

 private:
  const char* const _context;
  engine::Scenes& _scenes;
  engine::Timers& _timers;
  engine::Subscription _frame;
};

// Has something done in a scope when a later step has started it.
class PostContextResolveProcess : public IProcess {
 public:
  PostContextResolveProcess(const char* context, std::function<void(engine::Scope&)> resolved,
                            engine::Scenes& scenes)
      : _context(context), _resolved(std::move(resolved)), _scenes(scenes) {}
  void Do(Callback complete) override {
    // Only registers the wish and completes at once. The step must therefore be queued before the
    // RunContextProcess of the same context. The subscription outlives the step's turn because
    // LoadingProcessor keeps finished steps until its own end.
    _started = _scenes.WhenStarted(_context, _resolved);
    complete();
  }

 private:
  const char* const _context;
  const std::function<void(engine::Scope&)> _resolved;
  engine::Scenes& _scenes;
  engine::Subscription _started;
};

// Holds up the start for a number of frames, with the wait tied to the life of the step.
class WaitingFrameProcess : public IProcess {
 public:
  WaitingFrameProcess(int frames, engine::Timers& timers) : _frames(frames), _timers(timers) {}
  void Do(Callback complete) override { _wait = _timers.AfterFrames(_frames, std::move(complete)); }

 private:
  const int _frames;
  engine::Timers& _timers;
  engine::Subscription _wait;
};

// Holds up the start until a signal of this type is fired. Listening begins with Do, so the step
// has to be running by the time the signal is due.
template <class TSignal>
class WaitingSignalProcess : public IProcess {
 public:
  explicit WaitingSignalProcess(engine::SignalBus& bus) : _bus(bus) {}
  void Do(Callback complete) override {
    _signal = _bus.Subscribe<TSignal>([this, complete = std::move(complete)](const TSignal&) {
      // Ended before completing, so that a second signal can't complete the step twice, which
      // would start one step too many.
      _signal.End();
      complete();
    });
  }

 private:
  engine::SignalBus& _bus;
  engine::Subscription _signal;
};

// Empties the project's contexts of the last game.
class ResetBootstrapProcess : public IProcess {
 public:
  explicit ResetBootstrapProcess(core::IBootstrap& bootstrap) : _bootstrap(bootstrap) {}
  void Do(Callback complete) override {
    // Queued only on a restart, after the load scene has replaced the old ones and before the
    // steps that fetch data, so what they bring isn't wiped.
    _bootstrap.Reset();
    complete();
  }

 private:
  core::IBootstrap& _bootstrap;
};

class InitializeAfterGameLoadServicesProcess : public IProcess {
 public:
  explicit InitializeAfterGameLoadServicesProcess(std::vector<core::IInitializeAfterGameLoad*> services)
      : _services(std::move(services)) {}
  void Do(Callback complete) override {
    // The services run one after another in the order given, all within this call. If one throws,
    // those behind it are left out, and LoadingProcessor catches the exception and fires
    // SignalError. In the start this comes after the server's data is in and before GameScene is
    // loaded.
    for (core::IInitializeAfterGameLoad* service : _services) service->InitializeAfterLoad();
    complete();
  }

 private:
  const std::vector<core::IInitializeAfterGameLoad*> _services;
};

// Ends those services that have something to end.
class DisposeAfterGameLoadServicesProcess : public IProcess {
 public:
  explicit DisposeAfterGameLoadServicesProcess(std::vector<core::IInitializeAfterGameLoad*> services)
      : _services(std::move(services)) {}
  void Do(Callback complete) override {
    for (core::IInitializeAfterGameLoad* service : _services) {
      // The interface itself doesn't promise Dispose, so each service is asked at run time. The
      // cast gives null for one that isn't disposable, and that one is passed over.
      if (auto* disposable = dynamic_cast<engine::IDisposable*>(service)) disposable->Dispose();
    }
    complete();
  }

 private:
  const std::vector<core::IInitializeAfterGameLoad*> _services;
};

// Play begins.
class UnpauseGameProcess : public IProcess {
 public:
  explicit UnpauseGameProcess(engine::SignalBus& bus) : _bus(bus) {}
  void Do(Callback complete) override {
    // SceneLoadingService hears this too and notes that play has begun, so the next Restart fires
    // SignalApplicationRestart first. A start that fails before this step leaves no such note.
    _bus.Fire(core::SignalApplicationPause{false});
    complete();
  }

 private:
  engine::SignalBus& _bus;
};

}  // namespace session
