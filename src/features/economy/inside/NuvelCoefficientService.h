#pragma once

#include "core/ITimeProvider.h"
#include "engine/Hooks.h"
#include "engine/SignalBus.h"
#include "engine/Timers.h"
#include "features/economy/EconomySignals.h"
#include "features/economy/NuvelConversionSettingsDatabase.h"
#include "features/economy/NuvelUtils.h"
#include "net/IWebSockets.h"

namespace economy {

// Asks the server for the price coefficient again when the last one has expired. The first question is part
// of the game's start.
class NuvelCoefficientService : public engine::IInitializable {
 public:
  NuvelCoefficientService(engine::SignalBus& bus, engine::Timers& timers, core::ITimeProvider& time,
                          net::IWebSockets& webSockets, const NuvelConversionSettingsDatabase& settings,
                          NuvelUtils& prices)
      : _bus(bus),
        _timers(timers),
        _time(time),
        _webSockets(webSockets),
        _settings(settings.Settings),
        _prices(prices) {}

  void Initialize() override;

 private:
  void OnReply(const SignalHardPriceReply& signal);
  void CheckExpiry();

  engine::SignalBus& _bus;
  engine::Timers& _timers;
  core::ITimeProvider& _time;
  net::IWebSockets& _webSockets;
  const NuvelConversionSettingsVo& _settings;
  NuvelUtils& _prices;
  std::int64_t _nextUpdate = 0;  // server milliseconds
  bool _isWaiting = true;
  engine::Subscriptions _subscriptions;
};

}  // namespace economy
