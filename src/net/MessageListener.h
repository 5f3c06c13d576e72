#pragma once

#include "engine/Scope.h"
#include "net/IWebSockets.h"

namespace net {

// Which start loads the data: every one, or only that of a player who is logged in.
enum class EMessageListenerType { Default, Authorized };

// One piece of data that the game needs before it can be played. The listener only tells whether the reply
// was a success; the feature that the data belongs to hears the same signal, and heard it first.
class IMessageListener {
 public:
  virtual ~IMessageListener() = default;
  // Tells the first reply that comes from now on.
  virtual void Init(std::function<void(bool isSuccess)> onNetworkCallback) = 0;
  virtual void SendRequest() = 0;
};

template <class TSignal>
class MessageListener : public IMessageListener {
 public:
  using Request = std::function<void(IWebSockets& webSockets)>;

  MessageListener(Request request, engine::SignalBus& bus, IWebSockets& webSockets)
      : _request(std::move(request)), _bus(bus), _webSockets(webSockets) {}

  void Init(std::function<void(bool)> onNetworkCallback) override {
    _subscription = _bus.Subscribe<TSignal>([this, onNetworkCallback](const TSignal& signal) {
      _subscription.End();
      onNetworkCallback(signal.Value.status.IsSuccess());
    });
  }
  void SendRequest() override { _request(_webSockets); }

 private:
  const Request _request;
  engine::SignalBus& _bus;
  IWebSockets& _webSockets;
  engine::Subscription _subscription;
};

}  // namespace net
