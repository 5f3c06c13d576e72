#pragma once

#include "engine/Hooks.h"
#include "engine/IDevice.h"
#include "engine/SignalBus.h"
#include "engine/Timers.h"
#include "features/ads/AcceleratorSettingsDatabase.h"
#include "features/ads/AdvertisementContext.h"

namespace ads {

// A phone that lies still has nobody in front of it, so it gets no videos. It is looked at when the game
// begins, and once more when the player touches the screen for the first time.
class AcceleratorService : public engine::IInitializable {
 public:
  AcceleratorService(engine::SignalBus& bus, engine::IDevice& device, engine::Timers& timers,
                     const AcceleratorSettingsDatabase& settings, AdvertisementContext& ads)
      : _bus(bus), _device(device), _timers(timers), _settings(settings), _ads(ads) {}

  void Initialize() override;

 private:
  void Check();

  engine::SignalBus& _bus;
  engine::IDevice& _device;
  engine::Timers& _timers;
  const AcceleratorSettingsDatabase& _settings;
  AdvertisementContext& _ads;
  bool _isPlayerTouched = false;
  engine::Subscriptions _subscriptions;
};

}  // namespace ads
