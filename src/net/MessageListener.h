#pragma once

#include "engine/Scope.h"
#include "net/LostRequest.h"

namespace net {

// Which start loads the data: every one, or only that of a player who is logged in.
enum class EMessageListenerType { Default, Authorized };

// One piece of data that the game needs before it can be played. The listener only tells whether the reply
// was a success; the feature that the data belongs to hears the same signal, and heard it first.
class IMessageListener {
 public:
  virtual ~IMessageListener() = default;
  // Tells the first reply that comes from now on, or that none will.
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
    _callback = std::move(onNetworkCallback);
    _subscription =
        _bus.Subscribe<TSignal>([this](const TSignal& signal) { Tell(signal.Value.status.IsSuccess()); });
  }
  void SendRequest() override {
    _loss = WhenNextIsLost(_bus, _webSockets, [this] { Tell(false); });
    _request(_webSockets);
  }

 private:
  void Tell(bool isSuccess) {
    _subscription.End();
    _loss.End();
    _callback(isSuccess);
  }

  const Request _request;
  engine::SignalBus& _bus;
  IWebSockets& _webSockets;
  std::function<void(bool)> _callback;
  engine::Subscription _subscription;
  engine::Subscription _loss;
};

}  // namespace net
