#pragma once

#include "engine/Scope.h"
#include "net/IAnalyticsWrapper.h"
#include "net/NetSignals.h"

namespace net {

// Reports a signal as an event for as long as its scope lives.
template <class TSignal>
class AnalyticsCollector : public engine::IInitializable {
 public:
  using Describe = std::function<EventParameters(const TSignal&)>;

  AnalyticsCollector(std::string key, Describe describe, engine::SignalBus& bus, IAnalyticsWrapper& analytics)
      : _key(std::move(key)), _describe(std::move(describe)), _bus(bus), _analytics(analytics) {}

  void Initialize() override {
    _subscription =
        _bus.Subscribe<TSignal>([this](const TSignal& signal) { _analytics.Event(_key, _describe(signal)); });
  }

 private:
  const std::string _key;
  const Describe _describe;
  engine::SignalBus& _bus;
  IAnalyticsWrapper& _analytics;
  engine::Subscription _subscription;
};

class ErrorCollector : public engine::IInitializable {
 public:
  ErrorCollector(engine::SignalBus& bus, IAnalyticsWrapper& analytics) : _bus(bus), _analytics(analytics) {}

  void Initialize() override {
    _subscription = _bus.Subscribe<SignalSendError>(
        [this](const SignalSendError& error) { _analytics.Error(error.Condition, error.StackTrace); });
  }

 private:
  engine::SignalBus& _bus;
  IAnalyticsWrapper& _analytics;
  engine::Subscription _subscription;
};

// A row in the bindings of the room that the signal belongs to:
//
//   net::BindAnalytics<SignalLevelUp>(scope, net::EventKey::LevelUp, [](const SignalLevelUp& signal) {
//     return net::EventParameters{{"lvl", std::to_string(signal.Level)}};
//   });
template <class TSignal>
void BindAnalytics(engine::Scope& scope, std::string key,
                   typename AnalyticsCollector<TSignal>::Describe describe) {
  scope.Bind<AnalyticsCollector<TSignal>>().With(std::move(key), std::move(describe));
}

}  // namespace net
