#pragma once

#include "engine/Hooks.h"
#include "engine/IDevice.h"

namespace core {

// How the device behaves while the game runs.
class ApplicationPlayerInitialization : public engine::IInitializable {
 public:
  explicit ApplicationPlayerInitialization(engine::IDevice& device) : _device(device) {}

  void Initialize() override {
    _device.Settings() = {.FrameRate = 60, .MaySleep = false, .IsMultiTouch = false};
  }

 private:
  engine::IDevice& _device;
};

}  // namespace core
