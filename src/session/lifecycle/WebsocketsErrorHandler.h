/*
 * Turns each SignalWebsocketsError into one notification on the same bus. Two error codes share a
 * text about missing currency, and the rest get a general text together with the code. Nothing is
 * heard before Initialize has subscribed.
 */
#pragma once

#include "engine/Hooks.h"
#include "engine/SignalBus.h"
#include "net/NetSignals.h"
#include "ui/NotificationSignals.h"

namespace session {

// Tells the player that the server refused something, with the number that support asks for.
class WebsocketsErrorHandler : public engine::IInitializable {
 public:
  explicit WebsocketsErrorHandler(engine::SignalBus& bus) : _bus(bus) {}

  void Initialize() override {
    _subscription =
        _bus.Subscribe<net::SignalWebsocketsError>([this](const net::SignalWebsocketsError& signal) {
          using net::ErrorCode;
          // Spent on another device.
          const bool isShortOfGems = signal.ErrorCode == ErrorCode::NotEnoughMoneyOnBalance ||
                                     signal.ErrorCode == ErrorCode::CantBuyScience;
          // Only the general text takes a parameter, the code as a string; the other needs none.
          _bus.Fire(isShortOfGems ? ui::SignalGameplayNotification{"Error.NotEnoughNuvel"}
                                  : ui::SignalGameplayNotification{"Error.UnknownError",
                                                                   {signal.ErrorCode.ToString()}});
        });
  }

 private:
  engine::SignalBus& _bus;
  engine::Subscription _subscription;
};

}  // namespace session
