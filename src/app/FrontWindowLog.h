#pragma once

#include "engine/Hooks.h"
#include "ui/WindowSignals.h"

namespace app {

// Tells which window the player works with. Whoever starts the game from a script waits for these lines.
class FrontWindowLog : public engine::IInitializable {
 public:
  explicit FrontWindowLog(engine::SignalBus& bus) : _bus(bus) {}

  void Initialize() override {
    _subscription = _bus.Subscribe<ui::SignalFocusWindow>(
        ui::EWindowLayer::Local, [](const ui::SignalFocusWindow& signal) {
          engine::Log::Info("[Game] In front: " + std::string(signal.Window->Name()));
        });
  }

 private:
  engine::SignalBus& _bus;
  engine::Subscription _subscription;
};

}  // namespace app
