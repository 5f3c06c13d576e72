#pragma once

#include <filesystem>

#include "engine/Lifecycle.h"
#include "engine/Preferences.h"
#include "engine/Scenes.h"
#include "engine/ui/Layer.h"
#include "engine/ui/Stage.h"

namespace engine {
class IHttpClient;
}
namespace net {
class IGameServer;
}

namespace app {

struct Contexts;

struct GameOptions {
  // Where saves and the local world live.
  std::filesystem::path Data;
  // Without sound, vibration and the like: these only note what they were asked.
  bool IsQuiet = false;
  // A test gives the game a server without sockets.
  net::IGameServer* Server = nullptr;
  engine::IHttpClient* Http = nullptr;
};

// The whole game: its project scope, its scenes and its window. It moves by RunFrame alone, so a test can
// play it on a clock of its own.
class Game {
 public:
  Game(const GameOptions& options, engine::IClock& clock, Contexts& contexts);
  ~Game();

  void RunFrame();

  ui::Stage& Stage() { return _stage; }
  engine::Scope& Project() { return _project; }
  engine::Scenes& Scenes() { return _scenes; }
  engine::Lifecycle& Lifecycle() { return _lifecycle; }

 private:
  engine::FrameLoop _loop;
  engine::Lifecycle _lifecycle;
  engine::Preferences _preferences;
  ui::Stage _stage;
  ui::Layer _screen;
  engine::Scope _project;
  engine::Scenes _scenes;
  std::int64_t _lastFrame;  // by the calendar
  engine::Subscriptions _subscriptions;
};

}  // namespace app
